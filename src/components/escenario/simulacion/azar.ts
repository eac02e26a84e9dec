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

/** `n` entre varios según sus pesos, sin que ninguno se aparte de lo que le toca; en qué índice cae cada uno. */
export function repartir(n: number, pesos: number[]): number[] {
  const total = suma(pesos)
  const partes = pesos.map((peso, i) => ({ i, justa: (n * peso) / total }))
  const enteras = partes.flatMap(({ i, justa }) => Array<number>(Math.floor(justa)).fill(i))
  const restos = partes.toSorted((a, b) => (b.justa % 1) - (a.justa % 1)).map(({ i }) => i)
  return [...enteras, ...restos.slice(0, n - enteras.length)]
}
