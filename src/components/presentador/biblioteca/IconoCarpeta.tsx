/*
 * Draws a folder, open or closed, on its colour, or on lavender when it has none. It is hidden
 * from screen readers, so the folder's name must be written beside it.
 */
import { Folder, FolderOpen } from 'lucide-react'
import type { ColorCarpeta } from '#shared/carpetas'
import { CLASES_FONDO } from '@/components/ui/paleta'

interface Props {
  color: ColorCarpeta | null
  abierta?: boolean
  pequena?: boolean
}
export function IconoCarpeta({ color, abierta, pequena }: Props) {
  const Icono = abierta ? FolderOpen : Folder
  return (
    <span
      className={`grid shrink-0 place-items-center border-tinta text-tinta ${color ? CLASES_FONDO[color] : 'bg-lavanda'} ${pequena ? 'size-6 rounded-md border' : 'size-12 rounded-xl border-2'}`}
      aria-hidden="true"
    >
      <Icono className={pequena ? 'size-3.5' : 'size-6'} strokeWidth={2} />
    </span>
  )
}
