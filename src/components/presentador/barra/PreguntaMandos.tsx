import { useId } from 'react'
import { useModal } from '@/components/ui/modal'
import './pregunta-mandos.css'

export interface Pregunta {
  titulo: string
  texto: string
  /** Lo que no tiene vuelta atrás. */
  hacer: string
  /** Lo que deja todo como está. */
  seguir?: string
}

interface Props {
  pregunta: Pregunta | null
  onHacer: () => void
  onSeguir: () => void
}

/**
 * Antes de lo que no tiene vuelta atrás preguntan los propios mandos, en su sitio: la sala sigue leyendo, y en el móvil,
 * donde estaba el botón grande, lo que hay es seguir.
 */
export function PreguntaMandos({ pregunta, onHacer, onSeguir }: Props) {
  const id = useId()
  return (
    <dialog
      {...useModal(pregunta !== null, onSeguir)}
      aria-labelledby={id}
      aria-describedby={`${id}-texto`}
      className="pregunta-mandos tema-noche"
    >
      {pregunta && (
        <>
          <h2 id={id}>{pregunta.titulo}</h2>
          <p id={`${id}-texto`}>{pregunta.texto}</p>
          <button type="button" className="pregunta-seguir" onClick={onSeguir}>
            {pregunta.seguir ?? 'Seguir'}
          </button>
          <button type="button" className="pregunta-hacer" onClick={onHacer}>
            {pregunta.hacer}
          </button>
        </>
      )}
    </dialog>
  )
}
