import type { Metadata } from 'next'
import { PaginaEnsayo } from '@/components/presentador/ensayo/PaginaEnsayo'

export const metadata: Metadata = { title: 'Ensayo · Velmot' }

export default async function Ensayo({ params }: { params: Promise<{ id: string }> }) {
  return <PaginaEnsayo id={decodeURIComponent((await params).id)} />
}
