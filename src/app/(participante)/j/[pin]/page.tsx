import { Juego } from '@/components/participante/Juego'

/** Cada sala se dibuja una vez, en su primera visita, y luego sale ya hecha. */
export const generateStaticParams = () => []

export default async function PaginaJuego({ params }: { params: Promise<{ pin: string }> }) {
  return <Juego pin={(await params).pin} />
}
