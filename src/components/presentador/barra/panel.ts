import type { VistaPresentador } from '#shared/vistas'
import type { Enviar } from '../sala/EnlaceSala'

/** Lo que hay que preguntar antes de hacerlo. */
export type PreguntaPendiente = 'empezar' | 'terminar' | 'anterior' | 'borrar'
export type PanelBarra = 'gente' | 'moderacion' | 'palabras' | 'mando' | PreguntaPendiente

/** Lo que recibe cualquier panel de la barra. */
export interface PropsPanel {
  vista: VistaPresentador
  enviar: Enviar
  abierto: boolean
  onCerrar: () => void
}
