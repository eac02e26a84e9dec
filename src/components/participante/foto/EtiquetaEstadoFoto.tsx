/*
 * Shows the state of a photo as a coloured label with translated text, adding an hourglass while
 * it is pending.
 */
import { Hourglass } from 'lucide-react'
import type { EstadoFoto } from '#shared/respuestas'
import { IconoEnLinea } from '@/components/ui/iconos-juego'
import { useTextosBusqueda } from '../textosBusqueda'

/**
 * The `Record` makes the compiler demand a colour for each state in `EstadoFoto`.
 */
const COLORES: Record<EstadoFoto, string> = {
  aprobada: 'bg-menta text-papel',
  rechazada: 'bg-error text-papel',
  pendiente: 'bg-limon text-tinta',
}

export const EtiquetaEstadoFoto = ({ estado }: { estado: EstadoFoto }) => (
  <p
    className={`-mx-1 mt-1 rounded-full px-1 py-1 text-balance text-center font-semibold text-xs/tight wrap-normal ${COLORES[estado]}`}
  >
    {estado === 'pendiente' && <IconoEnLinea icono={Hourglass} />}
    {useTextosBusqueda().foto.estados[estado]}
  </p>
)
