/*
 * Adds up the points given to each option and divides them by the number of people who answered.
 */
import type { DiapositivaDe } from '#shared/diapositivas'
import type { Acumulador } from './acumulador'
import { media, sumarA } from './cifras'

export function reunirReparto({ opciones }: DiapositivaDe<'reparte100'>): Acumulador {
  const totales = new Map(opciones.map(o => [o.id, 0]))
  let personas = 0
  return {
    sumar({ respuesta: r }) {
      if (r.tipo !== 'reparte100') return
      // Counted once per answer, even if it skips some options: 60 points from one person and none
      // from another make a mean of 30.
      personas++
      for (const [id, puntos] of Object.entries(r.reparto)) sumarA(totales, id, puntos)
    },
    leer: () => ({
      tipo: 'reparto',
      totales: Object.fromEntries(totales),
      medias: Object.fromEntries([...totales].map(([id, total]) => [id, media(total, personas)])),
    }),
  }
}
