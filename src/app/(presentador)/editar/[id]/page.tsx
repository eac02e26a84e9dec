import type { Metadata } from 'next'
import { PaginaEditor } from '@/components/presentador/editor/PaginaEditor'

export const metadata: Metadata = { title: 'Editor · Velmot' }

export default async function Editar({ params }: { params: Promise<{ id: string }> }) {
  return <PaginaEditor id={decodeURIComponent((await params).id)} />
}
