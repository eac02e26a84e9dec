import { PaginaEnsayo } from '@/components/presentador/ensayo/PaginaEnsayo'

export default async function Ensayo({ params }: { params: Promise<{ id: string }> }) {
  return <PaginaEnsayo id={decodeURIComponent((await params).id)} />
}
