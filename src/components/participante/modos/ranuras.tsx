/**
 * Lo que cada modo de juego añade a las pantallas del móvil, que no saben de modos: solo preguntan aquí.
 * Las vistas de los modos no importan este módulo, sino `juego`.
 */
import type { ComponentType, ReactNode } from 'react'
import type { IdModo } from '#shared/modos'
import type { VistaParticipante } from '#shared/vistas'
import type { PropsModo } from './juego'

type SoloVista = ComponentType<{ vista: VistaParticipante }>
export interface RanurasModo {
  /** En lugar de la gran cuenta atrás. */
  Preparacion?: ComponentType<PropsModo>
  /** Junto al título de la pregunta. */
  Pregunta?: SoloVista
  /** En lugar de toda la zona de respuesta: decide cuándo enseñar el formulario o el aviso de enviada. */
  Responder?: ComponentType<PropsModo & { formulario: ReactNode; enviada: ReactNode }>
  /** Bajo el resultado propio. */
  Resultados?: ComponentType<PropsModo>
  Marcador?: SoloVista
  Final?: SoloVista
  /** El borde de la cabecera. */
  claseCabecera?: (vista: VistaParticipante) => string | undefined
}

export const RANURAS_MODO: Partial<Record<IdModo, RanurasModo>> = {}

export function ranurasDe(vista: VistaParticipante): RanurasModo {
  const modo = vista.juego?.modo
  return (modo && Object.hasOwn(RANURAS_MODO, modo) && RANURAS_MODO[modo]) || {}
}

export function RanuraModo({
  vista,
  nombre,
}: {
  vista: VistaParticipante
  nombre: 'Pregunta' | 'Marcador' | 'Final'
}) {
  const Vista = ranurasDe(vista)[nombre]
  return Vista ? <Vista vista={vista} /> : null
}
