/** Los puestos de la sala, de personas y de equipos, en el orden que pide el modo de juego. */
import type { EntradaMarcador, FilaMarcadorEquipos } from '#shared/puntuacion'
import { calcularMarcador, calcularMarcadorEquipos, reordenar } from '../reglas/marcador'
import type { Sesion } from './sesion'

/** Ya se sabe quién ha ganado. */
export const haAcabado = (s: Sesion): boolean => s.fase === 'podio' || s.fase === 'cerrada'

export function marcador(s: Sesion): EntradaMarcador[] {
  const filas = calcularMarcador([...s.participantes.values()], s.posicionesAnteriores)
  const { compararPodio } = s.modulo
  // Sin puntos en la sala no gana nadie, y todos quedan iguales.
  return haAcabado(s) && compararPodio && filas[0]?.puntos
    ? reordenar(filas, (a, b) => compararPodio(a, b))
    : filas
}

/** Tras cerrar vuelven al orden de los puntos. */
export function marcadorEquipos(s: Sesion): FilaMarcadorEquipos[] {
  const filas = calcularMarcadorEquipos(s.equipos, [...s.participantes.values()])
  const { compararPodioEquipos } = s.modulo
  return s.fase === 'podio' && compararPodioEquipos
    ? reordenar(filas, (a, b) => compararPodioEquipos(a, b))
    : filas
}
