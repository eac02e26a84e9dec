/*
 * Gathers where each element was placed and averages it. Adding keeps every point along with
 * running sums of x and y, and reading divides those sums by the number of points.
 */
import type { DiapositivaDe } from '#shared/diapositivas'
import type { Punto } from '#shared/geometria'
import type { Acumulador } from './acumulador'
import { media } from './cifras'

export function reunirCuadrante({ elementos }: DiapositivaDe<'cuadrante'>): Acumulador {
  const cuentas = new Map(elementos.map(e => [e.id, { puntos: [] as Punto[], x: 0, y: 0 }]))
  return {
    sumar({ respuesta: r }) {
      if (r.tipo !== 'cuadrante') return
      for (const [id, { x, y }] of Object.entries(r.posiciones)) {
        const cuenta = cuentas.get(id)
        // Positions for ids that are not on the slide are ignored.
        if (!cuenta) continue
        cuenta.puntos.push({ x, y })
        cuenta.x += x
        cuenta.y += y
      }
    },
    leer() {
      // An element nobody placed gets no mean, but it still appears in `puntos` with an empty
      // list.
      const colocados = [...cuentas].filter(([, c]) => c.puntos.length > 0)
      return {
        tipo: 'cuadrante',
        medias: Object.fromEntries(
          colocados.map(([id, { x, y, puntos }]) => [
            id,
            { x: media(x, puntos.length), y: media(y, puntos.length) },
          ]),
        ),
        puntos: Object.fromEntries([...cuentas].map(([id, c]) => [id, [...c.puntos]])),
      }
    },
  }
}
