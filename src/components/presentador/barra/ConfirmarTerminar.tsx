/*
 * Asks before ending the session, styled as a dangerous action; confirming closes the dialog first
 * and then sends the end order, without extra data.
 */
import { Confirmar } from '@/components/ui/Confirmar'
import type { PropsPanel } from './panel'

export const ConfirmarTerminar = ({ enviar, abierto, onCerrar }: Omit<PropsPanel, 'vista'>) => (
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
