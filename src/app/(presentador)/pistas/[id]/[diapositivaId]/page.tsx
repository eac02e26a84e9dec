import type { Metadata } from 'next'
import { PaginaPistas } from '@/components/presentador/pistas/PaginaPistas'

export const metadata: Metadata = { title: 'Tarjetas de las pistas · Velmot' }

export default async function Pistas({ params }: { params: Promise<{ id: string; diapositivaId: string }> }) {
  const { id, diapositivaId } = await params
  return <PaginaPistas id={decodeURIComponent(id)} diapositivaId={decodeURIComponent(diapositivaId)} />
}
