import type { Metadata } from 'next'
import { PaginaMando } from '@/components/presentador/mando/PaginaMando'

export const metadata: Metadata = { title: 'Mando · Velmot' }

export default async function Mando({ params }: { params: Promise<{ pin: string }> }) {
  return <PaginaMando pin={(await params).pin} />
}
