import type { Metadata } from 'next'
import { PaginaInformeSesion } from '@/components/presentador/informe/PaginaInformeSesion'

export const metadata: Metadata = { title: 'Informe de la sesión · Velmot' }

export default async function Informe({ params }: { params: Promise<{ sesionId: string }> }) {
  return <PaginaInformeSesion sesionId={decodeURIComponent((await params).sesionId)} />
}
