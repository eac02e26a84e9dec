import type { Metadata } from 'next'
import { LigaGrupo } from '@/components/presentador/ligas/LigaGrupo'

export const metadata: Metadata = { title: 'Ligas · Velmot' }

export default async function Liga({ params }: { params: Promise<{ grupo: string }> }) {
  return <LigaGrupo grupo={decodeURIComponent((await params).grupo)} />
}
