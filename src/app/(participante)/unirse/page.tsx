import { EntradaCodigo } from '@/components/participante/entrada/EntradaCodigo'

export default function PaginaUnirse() {
  return <EntradaCodigo />
}
