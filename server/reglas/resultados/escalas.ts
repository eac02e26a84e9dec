/*
 * Counts the ratings of each statement, keeping a sum, a number of answers and a histogram with
 * one bucket per whole step from `min` to `max`.
 */
import type { DiapositivaDe } from '#shared/diapositivas'
import type { Acumulador } from './acumulador'
import { media } from './cifras'

export function reunirEscalas({ afirmaciones, min, max }: DiapositivaDe<'escala'>): Acumulador {
  const cuentas = afirmaciones.map(({ id }) => ({
    id,
    suma: 0,
    veces: 0,
    distribucion: Array.from({ length: max - min + 1 }, () => 0),
  }))
  return {
    sumar({ respuesta: r }) {
      if (r.tipo !== 'escala') return
      for (const c of cuentas) {
        const valor = r.valores[c.id]
        if (valor === undefined) continue
        // With `min` 1 and `max` 5 there are five buckets, and a 4 lands at index 3.
        const sitio = valor - min
        const veces = c.distribucion[sitio]
        // A value with no bucket is left out of the sum and the count too, so mean and histogram
        // describe the same answers.
        if (veces === undefined) continue
        c.distribucion[sitio] = veces + 1
        c.suma += valor
        c.veces++
      }
    },
    leer: () => ({
      tipo: 'escalas',
      medias: Object.fromEntries(cuentas.map(c => [c.id, media(c.suma, c.veces)])),
      distribucion: Object.fromEntries(cuentas.map(c => [c.id, [...c.distribucion]])),
    }),
  }
}
