import { PaginaEditor } from '@/components/presentador/editor/PaginaEditor'

export default async function Editar({ params }: { params: Promise<{ id: string }> }) {
  return <PaginaEditor id={decodeURIComponent((await params).id)} />
}
