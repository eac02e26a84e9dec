/*
 * Collects pins and counts those inside the correct zone as they arrive, so that reading only has
 * to work out a percentage.
 */
import type { DiapositivaDe } from '#shared/diapositivas'
import type { Punto } from '#shared/geometria'
import { pinDentro } from '#shared/geometria'
import type { Acumulador } from './acumulador'
import { porcentaje } from './cifras'

export function reunirPines({ zonaCorrecta: zona, proporcion }: DiapositivaDe<'pin'>): Acumulador {
  const pines: Punto[] = []
  let dentro = 0
  return {
    sumar({ respuesta: r }) {
      if (r.tipo !== 'pin') return
      for (const pin of r.pines) {
        pines.push(pin)
        if (zona && pinDentro(pin, zona, proporcion)) dentro++
      }
    },
    // The hit rate is per pin, not per person: 3 of 8 pins inside give 37.5. It is left out when
    // there are no pins, so nobody reads a 0 as everyone having missed.
    leer: revelar => ({
      tipo: 'pines',
      pines: [...pines],
      ...(revelar && zona && { zonaCorrecta: { ...zona } }),
      ...(revelar && zona && pines.length > 0 && { aciertos: porcentaje(dentro, pines.length) }),
    }),
  }
}
