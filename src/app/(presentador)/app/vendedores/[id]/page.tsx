import type { Metadata } from 'next'
import { PanelDeVendedor } from '@/components/presentador/referidos/PanelVendedor'

export const metadata: Metadata = { title: 'Panel de vendedor · Velmot' }

export default async function Panel({ params }: { params: Promise<{ id: string }> }) {
  return <PanelDeVendedor id={decodeURIComponent((await params).id)} />
}
