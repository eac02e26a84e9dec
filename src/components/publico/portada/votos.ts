/** Los votos de la tarjeta de la portada: crecen, se quedan un momento y empiezan otros. */

export const TIC_MS = 160
const CRECE = 20
const ULTIMO = 32

const TANDAS = [
  [14, 9, 6, 11],
  [8, 13, 10, 7],
  [12, 7, 9, 14],
]

export interface Momento {
  tanda: number
  tic: number
}
export const AL_EMPEZAR: Momento = { tanda: 0, tic: 0 }
/** Lo que ve quien pidió menos movimiento. */
export const COMPLETA: Momento = { tanda: 0, tic: CRECE }

export const siguiente = ({ tanda, tic }: Momento): Momento =>
  tic < ULTIMO ? { tanda, tic: tic + 1 } : { tanda: (tanda + 1) % TANDAS.length, tic: 0 }

/** Los de cada opción y los que tendrá la más votada. */
export function votosEn({ tanda, tic }: Momento) {
  const finales = TANDAS[tanda] as number[]
  const parte = Math.min(1, tic / CRECE)
  return { votos: finales.map(n => Math.round(n * parte)), mayor: Math.max(...finales) }
}
