import type { Metadata } from 'next'

export const metadata: Metadata = { title: 'Vendedores · Velmot' }
export { GestionVendedores as default } from '@/components/presentador/referidos/GestionVendedores'
