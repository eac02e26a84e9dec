import type { Metadata } from 'next'

export const metadata: Metadata = { title: 'Historial · Velmot' }
export { Historial as default } from '@/components/presentador/historial/Historial'
