import type { Metadata } from 'next'

export const metadata: Metadata = { title: 'Inicio · Velmot' }
export { Inicio as default } from '@/components/presentador/inicio/Inicio'
