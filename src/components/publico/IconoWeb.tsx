import type { LucideIcon } from 'lucide-react'

interface Props {
  /** El dibujo mismo, no su nombre: así cada página trae solo los suyos. */
  icono: LucideIcon
  className?: string
}
/** Un adorno: lo que significa lo dice el texto de al lado. */
export const IconoWeb = ({ icono: Icono, className = 'size-6' }: Props) => (
  <Icono className={`shrink-0 ${className}`} aria-hidden="true" />
)
