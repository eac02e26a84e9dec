import { Dialogo } from '@/components/ui/Dialogo'
import { OpcionesNueva } from './OpcionesNueva'

interface Props {
  abierto: boolean
  onCerrar: () => void
}
export const DialogoNueva = ({ abierto, onCerrar }: Props) => (
  <Dialogo abierto={abierto} titulo="Nueva presentación" onCerrar={onCerrar} ancho="40rem">
    <OpcionesNueva onCerrar={onCerrar} />
  </Dialogo>
)
