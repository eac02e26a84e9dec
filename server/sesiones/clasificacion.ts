/** Los puestos de la sala, de personas y de equipos, en el orden que pide el modo de juego. */
import type { EntradaMarcador, FilaMarcadorEquipos } from '#shared/puntuacion'
import { calcularMarcador, calcularMarcadorEquipos, reordenar } from '../reglas/marcador'
import type { Sesion } from './sesion'

export function marcador(s: Sesion): EntradaMarcador[] {
  const filas = calcularMarcador([...s.participantes.values()], s.posicionesAnteriores)
  const enPodio = s.fase === 'podio' || s.fase === 'cerrada'
  const { compararPodio } = s.modulo
  return enPodio && compararPodio ? reordenar(filas, (a, b) => compararPodio(a, b)) : filas
}

/** Tras cerrar vuelven al orden de los puntos. */
export function marcadorEquipos(s: Sesion): FilaMarcadorEquipos[] {
  const filas = calcularMarcadorEquipos(s.equipos, [...s.participantes.values()])
  const { compararPodioEquipos } = s.modulo
  return s.fase === 'podio' && compararPodioEquipos
    ? reordenar(filas, (a, b) => compararPodioEquipos(a, b))
    : filas
}
