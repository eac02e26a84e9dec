/** De los resultados de la sala, lo que cabe en un móvil: con todo lo escrito en una sala llena le llegarían megas. */
import { notasALaVista } from './pizarra'
import type { GrupoTextos, Palabra, Resultados } from './resultados'

const MAX_PALABRAS = 15
const MAX_TEXTOS = 6

/** Las más repetidas. */
export const palabrasEnMovil = (palabras: readonly Palabra[]): Palabra[] =>
  palabras.toSorted((a, b) => b.veces - a.veces).slice(0, MAX_PALABRAS)

/** Lo correcto y lo más repetido. */
export const textosEnMovil = (agrupado: readonly GrupoTextos[]): GrupoTextos[] =>
  agrupado
    .toSorted((a, b) => Number(!!b.correcta) - Number(!!a.correcta) || b.veces - a.veces)
    .slice(0, MAX_TEXTOS)

/** `hastaNotas`: las que ha pedido ese móvil. */
export function resultadosALaVista(r: Resultados | null, hastaNotas?: number): Resultados | null {
  switch (r?.tipo) {
    case 'notas':
      return notasALaVista(r, hastaNotas)
    case 'palabras':
      return { ...r, palabras: palabrasEnMovil(r.palabras) }
    case 'textos':
      return { ...r, textos: [], agrupado: textosEnMovil(r.agrupado) }
    case 'cuadrante':
      return { ...r, puntos: {} }
    default:
      return r
  }
}
