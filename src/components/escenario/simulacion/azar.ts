/** Los sorteos con que se inventa un público. */
import { crearAzar } from '#shared/azar'
import { suma } from '@/components/resultados/cifras'

export type Azar = () => number

/** De una semilla de hasta 2⁵³. */
export const azarConSemilla = (semilla: number): Azar =>
  crearAzar(semilla ^ Math.imul(Math.floor(semilla / 2 ** 32), 0x9e3779b1))

export const elegir = <T>(azar: Azar, lista: readonly T[]) => lista[Math.floor(azar() * lista.length)] as T

/** Media 0 y desviación cercana a 1. */
export const ruidoNormal = (azar: Azar) => (azar() + azar() + azar() + azar() - 2) * 1.73

export const pesosAzar = (azar: Azar, cuantos: number) =>
  Array.from({ length: cuantos }, () => 0.3 + 1.7 * azar())

/** El índice de un peso: cuanto mayor, más a menudo. */
export function elegirPonderado(azar: Azar, pesos: number[]) {
  let r = azar() * suma(pesos)
  const i = pesos.findIndex(peso => {
    r -= peso
    return r <= 0
  })
  return i < 0 ? pesos.length - 1 : i
}

/**
 * `n` entre varios según sus pesos, sin que ninguno se aparte de lo que le toca; en qué índice cae cada uno. Cada uno
 * va al que más atrás se ha quedado: con uno más, los anteriores siguen donde estaban.
 */
export function repartir(n: number, pesos: number[]): number[] {
  const total = suma(pesos)
  const tienen = pesos.map(() => 0)
  return Array.from({ length: n }, (_, k) => {
    const faltan = pesos.map((peso, i) => ((k + 1) * peso) / total - (tienen[i] ?? 0))
    const i = faltan.indexOf(Math.max(...faltan))
    tienen[i] = (tienen[i] ?? 0) + 1
    return i
  })
}
