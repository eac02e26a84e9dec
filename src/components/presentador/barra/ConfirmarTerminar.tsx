import { Confirmar } from '@/components/ui/Confirmar'
import type { Enviar } from '../sala/EnlaceSala'

interface Props {
  enviar: Enviar
  abierto: boolean
  onCerrar: () => void
}

export const ConfirmarTerminar = ({ enviar, abierto, onCerrar }: Props) => (
  <Confirmar
    abierto={abierto}
    titulo="¿Terminar la sesión?"
    texto="Nadie podrá responder más. Lo respondido queda guardado."
    confirmar="Terminar"
    peligro
    onCancelar={onCerrar}
    onConfirmar={() => {
      onCerrar()
      enviar('presentador:terminar')
    }}
  />
)
