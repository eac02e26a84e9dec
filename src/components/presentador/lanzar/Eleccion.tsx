import type { ReactNode } from 'react'

interface Props {
  /** El nombre que comparten las que se excluyen. */
  grupo: string
  elegida: boolean
  onElegir: () => void
  className?: string
  children: ReactNode
}

/** Una opción entre varias, grande y fácil de pulsar. */
export const Eleccion = ({ grupo, elegida, onElegir, className = '', children }: Props) => (
  <label className={`eleccion ${className}`}>
    <input type="radio" name={grupo} checked={elegida} onChange={onElegir} />
    {children}
  </label>
)
