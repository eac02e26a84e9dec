/*
 * Lets a participant place each element on a plane with two axes and send all the positions
 * together. The plane and the two sliders write to the same draft through one function, which
 * stores axis values and not screen fractions; a shared scale converts between the two. The
 * element chosen in the radio group is the one that moves. The send button is ready once every
 * element has a place.
 */
import { Check } from 'lucide-react'
import { type CSSProperties, useId, useState } from 'react'
import type { DiapositivaCuadrante, Opcion } from '#shared/diapositivas'
import type { Punto } from '#shared/geometria'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { fichaDe } from '@/components/ui/paleta'
import { useBorrador } from '../piezas/borradores'
import { usePreferenciasMovil } from '../usePreferenciasMovil'
import { useTextosMovil } from '../useTextosMovil'
import { BotonEnviar } from './BotonEnviar'
import type { EntradaRespuesta } from './entrada'
import { useSeguirDedo } from './superficie'
import { useElegida } from './useElegida'

/**
 * An axis from 0 to 10 moves by 0.5; one from 0 to 1 would give 0.05, so the lower limit of 0.1
 * applies.
 */
const PASOS = 20
/**
 * A text of 45 characters still fits a card; one of 46 turns the whole selector into a row of
 * letters.
 */
const MAX_EN_FICHA = 45

/** Los ejes del plano: entre una parte de su largo, de 0 a 1, y el valor que se responde, en décimas. */
export function escalaDe({ min, max: dado }: Pick<DiapositivaCuadrante, 'min' | 'max'>) {
  // A maximum not above the minimum would give a length of zero or less and break the division in
  // parte. With 5 and 5 the axis runs from 5 to 15.
  const max = dado > min ? dado : min + 10
  const largo = max - min
  return {
    min,
    max,
    paso: Math.max(0.1, largo / PASOS),
    // Rounds to tenths, then clamps, so a finger outside the plane gives the nearest end. From 0
    // to 10, a part of 0.333 gives 3.3 and one of 1.2 gives 10.
    valor: (parte: number) => Math.min(max, Math.max(min, Math.round((min + parte * largo) * 10) / 10)),
    // Undoes valor except for the rounding. It doesn't clamp, so it expects a value already within
    // the axis.
    parte: (valor: number) => (valor - min) / largo,
  }
}
type Escala = ReturnType<typeof escalaDe>

export function RespuestaCuadrante({ d, ...envio }: EntradaRespuesta<'cuadrante'>) {
  const t = useTextosMovil()
  const { elementos } = d
  // Points by element id, in axis values. An id that is absent means that element is not placed
  // yet.
  const [posiciones, setPosiciones] = useBorrador<Record<string, Punto>>(d.id, {})
  const porPoner = elementos.filter(e => !posiciones[e.id])
  // Read only on mount: a restored draft resumes at the first element without a place, or at the
  // first one if all have theirs. An empty list gives '', and then poner does nothing.
  const [elegido, setElegido] = useState((porPoner[0] ?? elementos[0])?.id ?? '')
  const escala = escalaDe(d)
  const sitio = posiciones[elegido]
  const faltan = porPoner.length
  const respuesta = { tipo: 'cuadrante', posiciones } as const
  // A partial answer is already handed over from the first element placed, unlike the button,
  // which waits for all of them. With none placed it is null.
  useElegida(envio, faltan < elementos.length ? respuesta : null)

  // Always stores both coordinates. An axis slider changes one and passes the other as it was, or
  // the middle if the element had no place, so moving a single slider is enough to place it.
  const poner = (x: number, y: number) => {
    if (elegido) setPosiciones({ ...posiciones, [elegido]: { x, y } })
  }
  const medio = escala.valor(0.5)
  // Screen height grows downwards and the axis upwards, hence 1 - p.y: a touch a quarter of the
  // way down an axis from 0 to 10 gives 7.5. The second function moves on to the first element
  // without a place; when none is left, the choice stays where it is.
  const dedo = useSeguirDedo(
    p => poner(escala.valor(p.x), escala.valor(1 - p.y)),
    () => sitio && porPoner[0] && setElegido(porPoner[0].id),
  )
  const en = (valor: number) => `${escala.parte(valor) * 100}%`
  const indice = elementos.findIndex(e => e.id === elegido)
  return (
    <>
      <p className="-mt-3 text-sm text-tinta-suave baja:order-1 baja:mt-0">{t.respuestas.instrCuadrante}</p>
      <ElegirElemento elementos={elementos} posiciones={posiciones} elegido={elegido} elegir={setElegido} />
      {/* biome-ignore lint/a11y/useSemanticElements: los dos ejes de un elemento, no los campos de un formulario */}
      <div
        role="group"
        aria-label={elementos[indice]?.texto}
        data-ficha={indice % 6}
        className="plano"
        style={{ '--filas': elementos.length > 2 ? 2 : 1 } as CSSProperties}
      >
        <div {...dedo} className="plano-campo superficie" aria-hidden="true">
          {sitio && <span className="plano-guia" style={{ width: en(sitio.x), height: en(sitio.y) }} />}
          {elementos.map(({ id }, i) => {
            // El que toca espera en medio, sin poner.
            const p = posiciones[id] ?? (id === elegido && { x: medio, y: medio })
            // False for an element neither placed nor chosen, which then isn't drawn.
            return (
              p && (
                <span
                  key={id}
                  className="plano-pieza"
                  data-elegida={id === elegido || undefined}
                  data-sin-poner={!posiciones[id] || undefined}
                  style={{ left: en(p.x), bottom: en(p.y) }}
                >
                  <Letra indice={i} />
                </span>
              )
            )
          })}
        </div>
        <Eje
          eje="x"
          nombre={d.ejeX}
          valor={sitio?.x}
          escala={escala}
          poner={x => poner(x, sitio?.y ?? medio)}
        />
        <Eje
          eje="y"
          nombre={d.ejeY}
          valor={sitio?.y}
          escala={escala}
          poner={y => poner(sitio?.x ?? medio, y)}
        />
      </div>
      <BotonEnviar
        listo={!faltan}
        enviando={envio.enviando}
        texto={faltan ? t.respuestas.colocaMas(faltan) : t.generico.enviar}
        onEnviar={() => envio.enviar(respuesta)}
      />
    </>
  )
}

interface PropsElegir {
  elementos: Opcion[]
  posiciones: Record<string, Punto>
  elegido: string
  elegir: (id: string) => void
}
/**
 * Chooses which element the plane and the sliders move. Both layouts use the same radio inputs, so
 * the keyboard works alike in either; only the way the text is shown changes.
 */
function ElegirElemento({ elementos, posiciones, elegido, elegir }: PropsElegir) {
  const t = useTextosMovil()
  const grupo = useId()
  // Con muchos o muy largos no cabría el plano: una fila de letras, y debajo el texto de la que toca.
  const { letraGrande } = usePreferenciasMovil()
  // One long text is enough to change the layout for all of them, and so is a fifth element.
  const enFila = letraGrande || elementos.length > 4 || elementos.some(e => e.texto.length > MAX_EN_FICHA)
  return (
    <div className="flex flex-col gap-3">
      <div
        role="radiogroup"
        aria-label={t.respuestas.elementoAColocar}
        className={enFila ? '-mx-1 flex' : 'grid grid-cols-2 gap-2'}
      >
        {elementos.map(({ id, texto }, i) => (
          <label
            key={id}
            className={
              enFila
                ? 'pieza-en-fila'
                : 'opcion flex min-h-13 items-center gap-2 py-1 pr-2 pl-1.5 text-sm/tight baja:min-h-11'
            }
          >
            <input
              type="radio"
              name={grupo}
              className="sr-only"
              checked={id === elegido}
              onChange={() => elegir(id)}
            />
            <span className="relative">
              <Letra indice={i} />
              {posiciones[id] && (
                <Check
                  role="img"
                  aria-label={t.respuestas.colocado}
                  strokeWidth={4}
                  className="absolute -top-1.5 -right-1.5 size-4.5 rounded-full bg-tinta p-0.5 text-crema"
                />
              )}
            </span>
            {enFila ? (
              <span className="sr-only">{texto}</span>
            ) : (
              <PalabrasEnteras texto={texto} className="texto-movil flex-1" />
            )}
          </label>
        ))}
      </div>
      {enFila && (
        // Todos en el mismo sitio: al pasar de uno a otro, el plano no se mueve.
        <div
          aria-hidden="true"
          className="grid items-center rounded-boton border-2 border-tinta bg-limon px-4 py-2.5 text-center font-semibold leading-tight wrap-anywhere"
        >
          {elementos.map(({ id, texto }) => (
            <span key={id} className={`col-start-1 row-start-1 ${id === elegido ? '' : 'invisible'}`}>
              {texto}
            </span>
          ))}
        </div>
      )}
    </div>
  )
}

/**
 * Colours repeat every six elements, so the seventh has the colour of the first.
 */
const Letra = ({ indice }: { indice: number }) => (
  <span
    aria-hidden="true"
    data-ficha={indice % 6}
    className="redondo size-8 [.letra-grande_&]:size-[32px] border-2 border-tinta bg-ficha font-bold font-display text-ficha-texto text-lg leading-none"
  >
    {fichaDe(indice).letra}
  </span>
)

interface PropsEje {
  eje: 'x' | 'y'
  nombre: string
  /** Del elemento elegido, si ya tiene sitio. */
  valor: number | undefined
  escala: Escala
  poner: (valor: number) => void
}

/** Un deslizador que es un eje del plano. El dedo lo lleva él mismo: tumbado o de pie, va igual en todo navegador. */
function Eje({ eje, nombre, valor, escala, poner }: PropsEje) {
  const campo = useId()
  const { min, max, paso } = escala
  // Without a place yet, the thumb waits in the middle while the label shows a dash, so the middle
  // is not taken for an answer.
  const puesto = valor ?? escala.valor(0.5)
  const dedo = useSeguirDedo(p => {
    const parte = eje === 'x' ? p.x : 1 - p.y
    // Snaps the finger to the slider's steps, which the plane doesn't do. From 0 to 10 with steps
    // of 0.5, a part of 0.33 is 3.3, or 6.6 steps; rounded to 7 it gives 3.5, then 0.35 as a part,
    // and valor returns 3.5.
    poner(escala.valor((Math.round((parte * (max - min)) / paso) * paso) / (max - min)))
  })
  return (
    <>
      <label htmlFor={campo} className={`plano-nombre-${eje} text-sm font-semibold wrap-anywhere`}>
        {nombre} <span aria-hidden="true">{eje === 'x' ? '→' : '↑'}</span> {valor ?? '—'}
      </label>
      <div
        {...dedo}
        className={`plano-eje plano-eje-${eje}`}
        style={{ '--v': `${escala.parte(puesto) * 100}%` } as CSSProperties}
      >
        <input
          id={campo}
          type="range"
          aria-orientation={eje === 'y' ? 'vertical' : undefined}
          min={min}
          max={max}
          step={paso}
          value={puesto}
          onChange={e => poner(escala.valor(escala.parte(e.target.valueAsNumber)))}
        />
        <i aria-hidden="true" />
      </div>
    </>
  )
}
