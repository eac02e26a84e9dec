import type { DiapositivaDe } from '#shared/diapositivas'
import type { Acumulador } from './acumulador'
import { media } from './cifras'

export function reunirNumeros({ correcto, tolerancia }: DiapositivaDe<'deslizador'>): Acumulador {
  const valores: number[] = []
  let suma = 0
  return {
    sumar({ respuesta: r }) {
      if (r.tipo !== 'deslizador') return
      valores.push(r.valor)
      suma += r.valor
    },
    leer: revelar => ({
      tipo: 'numerico',
      valores: [...valores],
      media: valores.length ? media(suma, valores.length) : null,
      ...(revelar && correcto !== null && { correcto, tolerancia }),
    }),
  }
}
