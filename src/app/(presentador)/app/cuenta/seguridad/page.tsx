import type { Metadata } from 'next'

export const metadata: Metadata = { title: 'Seguridad · Velmot' }
export { Seguridad as default } from '@/components/presentador/cuenta/Seguridad'
