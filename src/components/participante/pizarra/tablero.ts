/** Los sitios de una pizarra en el móvil, y qué notas son de quien la mira. */
import type { Punto, ZonaPizarra } from '#shared/geometria'
import { zonaDe } from '#shared/geometria'
import type { NotaPizarra } from '#shared/respuestas'
import type { VistaParticipante } from '#shared/vistas'

const MARGEN = 0.03
/** Ninguna nota queda pegada al borde. */
export const acotarEnTablero = (v: number) => Math.min(1 - MARGEN, Math.max(MARGEN, v))

/** Una pizarra de una sola zona lo es entera. */
export function zonaEnPunto(zonas: ZonaPizarra[], { x, y }: Punto): ZonaPizarra | undefined {
  const id = zonaDe(zonas, x, y)
  return zonas.find(z => z.id === id) ?? (zonas.length === 1 ? zonas[0] : undefined)
}

/** Alrededor del centro de una zona, en partes de ella: así no se tapan las notas de una misma persona. */
const DESVIOS_ZONA = [
  [0, 0],
  [-0.22, -0.2],
  [0.22, 0.2],
  [0.22, -0.2],
  [-0.22, 0.2],
] as const

/** Donde cae la nota de quien elige la zona sin tocar el mapa y ya ha pegado `pegadas`. */
export function sitioEnZona({ x, y, ancho, alto }: ZonaPizarra, pegadas: number): Punto {
  const [dx, dy] = DESVIOS_ZONA[pegadas % DESVIOS_ZONA.length] as (typeof DESVIOS_ZONA)[number]
  return { x: acotarEnTablero(x + ancho * (0.5 + dx)), y: acotarEnTablero(y + alto * (0.5 + dy)) }
}

/**
 * Las que lleva pegadas: la sala guarda también las que esperan a que se aprueben, y `recientes` cubre lo que tarda en
 * llegar la vista.
 */
export function notasPropias({ miRespuesta, resultados }: VistaParticipante, recientes: NotaPizarra[]) {
  const guardadas: NotaPizarra[] = miRespuesta?.tipo === 'pizarra' ? miRespuesta.notas : []
  const visibles: NotaPizarra[] = resultados?.tipo === 'notas' ? resultados.notas.filter(n => n.mia) : []
  return [guardadas, visibles, recientes].reduce((mas, otras) => (otras.length > mas.length ? otras : mas))
}
