import type { VistaPresentador } from '#shared/vistas'
import { colaDeVista } from '@/components/comun/moderacion'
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

/** Algo espera, o puede esperar, el visto bueno de quien presenta; si no, lo que hay son preguntas. */
export const seModera = (vista: VistaPresentador): boolean =>
  vista.presentacion.ajustes.modoSeguro === true || colaDeVista(vista).length > 0

/** El botón de lo que la gente manda a quien presenta, con cuánto queda por atender. */
export const porAtender = (vista: VistaPresentador) =>
  seModera(vista)
    ? { etiqueta: 'Moderar', cuantos: colaDeVista(vista).length }
    : { etiqueta: 'Preguntas', cuantos: vista.preguntas.filter(p => p.estado === 'visible').length }
