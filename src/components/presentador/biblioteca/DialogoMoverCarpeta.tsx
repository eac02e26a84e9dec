/*
 * Lets whoever presents put a presentation into one of their folders, take it out, or create a
 * folder and move it there in one go. The dialog is open while there is a presentation, and its
 * content mounts with it. Folder buttons and the creation form both go through the same intentar,
 * so they share one busy state and one error message. A successful move ends with a notice to the
 * parent and the closing of the dialog; a failed one leaves it open with the error.
 */
import { FolderOutput, FolderPlus } from 'lucide-react'
import { type FormEvent, type ReactNode, useState } from 'react'
import type { Carpeta } from '#shared/carpetas'
import type { ResumenPresentacion } from '#shared/presentaciones'
import { Boton } from '@/components/ui/Boton'
import { Dialogo } from '@/components/ui/Dialogo'
import { Fallo } from '../Resultado'
import type { AccionesCarpetas, DatosCarpetas } from './carpetas'
import { CamposCarpeta, useCamposCarpeta } from './FormularioCarpeta'
import { IconoCarpeta } from './IconoCarpeta'

interface PropsContenido {
  presentacion: ResumenPresentacion
  datos?: DatosCarpetas
  acciones: AccionesCarpetas
  onCerrar: () => void
  onAviso: (aviso: string) => void
}
interface Props extends Omit<PropsContenido, 'presentacion'> {
  /** Abierto mientras la haya. */
  presentacion: ResumenPresentacion | null
}

/**
 * The key gives each presentation its own content, so a half-written name or an old error never
 * carries over from one to another.
 */
export const DialogoMoverCarpeta = ({ presentacion, ...resto }: Props) => (
  <Dialogo abierto={presentacion !== null} titulo="Mover a carpeta" onCerrar={resto.onCerrar} ancho="30rem">
    {presentacion && <Contenido key={presentacion.id} presentacion={presentacion} {...resto} />}
  </Dialogo>
)

function Contenido({ presentacion, datos, acciones, onCerrar, onAviso }: PropsContenido) {
  const { id, titulo } = presentacion
  // Without datos it behaves as if there were no folders and the presentation were in none.
  const { carpetas = [], ubicacion = {} } = datos ?? {}
  /** La carpeta en la que está. */
  const actual = ubicacion[id]
  const { campos, error, ocupado, intentar } = useCamposCarpeta()
  // With no folders to pick from, the form is already open. This is only the starting value:
  // folders that arrive later do not close it.
  const [creando, setCreando] = useState(carpetas.length === 0)

  // A null folder takes the presentation out of the one it is in. Errors are not caught here: they
  // rise to intentar, so the notice and the closing happen only if the move went through.
  async function mover(carpeta: Pick<Carpeta, 'id' | 'nombre'> | null) {
    await acciones.mover(id, carpeta?.id ?? null)
    onAviso(
      carpeta
        ? `«${titulo}» está ahora en «${carpeta.nombre}».`
        : `«${titulo}» ya no está en ninguna carpeta.`,
    )
    onCerrar()
  }
  function crearYMover(e: FormEvent) {
    e.preventDefault()
    // The folder has to exist first, because mover needs the id that crear returns. intentar hands
    // over the name already trimmed, and stops before this if it is blank.
    intentar(async nombre => mover(await acciones.crear(nombre, campos.color)))
  }
  // One row of the list; null is the «Sacar de la carpeta» row. Its click passes false to
  // intentar, because choosing an existing folder must work with the name field empty. The current
  // folder is disabled, so it cannot be moved to where it already is.
  const opcion = (carpeta: Carpeta | null, contenido: ReactNode) => (
    <li key={carpeta?.id ?? 'fuera'}>
      <button
        type="button"
        disabled={ocupado || (carpeta !== null && carpeta.id === actual)}
        aria-current={carpeta && carpeta.id === actual ? 'true' : undefined}
        onClick={() => intentar(() => mover(carpeta), false)}
        className="flex min-h-12 w-full items-center gap-3 rounded-lg px-3 text-left font-medium outline-offset-[-2px] enabled:hover:bg-lavanda disabled:text-tinta-suave"
      >
        {contenido}
      </button>
    </li>
  )

  return (
    <div className="flex flex-col gap-4">
      <p className="wrap-anywhere">
        Elige dónde guardar <b className="font-semibold">«{titulo}»</b>. Solo cambia tu forma de ordenarla:
        nadie más lo ve.
      </p>
      {carpetas.length > 0 && (
        <ul className="max-h-[40dvh] overflow-y-auto rounded-boton border border-linea bg-papel p-1.5">
          {carpetas.map(c =>
            opcion(
              c,
              <>
                <IconoCarpeta color={c.color} pequena />
                <span className="min-w-0 flex-1 wrap-anywhere">{c.nombre}</span>
                {c.id === actual && <span className="text-sm">Está aquí</span>}
              </>,
            ),
          )}
          {actual &&
            opcion(
              null,
              <>
                <FolderOutput className="size-5 shrink-0" strokeWidth={2} aria-hidden="true" />
                Sacar de la carpeta
              </>,
            )}
        </ul>
      )}
      {creando ? (
        <form onSubmit={crearYMover} className="flex flex-col gap-4">
          <CamposCarpeta {...campos} />
          <Boton tamano="sm" cargando={ocupado} className="self-end">
            Crear carpeta y mover
          </Boton>
        </form>
      ) : (
        <button
          type="button"
          onClick={() => setCreando(true)}
          className="inline-flex min-h-11 items-center gap-2 self-start font-display font-semibold text-primario hover:underline"
        >
          <FolderPlus className="icono-boton size-5" strokeWidth={2} aria-hidden="true" />
          Nueva carpeta
        </button>
      )}
      <Fallo>{error}</Fallo>
    </div>
  )
}
