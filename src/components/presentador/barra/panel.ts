import type { VistaPresentador } from '#shared/vistas'
import type { Enviar } from '../sala/EnlaceSala'
import type { PorConfirmar } from '../sala/useMandos'

export type PanelBarra = 'gente' | 'moderacion' | 'palabras' | 'mando' | PorConfirmar

/** Lo que recibe cualquier panel de la barra. */
export interface PropsPanel {
  vista: VistaPresentador
  enviar: Enviar
  abierto: boolean
  onCerrar: () => void
}
