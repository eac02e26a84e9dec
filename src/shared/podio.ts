/** Quién está en el podio. La pared, los móviles, el mando, la despedida, la voz y los informes siguen esta misma regla. */
import { type EstadoModo, ganaUnEquipo } from './juego'
import type { EntradaMarcador } from './puntuacion'

/** Un escalón es un puesto, no una persona: lo comparten todos los empatados. */
export interface Escalon {
  puesto: number
  quienes: EntradaMarcador[]
}

/** Desde aquí, quienes comparten el primer puesto llenan una grada y no hay más escalones. */
export const GRADA = 3

/**
 * De `marcador`, con los puestos ya dados, los escalones del primero al tercero. Sin puntos nadie sube, salvo quien gana
 * una partida que no se decide con ellos; y si no los tiene nadie, no gana nadie.
 */
export function escalones(marcador: readonly EntradaMarcador[]): Escalon[] {
  if (!marcador.some(f => f.puntos > 0)) return []
  return [1, 2, 3].flatMap(puesto => {
    const quienes = marcador.filter(f => f.posicion === puesto && (puesto === 1 || f.puntos > 0))
    return quienes.length ? [{ puesto, quienes }] : []
  })
}

/** Los de la partida: donde gana un equipo, todo él está en el primero; si empatan, no gana nadie. */
export function escalonesDe(juego: EstadoModo, marcador: readonly EntradaMarcador[]): Escalon[] {
  if (!ganaUnEquipo(juego)) return escalones(marcador)
  const quienes = marcador.filter(f => f.equipoId !== null && f.equipoId === juego.ganador)
  return quienes.length ? [{ puesto: 1, quienes }] : []
}

/** Un escalón en los móviles, que no reciben a toda la sala: cuánta gente lo comparte, y los primeros. */
export interface EscalonALaVista extends Escalon {
  personas: number
}
const CARAS_EN_MOVIL = 6

export const escalonesALaVista = (todos: readonly Escalon[]): EscalonALaVista[] =>
  todos.map(({ puesto, quienes }) => ({
    puesto,
    personas: quienes.length,
    quienes: quienes.slice(0, CARAS_EN_MOVIL),
  }))
