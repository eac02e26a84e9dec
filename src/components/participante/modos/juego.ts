import { type EstadoDe, type EstadoModo, estaDecidido } from '#shared/juego'
import type { VistaParticipante } from '#shared/vistas'
import type { AccionesParticipante } from '../conexion/partida'
import type { ConAnimo } from '../textos/es'

/** Lo que recibe una vista de modo que puede actuar. */
export interface PropsModo {
  vista: VistaParticipante
  acciones: AccionesParticipante
  recibidoEn: number
}

/** El estado de la partida, si se juega a ese modo. */
export const juegoDe = <M extends EstadoModo['modo']>(vista: VistaParticipante, modo: M) =>
  vista.juego?.modo === modo ? (vista.juego as EstadoDe<M>) : null

/** Después de esta no queda nada por responder. */
export const esLaUltima = ({ indice, total, juego, fase }: VistaParticipante): boolean =>
  indice >= total - 1 || fase === 'podio' || estaDecidido(juego)

export const animar = (vista: VistaParticipante, [hecho, animo]: ConAnimo): string =>
  esLaUltima(vista) ? hecho : hecho + animo
