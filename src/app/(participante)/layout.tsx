import type { Viewport } from 'next'
import type { ReactNode } from 'react'
import { AplicarPreferencias } from '@/components/participante/usarPreferencias'
import { Marco } from '../marco'
import '@/components/participante/movil.css'

export { metadata } from '../marco'
export const viewport: Viewport = {
  width: 'device-width',
  initialScale: 1,
  viewportFit: 'cover',
  // Con el teclado abierto, el botón de enviar queda encima de él.
  interactiveWidget: 'resizes-content',
  themeColor: '#fbfaf5',
}

/** El marco de los móviles: no lee nada de la petición, y así su página sale ya hecha. */
export default function MarcoParticipante({ children }: { children: ReactNode }) {
  return (
    <Marco>
      <AplicarPreferencias />
      <div className="flex min-h-dvh grow flex-col wrap-break-word font-medium pt-[env(safe-area-inset-top)]">
        {children}
      </div>
    </Marco>
  )
}
