/** Los sitios de una pizarra en el móvil. */
import type { Punto, ZonaPizarra } from '#shared/geometria'
import { zonaDe } from '#shared/geometria'
import type { NotaPizarra } from '#shared/respuestas'

export type SitioNota = Pick<NotaPizarra, 'x' | 'y' | 'enZona'>

const MARGEN = 0.03
/** Ninguna nota queda pegada al borde. */
export const acotarEnTablero = (v: number) => Math.min(1 - MARGEN, Math.max(MARGEN, v))

/** Una pizarra de una sola zona lo es entera. */
export function zonaEnPunto(zonas: ZonaPizarra[], { x, y }: Punto): ZonaPizarra | undefined {
  const id = zonaDe(zonas, x, y)
  return zonas.find(z => z.id === id) ?? (zonas.length === 1 ? zonas[0] : undefined)
}

/** Su centro; la sala le busca un hueco en ella, que sabe dónde están las de los demás. */
export const sitioEnZona = ({ x, y, ancho, alto }: ZonaPizarra): SitioNota => ({
  x: x + ancho / 2,
  y: y + alto / 2,
  enZona: true,
})
