import { PaginaMando } from '@/components/presentador/mando/PaginaMando'

export default async function Mando({ params }: { params: Promise<{ pin: string }> }) {
  return <PaginaMando pin={(await params).pin} />
}
