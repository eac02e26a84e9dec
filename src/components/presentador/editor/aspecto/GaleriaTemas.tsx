/** Todo el aspecto de una vez: los temas de la casa y los guardados, cada uno con la diapositiva que se edita. */
import { Paintbrush, Pencil, Plus, Trash2 } from 'lucide-react'
import { memo, type ReactNode, useEffect, useId, useRef, useState } from 'react'
import type { Diapositiva } from '#shared/diapositivas'
import type { AjustesPresentacion } from '#shared/presentaciones'
import {
  aspectoDe,
  type MarcaPresentacion,
  TEMAS_GALERIA,
  type TemaPropio,
  temaGaleriaDe,
} from '#shared/temas'
import { ambienteDe } from '@/components/comun/ambiente'
import { esLimitePlan } from '@/components/comun/api-presentador'
import { permite, useCuenta } from '@/components/comun/cuenta'
import { marcaEfectivaDe } from '@/components/comun/marca'
import { Confirmar } from '@/components/ui/Confirmar'
import { InsigniaPro } from '../../cuenta/Limites'
import { MenuAcciones } from '../../MenuAcciones'
import { conTema } from './aspecto'
import { DialogoTema } from './DialogoTema'
import { DiapositivaEnTemas, MiniDiapositiva } from './MiniDiapositiva'
import { TITULO_MUESTRAS } from './Muestras'
import { useTemas } from './useTemas'
import './aspecto.css'

/**
 * Kept apart from the slide on purpose: these are the props that Galeria's memo compares, and the
 * slide would change them with each letter.
 */
interface PropsGaleria {
  ajustes: AjustesPresentacion
  soloLectura: boolean
  onAjustes: (ajustes: AjustesPresentacion) => void
}

interface Props extends PropsGaleria {
  /** La que se edita. */
  diapositiva: Diapositiva | undefined
}

/**
 * Typing at 0, 100 and 250 ms cancels the first two timers, and the miniatures change once, at 450
 * ms.
 */
const PAUSA_MS = 200

export function GaleriaTemas({ diapositiva, ...p }: Props) {
  // Redibujar casi cincuenta con cada letra frenaría a quien escribe: esperan a que pare.
  const [enTemas, setEnTemas] = useState(diapositiva)
  // Each new slide cancels the pending timer of the one before, so only the last reaches the
  // miniatures. The cleanup also stops it when the gallery is unmounted.
  useEffect(() => {
    const reloj = setTimeout(() => setEnTemas(diapositiva), PAUSA_MS)
    return () => clearTimeout(reloj)
  }, [diapositiva])
  // The delayed slide goes down through DiapositivaEnTemas and not as a prop, so Galeria itself
  // need not render again for it.
  return (
    <DiapositivaEnTemas value={enTemas}>
      <Galeria {...p} />
    </DiapositivaEnTemas>
  )
}

/** Lo que se está haciendo con los propios; sin `tema`, con uno nuevo. */
type Tarea = { hacer: 'nombrar' | 'borrar'; tema?: TemaPropio }

/**
 * The memo helps only if the parent keeps the same ajustes and onAjustes between renders; a new
 * function each time would redraw all the cards while someone types. Choosing a card sends new
 * settings up, and the mark on it comes back from them.
 */
const Galeria = memo(function Galeria({ ajustes, soloLectura, onAjustes }: PropsGaleria) {
  const incluidos = permite(useCuenta().plan, 'marcaPropia')
  const { temas, fallo, leer, crear, cambiar, borrar } = useTemas()
  // One state for both dialogs, so they can't be open together; null closes them.
  const [tarea, setTarea] = useState<Tarea | null>(null)
  // Failure of an action on a theme. It is shown ahead of fallo, which comes from useTemas, and
  // hides the retry button, since that one calls leer and would not repeat the action.
  const [error, setError] = useState('')
  const guardar = useRef<HTMLButtonElement>(null)
  const grupo = useId()
  const marca = marcaEfectivaDe(ajustes)
  const ambiente = ambienteDe({ ajustes })
  // Nothing stores which theme was chosen: it is deduced from the look. The house themes go first,
  // then the first saved one that matches, so two identical ones don't both appear marked. After
  // changing a colour by hand it may be undefined, and no card is marked.
  const elegido = temaGaleriaDe(marca)?.id ?? temas.find(t => esEste(t.marca, marca))?.id

  /** Lo que falla se cuenta aquí, salvo lo que no entra en el plan, que tiene su propio aviso. */
  const intentar = (que: Promise<void>) => {
    setError('')
    // The promise returned resolves even after a failure, so whoever awaits it carries on. That is
    // why the naming dialog gets crear and cambiar directly: through here it would close as if the
    // theme had been saved.
    return que.catch(e => setError(esLimitePlan(e) ? '' : e.message))
  }
  // A function that returns JSX, not a component: one defined inside Galeria would be a new type
  // on each render, and React would remount the cards and lose the focus of the radio.
  const tarjeta = (id: string, nombre: string, suya: MarcaPresentacion, nota?: string) => (
    <label title={nota}>
      <input
        type="radio"
        name={grupo}
        aria-label={nombre}
        checked={id === elegido}
        onChange={() => onAjustes(conTema(ajustes, suya))}
        className="absolute inset-0 size-full cursor-pointer opacity-0"
      />
      <MiniDiapositiva marca={suya} ambiente={ambiente} />
      <span className={`truncate ${nota ? '' : 'pr-7'} ${id === elegido ? 'font-semibold' : ''}`}>
        {nombre}
      </span>
    </label>
  )
  return (
    <fieldset disabled={soloLectura} className="galeria-temas min-w-0">
      <div role="radiogroup" aria-label="Temas">
        <section>
          <h2 className={TITULO_MUESTRAS}>Temas</h2>
          <ul>
            {TEMAS_GALERIA.map(t => (
              <li key={t.id}>{tarjeta(t.id, t.nombre, t.marca, t.nota)}</li>
            ))}
          </ul>
        </section>
        <section>
          <h2 className={`${TITULO_MUESTRAS} flex items-center gap-2`}>
            Mis temas
            {!incluidos && <InsigniaPro />}
          </h2>
          <ul>
            {temas.map(t => (
              <li key={t.id}>
                {tarjeta(t.id, t.nombre, t.marca)}
                <MenuAcciones
                  titulo={t.nombre}
                  acciones={[
                    {
                      texto: 'Cambiar el nombre',
                      icono: Pencil,
                      dialogo: true,
                      hacer: () => setTarea({ hacer: 'nombrar', tema: t }),
                    },
                    {
                      texto: 'Actualizar con el aspecto actual',
                      icono: Paintbrush,
                      // Sends only marca, so the theme keeps its name; renaming sends only nombre.
                      // With no dialog open to show a failure, it goes through intentar.
                      hacer: () => intentar(cambiar(t.id, { marca })),
                    },
                    {
                      texto: 'Borrar',
                      icono: Trash2,
                      dialogo: true,
                      peligro: true,
                      hacer: () => setTarea({ hacer: 'borrar', tema: t }),
                    },
                  ]}
                />
              </li>
            ))}
            <li>
              <button
                ref={guardar}
                type="button"
                aria-haspopup="dialog"
                onClick={() => setTarea({ hacer: 'nombrar' })}
              >
                <span className="guardar-tema">
                  <Plus className="size-4.5" aria-hidden="true" />
                </span>
                Guardar este tema
              </button>
            </li>
          </ul>
          <Fallo texto={error || fallo}>
            {!error && (
              <button type="button" onClick={leer} className="min-h-11 font-semibold underline">
                Reintentar
              </button>
            )}
          </Fallo>
        </section>
      </div>
      <DialogoTema
        abierto={tarea?.hacer === 'nombrar'}
        nombre={tarea?.tema?.nombre}
        muestra={<MiniDiapositiva marca={tarea?.tema?.marca ?? marca} ambiente={ambiente} />}
        onGuardar={nombre => (tarea?.tema ? cambiar(tarea.tema.id, { nombre }) : crear({ nombre, marca }))}
        onCerrar={() => setTarea(null)}
      />
      <Confirmar
        abierto={tarea?.hacer === 'borrar'}
        titulo={`¿Borrar el tema «${tarea?.tema?.nombre}»?`}
        texto="Las presentaciones que ya lo llevan no cambian."
        confirmar="Borrar"
        peligro
        onConfirmar={async () => {
          // Comes from the tarea of this render, so closing the dialog on the next line doesn't
          // lose it.
          const { id = '' } = tarea?.tema ?? {}
          // Closes without waiting for the deletion; if that fails, the message appears under the
          // list.
          setTarea(null)
          await intentar(borrar(id))
          // The card that opened the question goes away with its theme, so the focus passes to the
          // save button, which is there however many themes remain.
          guardar.current?.focus()
        }}
        onCancelar={() => setTarea(null)}
      />
    </fieldset>
  )
})

/** Un tema propio puede llevar su logo: dos iguales en lo demás son de dos casas distintas. */
const esEste = (tema: MarcaPresentacion, marca: MarcaPresentacion) =>
  aspectoDe(tema) === aspectoDe(marca) && (!tema.logo || tema.logo === marca.logo)

/**
 * The paragraph stays mounted even without text, so that screen readers notice when a message
 * enters it. The children, here the retry button, appear only with a message.
 */
const Fallo = ({ texto, children }: { texto: string; children: ReactNode }) => (
  <p role="alert" className="mt-2 font-medium text-error text-sm empty:hidden">
    {texto && (
      <>
        {texto} {children}
      </>
    )}
  </p>
)
