import { useId } from 'react'
import { useModal } from '@/components/ui/modal'
import './confirmar-mandos.css'

export interface Confirmacion {
  titulo: string
  texto: string
  /** Lo que no tiene vuelta atrás. */
  hacer: string
  /** Lo que deja todo como está. */
  seguir?: string
}

interface Props {
  confirmacion: Confirmacion | null
  /** Ya no se contesta. */
  caducada?: boolean
  onHacer: () => void
  onSeguir: () => void
}

/**
 * Antes de lo que no tiene vuelta atrás preguntan los propios mandos, en su sitio: la sala sigue leyendo, y en el móvil,
 * donde estaba el botón grande, lo que hay es seguir.
 */
export function ConfirmarMandos({ confirmacion, caducada, onHacer, onSeguir }: Props) {
  const id = useId()
  return (
    <dialog
      {...useModal(confirmacion !== null, onSeguir)}
      aria-labelledby={id}
      aria-describedby={`${id}-texto`}
      className="confirmar-mandos tema-noche"
      data-caducada={caducada || undefined}
    >
      {confirmacion && (
        <>
          <h2 id={id}>{confirmacion.titulo}</h2>
          <p id={`${id}-texto`}>{confirmacion.texto}</p>
          <button type="button" className="confirmar-seguir" onClick={onSeguir}>
            {confirmacion.seguir ?? 'Seguir'}
          </button>
          <button type="button" className="confirmar-hacer" onClick={onHacer}>
            {confirmacion.hacer}
          </button>
        </>
      )}
    </dialog>
  )
}
