/** Azar que se repite: con la misma semilla, siempre los mismos números. */

export type Azar = () => number

/** Reparte una semilla de hasta 2⁵³ en un generador de 32 bits (mulberry32). */
export function azarConSemilla(semilla: number): Azar {
  let estado = (semilla ^ Math.imul(Math.floor(semilla / 2 ** 32), 0x9e3779b1)) >>> 0
  return () => {
    estado = (estado + 0x6d2b79f5) >>> 0
    let t = Math.imul(estado ^ (estado >>> 15), estado | 1)
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61)
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32
  }
}

export const elegir = <T>(azar: Azar, lista: readonly T[]) => lista[Math.floor(azar() * lista.length)] as T

/** Media 0 y desviación cercana a 1. */
export const ruidoNormal = (azar: Azar) => (azar() + azar() + azar() + azar() - 2) * 1.73

export const pesosAzar = (azar: Azar, cuantos: number) =>
  Array.from({ length: cuantos }, () => 0.3 + 1.7 * azar())

/** El índice de un peso: cuanto mayor, más a menudo. */
export function elegirPonderado(azar: Azar, pesos: number[]) {
  let r = azar() * pesos.reduce((a, b) => a + b, 0)
  const i = pesos.findIndex(peso => {
    r -= peso
    return r <= 0
  })
  return i < 0 ? pesos.length - 1 : i
}

export const limitar = (x: number, min: number, max: number) => Math.min(max, Math.max(min, x))
export const redondear = (x: number, decimales: number) => Math.round(x * 10 ** decimales) / 10 ** decimales
