/*
 * Shows what the import understood so that it can be checked before anything is saved: the
 * notices, then a numbered list of slides with their type and, where there are any, their answers.
 * It holds no state and changes nothing; the buttons just call back to the parent. Which buttons
 * appear depends on onAnadir: with it there are two destinations, without it only a new
 * presentation. An empty result hides the list and leaves going back as the one enabled action.
 */
import { Check } from 'lucide-react'
import type { ReactNode } from 'react'
import type { Diapositiva, Opcion } from '#shared/diapositivas'
import { MAX_DIAPOSITIVAS, type ResultadoImportacion } from '#shared/presentaciones'
import { TIPOS_DIAPOSITIVA } from '@/components/comun/diapos'
import { contar } from '@/components/resultados/cifras'
import { Boton } from '@/components/ui/Boton'
import { IconoTipo } from '@/components/ui/IconoTipo'
import { Fallo } from '../Resultado'

/**
 * Slides and notices arrive as flat props because the parent spreads the import result directly
 * into this component.
 */
interface Props extends ResultadoImportacion {
  error: string | null
  /**
   * Blocks only adding to the open presentation; creating a new one with the same slides stays
   * possible.
   */
  creando: boolean
  /** No entran en la presentación abierta. */
  sobran: boolean
  onVolver: () => void
  /**
   * Starts a server request in the parent, hence the loading state on its button; onAnadir has
   * none because the parent hands the slides over at once.
   */
  onCrear: () => void
  /** Sin ella solo cabe una presentación nueva. */
  onAnadir?: () => void
}

/** Lo que se ha entendido, antes de crear nada. */
export function VistaPrevia(props: Props) {
  const { diapositivas, avisos, error, creando, sobran, onVolver, onCrear, onAnadir } = props
  // The count already joined to its noun, shared by the heading and the main button of either
  // layout so that they always agree.
  const cuantas = contar(diapositivas.length, 'diapositiva')
  // Besides disabling the create and add buttons, this keeps focus off them and silences the
  // notice about slides that do not fit.
  const ninguna = diapositivas.length === 0
  return (
    <div className="flex flex-col gap-3">
      <h3 className="font-display font-semibold text-xl">
        {ninguna ? 'No hemos encontrado preguntas.' : `Hemos encontrado ${cuantas}:`}
      </h3>
      {avisos.length > 0 && (
        <div role="status" className="max-h-[25dvh] overflow-y-auto rounded-boton bg-limon-claro px-4 py-2.5">
          <b className="font-semibold">Avisos</b>
          <ul className="list-inside list-disc">
            {avisos.map((aviso, i) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: no cambian, y dos pueden decir lo mismo
              <li key={i} className="wrap-anywhere">
                {aviso}
              </li>
            ))}
          </ul>
        </div>
      )}
      {!ninguna && (
        <ol className="max-h-[45dvh] divide-y divide-linea overflow-y-auto rounded-tarjeta border border-linea bg-papel">
          {diapositivas.map((d, i) => (
            <li
              key={d.id}
              className="grid grid-cols-[auto_auto_minmax(0,1fr)] items-center gap-x-3 gap-y-1.5 px-4 py-3.5 sm:grid-cols-[auto_auto_minmax(0,1fr)_auto]"
            >
              <span className="min-w-6 text-right text-tinta-suave">{i + 1}.</span>
              <IconoTipo tipo={d.tipo} tamano="sm" />
              <span className="font-semibold leading-snug wrap-anywhere">{d.titulo || 'Sin título'}</span>
              <span className="text-sm text-tinta-suave max-sm:col-start-3">
                {TIPOS_DIAPOSITIVA[d.tipo].nombre}
              </span>
              <VistaPreviaRespuestas d={d} />
            </li>
          ))}
        </ol>
      )}
      {sobran && !ninguna && (
        <p role="status" className="font-medium">
          En la presentación abierta no caben todas: el máximo son {MAX_DIAPOSITIVAS} diapositivas.
        </p>
      )}
      <Fallo>{error}</Fallo>
      <div className="mt-2 flex flex-wrap items-center justify-end gap-2.5">
        <button
          type="button"
          onClick={onVolver}
          className="mr-auto min-h-11 font-display font-semibold text-primario hover:underline"
        >
          ← Volver a editar
        </button>
        {onAnadir ? (
          <>
            <Boton
              type="button"
              variante="secundario"
              tamano="sm"
              disabled={ninguna}
              cargando={creando}
              onClick={onCrear}
            >
              En una presentación nueva
            </Boton>
            <Boton
              type="button"
              tamano="sm"
              disabled={ninguna || sobran}
              autoFocus={!ninguna}
              onClick={onAnadir}
            >
              Añadir {cuantas}
            </Boton>
          </>
        ) : (
          <Boton
            type="button"
            tamano="sm"
            disabled={ninguna}
            autoFocus={!ninguna}
            cargando={creando}
            onClick={onCrear}
          >
            Añadir {cuantas} a una presentación nueva
          </Boton>
        )}
      </div>
    </div>
  )
}

/**
 * Answers are worked out before the wrapper is drawn: for a type that has none the result is null
 * and no div is made, which would otherwise add an empty row and its gap to the grid of the list
 * item.
 */
function VistaPreviaRespuestas({ d }: { d: Diapositiva }) {
  const respuestas = respuestasDe(d)
  return respuestas && <div className="col-span-full col-start-3 text-sm wrap-anywhere">{respuestas}</div>
}

/**
 * Switching on tipo also narrows the type, so each branch can read the fields that belong to its
 * kind of slide.
 */
function respuestasDe(d: Diapositiva): ReactNode {
  switch (d.tipo) {
    case 'eleccion':
      return <Opciones opciones={d.opciones} correctas={d.correctas} />
    // A poll goes through the same list as a choice question, with no correct ids, so none of its
    // options gets the tick.
    case 'sondeo':
      return <Opciones opciones={d.opciones} correctas={[]} />
    case 'verdadero_falso':
      return `Correcta: ${d.correcta ? 'Verdadero' : 'Falso'}`
    case 'escribe':
      // All accepted spellings are shown on one line: "África" and "Africa" come out as "Se
      // acepta: África · Africa".
      return `Se acepta: ${d.aceptadas.join(' · ')}`
    // Types without a case here show only their title and type name. A new type with answers worth
    // checking needs its own case, as nothing will warn that it landed here.
    default:
      return null
  }
}

/**
 * Options keep their given order, and several can be marked if correctas has more than one id.
 */
const Opciones = ({ opciones, correctas }: { opciones: Opcion[]; correctas: string[] }) => (
  <ul className="flex flex-wrap gap-1.5">
    {opciones.map(({ id, texto }) => {
      // Compared by id and not by text or position, so two options with the same wording are still
      // told apart. The result drives both the colour and the hidden word "Correcta", which gives
      // screen readers what the tick only shows visually.
      const buena = correctas.includes(id)
      return (
        <li
          key={id}
          className={`flex items-center gap-1.5 rounded-full border px-3 py-1 ${buena ? 'border-exito bg-exito font-semibold text-papel' : 'border-linea'}`}
        >
          {buena && (
            <>
              <Check className="size-3.5 shrink-0" strokeWidth={3} aria-hidden="true" />
              <span className="sr-only">Correcta: </span>
            </>
          )}
          {texto}
        </li>
      )
    })}
  </ul>
)
