import type { Metadata } from 'next'

export const metadata: Metadata = { title: 'Mis presentaciones · Velmot' }
export { MisPresentaciones as default } from '@/components/presentador/biblioteca/MisPresentaciones'
