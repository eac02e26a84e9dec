/** Los puestos de la sala, de personas y de equipos, en el orden que pide el modo de juego. */
import { escalonesDe } from '#shared/podio'
import type { EntradaMarcador, FilaMarcadorEquipos } from '#shared/puntuacion'
import type { BaseDatos } from '../db/base-datos'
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

export function marcadorEquipos(s: Sesion): FilaMarcadorEquipos[] {
  const filas = calcularMarcadorEquipos(s.equipos, [...s.participantes.values()])
  const { compararPodioEquipos } = s.modulo
  return haAcabado(s) && compararPodioEquipos ? reordenar(filas, (a, b) => compararPodioEquipos(a, b)) : filas
}

/** Quién ha ganado, para los informes y para la liga. */
export function guardarPuestos(s: Sesion, db: BaseDatos) {
  if (!s.hayPuntos) return
  const filas = marcador(s)
  db.guardarPuestos(filas)
  if (s.equipos.length) db.guardarMarcadorEquipos(s.id, marcadorEquipos(s))
  const { grupo } = s.opciones
  if (!grupo) return
  const alguienGana = escalonesDe(s.modulo.estadoPublico(), filas).length > 0
  db.guardarLiga(
    s.id,
    grupo,
    filas.map(f => ({
      apodo: f.apodo,
      avatar: f.avatar,
      puntos: f.puntos,
      ganador: alguienGana && f.posicion === 1,
      insignias: s.participantes.get(f.participanteId)?.insignias ?? [],
    })),
  )
}
