import { type EstadoDe, type EstadoModo, estaDecidido } from '#shared/juego'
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

/** Después de esta no queda nada por responder. */
export const esLaUltima = ({ indice, total, juego, fase }: VistaParticipante): boolean =>
  indice >= total - 1 || fase === 'podio' || estaDecidido(juego)

/** En los textos que cuentan algo y animan a seguir, la última frase es la que anima: cuando ya no se sigue, sobra. */
export const animar = (vista: VistaParticipante, texto: string): string =>
  esLaUltima(vista) ? texto.replace(/(?<=[.。！!])[^.。！!]+[.。！!]$/, '') : texto
