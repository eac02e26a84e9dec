/** Qué insignias gana cada cual. */
import type { IdInsignia } from '#shared/modos'

interface DatosRonda {
  correcta: boolean
  tiempoMs: number | null
  /** La racha tras esta pregunta. */
  racha: number
  /** Puestos ganados. */
  cambio: number
}

/** Las de una pregunta recién puntuada; `datos`, en orden de llegada. */
export function insigniasDeRonda(datos: ReadonlyMap<string, DatosRonda>): [string, IdInsignia][] {
  const pares: [string, IdInsignia][] = []
  let rayo: string | null = null
  let mejorTiempo = Number.POSITIVE_INFINITY
  for (const [id, { correcta, tiempoMs, racha, cambio }] of datos) {
    if (racha >= 3) pares.push([id, 'racha_3'])
    if (racha >= 5) pares.push([id, 'racha_5'])
    if (cambio >= 3) pares.push([id, 'remontada'])
    if (correcta && tiempoMs !== null && tiempoMs < mejorTiempo) {
      rayo = id
      mejorTiempo = tiempoMs
    }
  }
  if (rayo !== null) pares.push([rayo, 'rayo'])
  return pares
}

export const tienePleno = (aciertos: readonly boolean[]): boolean =>
  aciertos.length > 0 && aciertos.every(Boolean)

/** False si ya la tenía. */
export function anadirInsignia(lista: IdInsignia[], insignia: IdInsignia): boolean {
  if (lista.includes(insignia)) return false
  lista.push(insignia)
  return true
}
