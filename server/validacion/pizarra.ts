/*
 * Reads the zones of a board as rectangles whose position and size are fractions of the board,
 * from 0 to 1. With no zones given, the template supplies them. Otherwise the count is checked
 * first, then each zone is squeezed inside the board, and one left without width or height is
 * refused.
 */
import type { PlantillaPizarra } from '#shared/diapositivas'
import type { ZonaPizarra } from '#shared/geometria'
import { MAX_LETRAS } from '#shared/limites'
import { zonasPorDefecto } from '#shared/pizarra'
import { esRegistro } from '#shared/textos'
import { ErrorValidacion } from '../errores'
import { acotar, esFinito, idPropio, textoHasta } from './campos'

const MAX_ZONAS = 6

/** Las zonas dadas o, si no hay, las de la plantilla. */
export function leerZonas(x: unknown, plantilla: PlantillaPizarra, donde: string): ZonaPizarra[] {
  // Missing and empty lists both fall back to the template; null is not a list, so it throws.
  if (x === undefined) return zonasPorDefecto(plantilla)
  if (!Array.isArray(x)) throw new ErrorValidacion(`Las zonas de la pizarra (${donde}) deben ser una lista.`)
  if (!x.length) return zonasPorDefecto(plantilla)
  // A free board can do with a single zone; the other templates need at least two.
  const minimo = plantilla === 'libre' ? 1 : 2
  if (x.length < minimo || x.length > MAX_ZONAS)
    throw new ErrorValidacion(`La pizarra (${donde}) necesita entre ${minimo} y ${MAX_ZONAS} zonas.`)
  const ids = new Set<string>()
  return x.map((z, i) => {
    const cual = `La zona ${i + 1} de la pizarra (${donde})`
    // acotar would let NaN through, so the four numbers must be finite before they are clamped.
    if (!esRegistro(z) || !esFinito(z.x) || !esFinito(z.y) || !esFinito(z.ancho) || !esFinito(z.alto))
      throw new ErrorValidacion(`${cual} no es válida.`)
    const [x, y] = [acotar(z.x, 0, 1), acotar(z.y, 0, 1)]
    // The size is limited by the room left after the position: x 0.75 with ancho 0.5 leaves 0.25,
    // so x + ancho stays within the board. This needs x and y already clamped.
    const [ancho, alto] = [acotar(z.ancho, 0, 1 - x), acotar(z.alto, 0, 1 - y)]
    // Reached by a size of zero or less, and also by a zone starting at the edge: x 1 leaves a
    // width of 0.
    if (!ancho || !alto) throw new ErrorValidacion(`${cual} no tiene tamaño.`)
    return { id: idPropio(z.id, ids), nombre: textoHasta(z.nombre, MAX_LETRAS.eje), x, y, ancho, alto }
  })
}
