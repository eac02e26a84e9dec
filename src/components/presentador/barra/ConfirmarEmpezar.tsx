/*
 * Asks before starting an empty session; cancelling only closes the dialog, confirming closes it
 * and then sends the start order.
 */
import { Confirmar } from '@/components/ui/Confirmar'
import type { PropsPanel } from './panel'

export const ConfirmarEmpezar = ({ enviar, abierto, onCerrar }: Omit<PropsPanel, 'vista'>) => (
  <Confirmar
    abierto={abierto}
    titulo="¿Empezar sin nadie?"
    texto="Todavía no ha entrado ninguna persona."
    confirmar="Empezar"
    onCancelar={onCerrar}
    onConfirmar={() => {
      onCerrar()
      enviar('presentador:empezar')
    }}
  />
)
