import type { Metadata, Viewport } from 'next'
import type { ReactNode } from 'react'
import { comun } from '@/components/publico/textos/es/comun'
import './estilos.css'

/** Lo común a los dos marcos raíz y a la página que no existe. */
export const metadata: Metadata = {
  title: comun.meta.titulo,
  description: comun.meta.descripcion,
}

export const viewport: Viewport = { width: 'device-width', initialScale: 1, themeColor: '#082A33' }

export const Marco = ({ idioma = 'es-ES', children }: { idioma?: string; children: ReactNode }) => (
  <html lang={idioma} className="h-full antialiased">
    <body className="flex min-h-full flex-col">{children}</body>
  </html>
)
