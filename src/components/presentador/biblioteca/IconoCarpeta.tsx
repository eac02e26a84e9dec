import { ChevronRight, Folder, FolderOpen } from 'lucide-react'
import type { Carpeta, ColorCarpeta } from '#shared/carpetas'
import { CLASES_FONDO } from '@/components/ui/paleta'
import { Enlace } from '../Enlace'
import { rutaCarpeta } from './carpetas'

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

export const MigasCarpeta = ({ carpeta }: { carpeta: Carpeta }) => (
  <nav aria-label="Estás en" className="mb-1">
    <ol className="flex flex-wrap items-center gap-1.5 font-medium text-sm">
      <li>
        <Enlace
          href={rutaCarpeta()}
          className="inline-flex min-h-11 items-center text-primario hover:underline"
        >
          Mis presentaciones
        </Enlace>
      </li>
      <li aria-hidden="true">
        <ChevronRight className="size-4 text-tinta-suave" />
      </li>
      <li aria-current="page" className="flex min-w-0 items-center gap-1.5 wrap-anywhere">
        <IconoCarpeta color={carpeta.color} abierta pequena />
        {carpeta.nombre}
      </li>
    </ol>
  </nav>
)
