import type { Metadata } from 'next'

export const metadata: Metadata = { title: 'Pagos a vendedores · Velmot' }
export { GestionPagos as default } from '@/components/presentador/referidos/GestionPagos'
