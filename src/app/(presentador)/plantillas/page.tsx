import type { Metadata } from 'next'

export const metadata: Metadata = { title: 'Plantillas · Velmot' }
export { Plantillas as default } from '@/components/presentador/plantillas/Plantillas'
