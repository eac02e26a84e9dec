/** Quién está en el podio. La pared, los móviles, el mando, la despedida, la voz y los informes siguen esta misma regla. */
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
