/*
 * Shows the ways of starting a presentation inside a 40rem dialog, whose opening and closing are
 * left to the parent.
 */
import { Dialogo } from '@/components/ui/Dialogo'
import { useMarco } from '../marco'
import { OpcionesNueva } from './OpcionesNueva'

interface Props {
  abierto: boolean
  onCerrar: () => void
}
export const DialogoNueva = ({ abierto, onCerrar }: Props) => (
  <Dialogo abierto={abierto} titulo="Nueva presentación" onCerrar={onCerrar} ancho="40rem">
    <OpcionesNueva onCerrar={onCerrar} onRapido={useMarco().abrirRapido} />
  </Dialogo>
)
