import type { Metadata } from 'next'

export const metadata: Metadata = { title: 'Códigos promocionales · Velmot' }
export { GestionPromos as default } from '@/components/presentador/referidos/GestionPromos'
