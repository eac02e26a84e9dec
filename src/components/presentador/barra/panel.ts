import type { VistaPresentador } from '#shared/vistas'
import type { Enviar } from '../sala/EnlaceSala'

/** Lo que no se hace sin preguntar antes. */
export type PorConfirmar = 'empezar' | 'terminar' | 'anterior' | 'borrar'
export type PanelBarra = 'gente' | 'moderacion' | 'palabras' | 'mando' | PorConfirmar

/** Lo que recibe cualquier panel de la barra. */
export interface PropsPanel {
  vista: VistaPresentador
  enviar: Enviar
  abierto: boolean
  onCerrar: () => void
}
