import type { EstadoDe, EstadoModo } from '#shared/juego'
import type { VistaParticipante } from '#shared/vistas'
import type { AccionesParticipante } from '../conexion/partida'

/** Lo que recibe una vista de modo que puede actuar. */
export interface PropsModo {
  vista: VistaParticipante
  acciones: AccionesParticipante
  recibidoEn: number
}

/** El estado de la partida, si se juega a ese modo. */
export const juegoDe = <M extends EstadoModo['modo']>(vista: VistaParticipante, modo: M) =>
  vista.juego?.modo === modo ? (vista.juego as EstadoDe<M>) : null
