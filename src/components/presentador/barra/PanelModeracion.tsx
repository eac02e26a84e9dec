/*
 * Lets the presenter approve or discard what is waiting and set the state of the audience's
 * questions. The view is split in two: colaDeVista gives the queue, and the questions no longer
 * pending form the list below; decisions on both go out through useDecision. On a screen the room
 * may see, Moderacion starts covered, leaving out the queue and the hidden questions until the
 * presenter asks for them.
 */
import { Check, Eye, EyeOff, type LucideIcon, MessageCircleReply, Star, X } from 'lucide-react'
import { useState } from 'react'
import type { EstadoPregunta, PreguntaPublico } from '#shared/sesion'
import { colaDeVista, type ElementoModeracion } from '@/components/comun/moderacion'
import { contar } from '@/components/resultados/cifras'
import { Boton } from '@/components/ui/Boton'
import { Dialogo } from '@/components/ui/Dialogo'
import { useDecision } from '../sala/useDecision'
import { BotonBarra } from './BotonBarra'
import type { PropsPanel } from './panel'

type Props = Pick<PropsPanel, 'vista' | 'enviar'>

interface PropsModeracion extends PropsPanel {
  /** La sala puede estar viendo esta pantalla. */
  aLaVista?: boolean
}

/** Lo que espera el visto bueno de quien presenta y las preguntas de la sala. */
export const PanelModeracion = ({ vista, enviar, abierto, onCerrar, aLaVista }: PropsModeracion) => (
  <Dialogo abierto={abierto} titulo="Moderación" onCerrar={onCerrar} oscuro ancho="36rem">
    <Moderacion vista={vista} enviar={enviar} aLaVista={aLaVista} />
  </Dialogo>
)

/** Lo que la sala no debe ver no sale en la pantalla grande sin que quien presenta lo pida dos veces. */
function Moderacion({ vista, enviar, aLaVista = false }: Props & Pick<PropsModeracion, 'aLaVista'>) {
  // The prop only sets the starting value. Once uncovered it stays so until the component mounts
  // again, even if aLaVista changes.
  const [tapado, tapar] = useState(aLaVista)
  const preguntas = vista.preguntas.filter(p => !p.pendiente)
  // Despite the name, this is any non-pending question whose state is not `oculta`, answered and
  // highlighted ones included.
  const aprobadas = preguntas.filter(p => p.estado !== 'oculta')
  // The warning appears only if there is something to cover: a queue, or a hidden question (5 in
  // total and 4 not hidden gives 4 < 5). Otherwise the empty queue is shown while `tapado` stays
  // true, so the next arrival is covered too.
  const hayQueTapar = colaDeVista(vista).length > 0 || aprobadas.length < preguntas.length
  return (
    <>
      {tapado && hayQueTapar ? (
        <>
          <p className="text-suave">
            Si el público ve esta pantalla, también lee lo que no has aprobado. Mejor modera desde tu móvil,
            con «Mando».
          </p>
          <Boton
            type="button"
            variante="secundario"
            tamano="sm"
            className="mt-3"
            onClick={() => tapar(false)}
          >
            Verlo aquí
          </Boton>
        </>
      ) : (
        <ColaModeracion vista={vista} enviar={enviar} />
      )}
      <ListaPreguntas vista={vista} enviar={enviar} preguntas={tapado ? aprobadas : preguntas} />
    </>
  )
}

function ColaModeracion({ vista, enviar }: Props) {
  const cola = colaDeVista(vista)
  const { validarFoto, moderarTexto } = useDecision(vista, enviar)
  // Photos and texts take different orders. A text also passes `iguales`, the group counted on
  // screen as «veces», so the decision goes out with its repeats.
  const decidir = ({ id, foto, iguales }: ElementoModeracion, aprobar: boolean) =>
    foto ? validarFoto(id, aprobar) : moderarTexto(id, aprobar, iguales)

  if (!cola.length) return <p className="text-suave">No hay nada por aprobar.</p>
  return (
    <ul className="lista-moderacion" aria-label="Por aprobar">
      {cola.map(e => (
        <li key={e.id}>
          {e.imagen && <img src={e.imagen} alt="" />}
          <p>
            {e.texto}
            {e.apodo && <small>{e.apodo}</small>}
            {e.iguales && <small>{e.iguales.length} veces</small>}
          </p>
          <BotonBarra icono={Check} etiqueta={`Aprobar: ${e.texto}`} onClick={() => decidir(e, true)} />
          <BotonBarra icono={X} etiqueta={`Descartar: ${e.texto}`} onClick={() => decidir(e, false)} />
        </li>
      ))}
    </ul>
  )
}

/**
 * The order of the rows is the order of the buttons under each question; the one matching its
 * current state appears pressed.
 */
const ESTADOS: [estado: EstadoPregunta, icono: LucideIcon, etiqueta: string][] = [
  ['destacada', Star, 'Destacar'],
  ['respondida', MessageCircleReply, 'Respondida'],
  ['visible', Eye, 'Mostrar'],
  ['oculta', EyeOff, 'Ocultar'],
]

/** Mientras la sala vota, nada cambia de sitio bajo el dedo: se ordenan de nuevo cuando se decide sobre alguna. */
function useOrdenQuieto(preguntas: PreguntaPublico[]) {
  // The snapshot that fixes the places: it is replaced only by the call to ordenar below, not when
  // votes change.
  const [ordenadas, ordenar] = useState(preguntas)
  const antes = new Map(ordenadas.map((p, sitio) => [p.id, { sitio, estado: p.estado }]))
  // A question missing from the snapshot is compared with itself, so a new one does not cause a
  // reorder. Setting state while rendering makes React repeat this render at once, and it stops
  // there because the new snapshot already has the current states.
  if (preguntas.some(p => (antes.get(p.id)?.estado ?? p.estado) !== p.estado)) ordenar(preguntas)
  // New questions all get the place after the last, and the stable sort keeps their incoming
  // order. With the snapshot A, B and the incoming list B, C, A, the places are 1, 2, 0 and the
  // result is A, B, C. If B's state then changes, the incoming order is adopted.
  const sitio = ({ id }: PreguntaPublico) => antes.get(id)?.sitio ?? ordenadas.length
  return preguntas.toSorted((a, b) => sitio(a) - sitio(b))
}

function ListaPreguntas({ vista, enviar, preguntas }: Props & { preguntas: PreguntaPublico[] }) {
  // Both hooks run before the empty check, because returning earlier would change the number of
  // hooks between renders.
  const enOrden = useOrdenQuieto(preguntas)
  const { moderarPregunta } = useDecision(vista, enviar)
  if (!preguntas.length) return null
  return (
    <>
      <h3 className="mt-6 font-semibold text-xl">Preguntas del público</h3>
      <ul className="lista-moderacion">
        {enOrden.map(p => (
          <li key={p.id} data-estado={p.estado}>
            <p>
              {p.texto}
              <small>
                {contar(p.votos, 'voto')} · {p.apodo ?? 'Anónimo'}
              </small>
            </p>
            {ESTADOS.map(([estado, icono, etiqueta]) => (
              <BotonBarra
                key={estado}
                icono={icono}
                etiqueta={etiqueta}
                puesto={p.estado === estado}
                onClick={() => moderarPregunta(p.id, estado)}
              />
            ))}
          </li>
        ))}
      </ul>
    </>
  )
}
