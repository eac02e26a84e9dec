/*
 * Scores ordering and ranking answers by position and adds up the points of each item.
 */
import type { DiapositivaDe } from '#shared/diapositivas'
import type { Acumulador } from './acumulador'
import { sumarA } from './cifras'

/** Cada respuesta da más puntos a lo que pone más arriba. */
export function reunirOrden(d: DiapositivaDe<'ordenar' | 'ranking'>): Acumulador {
  // For `ordenar` the slide's own element order is the right one, which is why these ids are also
  // returned as `correcto`.
  const ids = (d.tipo === 'ordenar' ? d.elementos : d.opciones).map(o => o.id)
  const puntuacion = new Map(ids.map(id => [id, 0]))
  return {
    sumar({ respuesta: r }) {
      if (r.tipo !== 'ordenar' && r.tipo !== 'ranking') return
      // With four items the places are worth 3, 2, 1 and 0 points; an id that is not on the slide
      // is ignored.
      for (const [sitio, id] of r.orden.entries()) sumarA(puntuacion, id, ids.length - 1 - sitio)
    },
    leer: revelar => ({
      tipo: 'orden',
      puntuacion: Object.fromEntries(puntuacion),
      ...(revelar && d.tipo === 'ordenar' && { correcto: [...ids] }),
    }),
  }
}
