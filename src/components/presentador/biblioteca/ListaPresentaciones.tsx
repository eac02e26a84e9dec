/*
 * Paints the rows of presentations and carries out what their menus ask for. A row only receives
 * data and the accionesDe function; the state for running tasks and open dialogs lives in the
 * list, so there is one of each dialog for all the rows. Requests such as duplicating, leaving or
 * deleting pass through hacer, which marks the row, calls the API, has the parent reload and then
 * reports through its callbacks. The functions handed to the rows are memoized, because a new one
 * on each paint would repaint them all.
 */
import {
  Copy,
  DoorOpen,
  Eye,
  FolderInput,
  LayoutTemplate,
  Pencil,
  Play,
  Rocket,
  Swords,
  Trash2,
} from 'lucide-react'
import { useRouter } from 'next/navigation'
import { memo, useCallback, useState } from 'react'
import { RUTAS_APP } from '#shared/api'
import type { Carpeta } from '#shared/carpetas'
import type { SesionesPorPresentacion } from '#shared/historial'
import type { ResumenPresentacion } from '#shared/presentaciones'
import { ambienteDe } from '@/components/comun/ambiente'
import { apiPresentador, esLimitePlan } from '@/components/comun/api-presentador'
import { InsigniaAmbiente } from '@/components/comun/controles-ambiente'
import { useCuenta } from '@/components/comun/cuenta'
import { rutaLanzarNueva, TEXTO_LANZAR } from '@/components/comun/lanzar'
import { contar } from '@/components/resultados/cifras'
import { Confirmar } from '@/components/ui/Confirmar'
import { IconoPresentacion, logoPresentacion, tipoPortada } from '@/components/ui/IconoPresentacion'
import { Enlace } from '../Enlace'
import { fechaCorta, fechaRelativa } from '../fechas'
import { type Accion, MenuAcciones } from '../MenuAcciones'
import { GuardarPlantilla } from '../plantillas/GuardarPlantilla'
import { TIPO_ARRASTRE } from './carpetas'
import { IconoCarpeta } from './IconoCarpeta'
import { RetarAlguien } from './RetarAlguien'
import '../panel.css'

interface Props {
  presentaciones: ResumenPresentacion[]
  sesiones?: SesionesPorPresentacion
  /** Vuelve a leer lo que se ve. */
  onCambio: () => Promise<unknown>
  onAviso: (aviso: string) => void
  onError: (error: string) => void
  /** Sin ella no se pueden mover a una carpeta. */
  onMover?: (p: ResumenPresentacion) => void
  /** Para enseñar en cuál está cada una. */
  carpetaDe?: (id: string) => Carpeta | undefined
}

/**
 * Requests that leave a row marked as busy while they last.
 */
type Tarea = 'duplicar' | 'salir' | 'borrar'

/** Con lo mismo no se pinta de nuevo: puede tener cientos de filas. */
export const ListaPresentaciones = memo(function ListaPresentaciones({
  presentaciones,
  sesiones,
  onCambio,
  onAviso,
  onError,
  onMover,
  carpetaDe,
}: Props) {
  const router = useRouter()
  const { usuario } = useCuenta()
  // A single slot for the whole list; the row whose id matches receives the task and the others
  // receive null.
  const [tarea, setTarea] = useState<{ que: Tarea; id: string } | null>(null)
  const [porBorrar, setPorBorrar] = useState<ResumenPresentacion | null>(null)
  const [porGuardar, setPorGuardar] = useState<ResumenPresentacion | null>(null)
  const [paraRetar, setParaRetar] = useState<ResumenPresentacion | null>(null)

  // ruta is added after the presentation's own path: '' acts on the presentation itself,
  // '/duplicar' on its copy action. Failures are reported here and do not reach the caller, which
  // is why the menu can call it without await.
  const hacer = useCallback(
    async (que: Tarea, id: string, method: string, ruta: string, aviso?: string) => {
      setTarea({ que, id })
      try {
        await apiPresentador(`/presentaciones/${encodeURIComponent(id)}${ruta}`, { method })
        // Waits for the reload before giving the notice, so the row stays busy until the list has
        // been read again.
        await onCambio()
        if (aviso) onAviso(aviso)
      } catch (e) {
        // Plan limit errors are not passed to onError; any other one shows its message.
        if (!esLimitePlan(e)) onError((e as Error).message)
      } finally {
        // In finally, so that the row is also released after a failure.
        setTarea(null)
      }
    },
    [onCambio, onAviso, onError],
  )
  function borrar() {
    if (!porBorrar) return
    // Closes the dialog before the request starts. The porBorrar of this render keeps its value
    // after the setter, so the next line can still read its id.
    setPorBorrar(null)
    hacer('borrar', porBorrar.id, 'DELETE', '')
  }

  // duplicando comes in as an argument instead of being read from tarea: with tarea as a
  // dependency, each task would create a new function and repaint all the rows.
  const accionesDe = useCallback(
    (p: ResumenPresentacion, duplicando: boolean): Accion[] => {
      const { id, titulo, tipo, demo, compartidaConmigo } = p
      // Demos and presentations shared as «ver» offer «Ver» instead of «Editar», though both lead
      // to the same route.
      const soloVer = demo || compartidaConmigo === 'ver'
      // Undefined when the parent gives no onMover, and the entry is then left out of the menu.
      const mover = onMover && {
        texto: 'Mover a carpeta…',
        icono: FolderInput,
        dialogo: true,
        hacer: () => onMover(p),
      }
      // Only for a reto that is not a demo; otherwise it is false and the menu skips it.
      const retar = tipo === 'reto' &&
        !demo && {
          texto: 'Reta a alguien',
          icono: Swords,
          ayuda: 'Un reto rápido 1 contra 1 o 2 contra 2 por enlace',
          dialogo: true,
          hacer: () => setParaRetar(p),
        }
      // Leaving means deleting one's own access, so the route carries the id of the current user.
      // Without a user there is no route to build and nothing is done.
      function salir() {
        if (!usuario) return
        const ruta = `/compartido/${encodeURIComponent(usuario.id)}`
        hacer('salir', id, 'DELETE', ruta, `Ya no tienes acceso a «${titulo}».`)
      }
      // The last entry depends on whose it is: a presentation shared with the user can only be
      // left, «Quitarme», while the others can be deleted, with confirmation first.
      return [
        {
          texto: soloVer ? 'Ver' : 'Editar',
          icono: soloVer ? Eye : Pencil,
          hacer: () => router.push(RUTAS_APP.editar(id)),
        },
        {
          texto: 'Lanzar de nuevo',
          icono: Rocket,
          ayuda: TEXTO_LANZAR,
          hacer: () => router.push(rutaLanzarNueva(id)),
        },
        ...(retar ? [retar] : []),
        {
          texto: duplicando ? 'Duplicando…' : 'Duplicar',
          icono: Copy,
          // The notice uses the title of the original, not that of the copy.
          hacer: () => hacer('duplicar', id, 'POST', '/duplicar', `Duplicada «${titulo}».`),
        },
        {
          texto: 'Guardar como plantilla',
          icono: LayoutTemplate,
          dialogo: true,
          hacer: () => setPorGuardar(p),
        },
        ...(mover ? [mover] : []),
        compartidaConmigo
          ? { texto: 'Quitarme', icono: DoorOpen, hacer: salir }
          : { texto: 'Borrar', icono: Trash2, dialogo: true, peligro: true, hacer: () => setPorBorrar(p) },
      ]
    },
    [router, usuario, hacer, onMover],
  )

  return (
    <>
      <ul className="filas">
        {presentaciones.map(p => (
          <Fila
            key={p.id}
            p={p}
            sesiones={sesiones && (sesiones[p.id] ?? 0)}
            carpeta={carpetaDe?.(p.id)}
            tarea={tarea?.id === p.id ? tarea.que : null}
            accionesDe={accionesDe}
            arrastrable={Boolean(onMover)}
          />
        ))}
      </ul>
      <Confirmar
        abierto={porBorrar !== null}
        titulo={`¿Borrar «${porBorrar?.titulo}»?`}
        texto="Se borrará para siempre. El historial de sesiones pasadas se conserva."
        confirmar="Borrar"
        peligro
        onConfirmar={borrar}
        onCancelar={() => setPorBorrar(null)}
      />
      <RetarAlguien presentacion={paraRetar} onCerrar={() => setParaRetar(null)} />
      <GuardarPlantilla
        presentacion={porGuardar}
        onCerrar={() => {
          setPorGuardar(null)
          onCambio() // una plantilla propia también ocupa sitio en el plan
        }}
      />
    </>
  )
})

interface PropsFila {
  p: ResumenPresentacion
  /** Cuántas, si se sabe. */
  sesiones?: number
  carpeta?: Carpeta
  /** Lo que se está haciendo con ella. */
  tarea: Tarea | null
  accionesDe: (p: ResumenPresentacion, duplicando: boolean) => Accion[]
  arrastrable: boolean
}
/**
 * Thanks to memo, a task that starts in one row repaints that row and not its neighbours, whose
 * props are still the same. The links inside are not draggable, so that pulling on them drags the
 * whole row instead of a web address.
 */
const Fila = memo(function Fila({ p, sesiones, carpeta, tarea, accionesDe, arrastrable }: PropsFila) {
  return (
    <li
      aria-busy={tarea !== null || undefined}
      draggable={arrastrable}
      onDragStart={e => {
        // Only the id travels, under its own type, so that a drop target can tell a presentation
        // from any other thing dragged over it.
        e.dataTransfer.setData(TIPO_ARRASTRE, p.id)
        e.dataTransfer.effectAllowed = 'move'
      }}
    >
      <IconoPresentacion tipo={tipoPortada(p)} logo={logoPresentacion(p)} />
      <div>
        <p className="fila-titulo" title={`${p.titulo} · ${fechaCorta(p.actualizadaEn)}`}>
          <Enlace href={RUTAS_APP.editar(p.id)} draggable={false}>
            {p.titulo}
          </Enlace>
        </p>
        <Datos p={p} carpeta={carpeta} />
      </div>
      <small>{fechaRelativa(p.actualizadaEn)}</small>
      <small>{sesiones !== undefined && textoSesiones(sesiones)}</small>
      <Enlace
        href={RUTAS_APP.presentar(p.id)}
        aria-label={`Presentar ${p.titulo}`}
        draggable={false}
        className="fila-accion"
      >
        <Play fill="currentColor" aria-hidden="true" />
        <span>Presentar</span>
      </Enlace>
      <MenuAcciones titulo={p.titulo} acciones={accionesDe(p, tarea === 'duplicar')} />
    </li>
  )
})

/**
 * Zero and unknown are different: with counts of { a: 3 }, row a gets 3 and row b gets 0, «Sin
 * sesiones». Until the counts arrive the row gets undefined and does not call this.
 */
const textoSesiones = (n: number) => (n ? contar(n, 'sesión', 'sesiones') : 'Sin sesiones')

/**
 * The second line of the row. The folder chip appears only if the list was given carpetaDe and it
 * finds a folder, and the date repeats the one in the row's own column, with a class of its own
 * for styling.
 */
function Datos({ p, carpeta }: { p: ResumenPresentacion; carpeta?: Carpeta }) {
  return (
    <p className="fila-detalle">
      <span>
        {p.tipo === 'reto' ? 'Reto' : 'Charla'} · {contar(p.numDiapositivas, 'diapositiva')}
      </span>
      {p.demo && (
        <span className="fila-otro">
          <span> · </span>
          Demo
        </span>
      )}
      {ambienteDe(p) === 'pro' && <InsigniaAmbiente ambiente="pro" />}
      {p.compartidaConmigo && (
        <span className="fila-chip">
          Compartida · {p.compartidaConmigo === 'editar' ? 'puedes editar' : 'solo ver'}
        </span>
      )}
      {carpeta && (
        <span className="fila-chip">
          <IconoCarpeta color={carpeta.color} pequena />
          <span className="sr-only">En la carpeta </span>
          <span className="truncate">{carpeta.nombre}</span>
        </span>
      )}
      <span className="fila-otro fila-fecha">
        <span> · </span>
        {fechaRelativa(p.actualizadaEn)}
      </span>
    </p>
  )
}
