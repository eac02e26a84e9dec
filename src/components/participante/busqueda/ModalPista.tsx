/*
 * Shows in a dialog what became of a clue that was just claimed. The modal prop drives everything:
 * null keeps it closed, 'enviando' shows a waiting line with no button, 'aviso' shows a message,
 * and 'hecho' shows the find or the trap with its points. TituloModal picks the heading for the
 * phase and Hallazgo adds the details of a finished claim.
 */
import { MapPin, TriangleAlert } from 'lucide-react'
import { useEffect, useRef } from 'react'
import { Boton } from '@/components/ui/Boton'
import { IconoVivo } from '@/components/ui/IconoTipo'
import { IconoEnLinea } from '@/components/ui/iconos-juego'
import { useModal } from '@/components/ui/modal'
import { Cifra } from '../piezas/Cifra'
import { useTextosBusqueda } from '../textosBusqueda'
import { useTextosMovil } from '../useTextosMovil'

const VIBRACION_MS = 120

export type EstadoModal =
  | { fase: 'enviando' }
  | { fase: 'aviso'; texto: string }
  | { fase: 'hecho'; nombre: string; puntos: number; trampa: boolean; texto: string | null }

interface Props {
  modal: EstadoModal | null
  cerrar: () => void
}

/** Qué ha sido de la pista que se acaba de escanear o de escribir. */
export function ModalPista({ modal, cerrar }: Props) {
  const t = useTextosBusqueda().busqueda
  const fase = modal?.fase
  const titulo = useRef<HTMLHeadingElement>(null)
  // Mientras se cobra no hay nada que cerrar.
  const dialogo = useModal(modal !== null, fase === 'enviando' ? () => {} : cerrar)
  // Depends on the phase and not on the modal object, so a re-render within one phase neither
  // steals the focus again nor repeats the vibration. The heading takes focus through its tabIndex
  // of -1, and the optional call covers browsers without navigator.vibrate.
  useEffect(() => {
    titulo.current?.focus()
    if (fase === 'hecho') navigator.vibrate?.(VIBRACION_MS)
  }, [fase])
  return (
    <dialog {...dialogo} aria-labelledby="modal-pista" aria-live="polite" className="modal-pista burbuja">
      {modal?.fase === 'hecho' &&
        (modal.trampa ? (
          <TriangleAlert className="mx-auto size-20 text-error" strokeWidth={1.75} aria-hidden="true" />
        ) : (
          <IconoVivo tipo="busqueda" className="mx-auto size-24" />
        ))}
      <h2 ref={titulo} id="modal-pista" tabIndex={-1} className="titular text-2xl outline-none">
        {modal && <TituloModal {...modal} />}
      </h2>
      {modal?.fase === 'hecho' && <Hallazgo {...modal} />}
      {fase !== 'enviando' && (
        <Boton type="button" tamano="lg" className="w-full" onClick={cerrar}>
          {fase === 'hecho' ? t.seguir : t.vale}
        </Boton>
      )}
    </dialog>
  )
}

/**
 * Rendered only while modal is not null. Anything that is neither 'aviso' nor 'hecho' falls
 * through to the waiting line.
 */
function TituloModal(modal: EstadoModal) {
  const t = useTextosBusqueda().busqueda
  if (modal.fase === 'aviso') return modal.texto
  if (modal.fase === 'hecho') return modal.trampa ? t.trampaTitulo : t.encontradaTitulo
  return (
    <span role="status">
      <IconoEnLinea icono={MapPin} />
      {t.cobrando}
    </span>
  )
}

/**
 * The intersection leaves just the 'hecho' member of the union, so the four fields are known to
 * exist. The plus sign is added to positive points alone: 50 is shown with a plus in front, while
 * 0 and negative amounts appear just as n formats them.
 */
function Hallazgo({ nombre, puntos, trampa, texto }: EstadoModal & { fase: 'hecho' }) {
  const t = useTextosBusqueda().busqueda
  const { n } = useTextosMovil()
  return (
    <>
      {nombre && <p className="text-lg font-semibold wrap-anywhere">{nombre}</p>}
      <p className={trampa ? 'text-error' : 'text-menta'}>
        <Cifra texto={`${puntos > 0 ? '+' : ''}${n(puntos)}`} maximo={5} parte={0.8} />
      </p>
      {texto && (
        <div>
          <p className="text-sm text-tinta-suave">{t.textoDesbloqueado}</p>
          <p className="text-pretty text-lg font-semibold wrap-anywhere">{texto}</p>
        </div>
      )}
    </>
  )
}
