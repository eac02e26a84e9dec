'use client'
import { Briefcase, ChartColumn, Cloud, MessageSquareText, PartyPopper, Trophy } from 'lucide-react'
import { type ComponentType, type KeyboardEvent, useEffect, useId, useState } from 'react'
import type { Ambiente } from '#shared/temas'
import { rellenar } from '@/components/comun/rellenar'
import { useQuieto } from '@/components/ui/movimiento'
import { useCerca } from '../cerca'
import { IDIOMAS_WEB } from '../configIdiomas'
import { IconoWeb } from '../IconoWeb'
import { useIdiomaWeb, useTextos } from '../idioma'
import type { TextosCliente } from '../textos/tipo'
import { useYaPuesto } from '../yaPuesto'
import type { PropsCuadro } from './CuadroSala'
import { avanzar, ESCENAS, PASO_MS, type Posicion, ultimoPaso } from './guion'
import './sala.css'

/**
 * One icon per scene, looked up while walking ESCENAS: a new scene needs its entry here and its
 * titulo and texto in the translations.
 */
const ICONOS = { nube: Cloud, reto: Trophy, votacion: ChartColumn, muro: MessageSquareText }
/**
 * Serves as the id of the picture and as the aria-controls of the scene buttons and the radios.
 * Being fixed, it allows one demo per page.
 */
const CUADRO = 'sala-en-vivo'
/** Cuánto antes de verse empieza a cargar. */
const CERCA = '600px'

/** Una sala de ejemplo que responde sola: lo que ven todos y el móvil de quien contesta. */
export function SalaEnVivo() {
  const t = useTextos().sala
  const { locale } = IDIOMAS_WEB[useIdiomaWeb()]
  // When true the clock does not run and the picture receives the last step of the chosen scene,
  // so the finished result is seen and not its beginning. The stored position is left as it was.
  const quieta = useQuieto()
  const [ambiente, setAmbiente] = useState<Ambiente>('fiesta')
  const [posicion, setPosicion] = useState<Posicion>({ escena: 'nube', paso: 0 })
  const [pausada, setPausada] = useState(false)
  // The ref goes on the box of the picture, which is rendered even while empty, so there is
  // something to measure before the drawing arrives. Being near decides the download, the clock
  // and whether the drawing may move.
  const [hueco, cerca] = useCerca<HTMLDivElement>(CERCA)
  const Cuadro = useCuadro(cerca)

  const { escena } = posicion
  // All four are needed. Waiting for Cuadro keeps the first steps from passing while nothing is
  // drawn yet.
  const anda = cerca && Cuadro !== null && !pausada && !quieta
  // Cada paso espera lo suyo entero, también al volver de una pausa.
  useEffect(() => {
    if (!anda) return
    // A single timer per step, not an interval: the new position runs the effect again and that
    // sets the next one. Choosing a scene by hand also changes the position, so the pending timer
    // is cleared and the new scene gets its first step whole.
    const reloj = setTimeout(() => setPosicion(avanzar(posicion)), PASO_MS)
    return () => clearTimeout(reloj)
  }, [anda, posicion])

  // React's focus and blur bubble, so moving between two buttons inside fires a blur and then a
  // focus, and the demo ends up paused as before.
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: solo mira si alguien está dentro, para no moverse mientras
    <div
      className="sala-demo"
      onPointerEnter={() => setPausada(true)}
      onPointerLeave={() => setPausada(false)}
      onFocus={() => setPausada(true)}
      onBlur={() => setPausada(false)}
    >
      <ul aria-label={t.tipos} className="escenas">
        {ESCENAS.map(id => (
          <li key={id}>
            <button
              type="button"
              aria-pressed={id === escena}
              aria-controls={CUADRO}
              onClick={() => setPosicion({ escena: id, paso: 0 })}
            >
              <IconoWeb icono={ICONOS[id]} className="size-6 lg:size-8" />
              <span>
                <b>{t[id].titulo}</b>
                <small className="max-lg:hidden">{t[id].texto}</small>
              </span>
            </button>
          </li>
        ))}
      </ul>
      <div className="sala-lado">
        <p className="mt-3.5 mb-6 lg:hidden">{t[escena].texto}</p>
        <SelectorAmbienteDemo valor={ambiente} onCambio={setAmbiente} t={t.ambiente} />
        <div
          ref={hueco}
          id={CUADRO}
          role="img"
          aria-label={rellenar(t.ejemplo, { actividad: t[escena].titulo, ambiente: t.ambiente[ambiente] })}
          className="cuadro"
        >
          {Cuadro && (
            <Cuadro
              posicion={quieta ? { escena, paso: ultimoPaso(escena) } : posicion}
              ambiente={ambiente}
              quieta={quieta || !cerca}
              t={t}
              locale={locale}
            />
          )}
        </div>
      </div>
    </div>
  )
}

/** El dibujo, que pesa lo suyo: se baja cuando falta poco para verlo. */
function useCuadro(cerca: boolean) {
  // Holds a component, which is a function. That is why it is stored through an arrow: given
  // directly, React would take it for an updater and call it.
  const [Cuadro, setCuadro] = useState<ComponentType<PropsCuadro> | null>(null)
  useEffect(() => {
    // Once loaded it is not asked for again, not even if the visitor goes away and returns. After
    // a failure Cuadro is still null, so the next change of cerca can try again.
    if (!cerca || Cuadro) return
    // Sin red, la sala se queda a oscuras; al volver a pasar por aquí se intenta otra vez.
    import('./CuadroSala').then(
      m => setCuadro(() => m.CuadroSala),
      () => {},
    )
  }, [cerca, Cuadro])
  return Cuadro
}

const AMBIENTES = { fiesta: PartyPopper, pro: Briefcase }
/**
 * This order is the order of the radios on screen, and alPulsar relies on it to go from an index
 * to an ambience.
 */
const CLAVES = ['fiesta', 'pro'] as const

interface PropsSelector {
  valor: Ambiente
  onCambio: (ambiente: Ambiente) => void
  t: TextosCliente['sala']['ambiente']
}
function SelectorAmbienteDemo({ valor, onCambio, t }: PropsSelector) {
  // A name of its own for the group, so that these radios do not exclude others on the page.
  const grupo = useId()
  // Put only on the pro radio: fiesta is already the initial state, so the case to pass on is a
  // pro that is found checked in the page.
  const pro = useYaPuesto<HTMLInputElement>(({ checked }) => checked && onCambio('pro'))
  /** Las flechas ya las entiende el navegador. */
  function alPulsar(e: KeyboardEvent<HTMLDivElement>) {
    // Other keys leave before preventDefault, which is what lets the arrows keep working.
    if (e.key !== 'Home' && e.key !== 'End') return
    e.preventDefault()
    const radios = e.currentTarget.querySelectorAll('input')
    // Home goes to 0 and End to the last: with two radios, 2 - 1 = 1, which in CLAVES is pro.
    const i = e.key === 'Home' ? 0 : radios.length - 1
    radios[i]?.focus()
    // Needed apart from the focus, because focusing a radio from code does not check it.
    onCambio(CLAVES[i] as Ambiente)
  }
  return (
    <div className="flex flex-col gap-2.5 sm:items-start">
      <div
        role="radiogroup"
        aria-label={t.etiqueta}
        aria-describedby="sala-ambiente-texto"
        onKeyDown={alPulsar}
        className="grid grid-cols-2 rounded-full border border-tinta/20 p-1"
      >
        {CLAVES.map(clave => (
          <label
            key={clave}
            className="relative flex min-h-13 cursor-pointer items-center justify-center gap-2 rounded-full px-6 font-display font-semibold text-xl has-checked:bg-tinta has-checked:text-papel has-focus-visible:outline-3 has-focus-visible:outline-offset-3"
          >
            <input
              ref={clave === 'pro' ? pro : undefined}
              type="radio"
              name={grupo}
              checked={valor === clave}
              onChange={() => onCambio(clave)}
              aria-controls={CUADRO}
              className="absolute inset-0 cursor-pointer rounded-full opacity-0"
            />
            <IconoWeb icono={AMBIENTES[clave]} />
            {t[clave]}
          </label>
        ))}
      </div>
      <p id="sala-ambiente-texto">{valor === 'fiesta' ? t.textoFiesta : t.textoPro}</p>
    </div>
  )
}
