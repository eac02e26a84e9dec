import type { Metadata } from 'next'
import { PaginaPresentar } from '@/components/presentador/PaginaPresentar'

export const metadata: Metadata = { title: 'Pantalla grande · Velmot' }

export default async function Presentar({ params }: { params: Promise<{ id: string }> }) {
  return <PaginaPresentar id={decodeURIComponent((await params).id)} />
}
