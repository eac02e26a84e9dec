import type { Metadata } from 'next'

export const metadata: Metadata = { title: 'Ligas · Velmot' }
export { Ligas as default } from '@/components/presentador/ligas/Ligas'
