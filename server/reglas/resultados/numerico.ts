/*
 * Collects slider values and averages them, rounding to the largest number of decimals found in
 * the answers: 1 and 2.5 average 1.75 and give 1.8.
 */
import type { DiapositivaDe } from '#shared/diapositivas'
import { decimalesDe } from '#shared/respuestas'
import type { Acumulador } from './acumulador'
import { redondearA } from './cifras'

export function reunirNumeros({ correcto, tolerancia }: DiapositivaDe<'deslizador'>): Acumulador {
  const valores: number[] = []
  let [suma, decimales] = [0, 0]
  return {
    sumar({ respuesta: r }) {
      if (r.tipo !== 'deslizador') return
      valores.push(r.valor)
      suma += r.valor
      decimales = Math.max(decimales, decimalesDe(r.valor))
    },
    // Without answers the mean is null, since 0 could be a real mean. For the same reason
    // `correcto` is compared with null, so a right answer of 0 is still revealed.
    leer: revelar => ({
      tipo: 'numerico',
      valores: [...valores],
      media: valores.length ? redondearA(suma / valores.length, decimales) : null,
      ...(revelar && correcto !== null && { correcto, tolerancia }),
    }),
  }
}
