import { PaginaPresentar } from '@/components/presentador/PaginaPresentar'

export default async function Presentar({ params }: { params: Promise<{ id: string }> }) {
  return <PaginaPresentar id={decodeURIComponent((await params).id)} />
}
