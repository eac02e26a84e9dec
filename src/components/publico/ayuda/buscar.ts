/** El buscador de la ayuda: todas las palabras, en cualquier orden, sin mirar acentos. */
import { sinTildes } from '#shared/textos'
import type { ArticuloAyuda, TextosWeb } from '../textos/tipo'

/**
 * Query and article both pass through here; otherwise "BÚSQUEDA" would not match "busqueda".
 */
const paraBuscar = (texto: string): string => sinTildes(texto).toLowerCase()

export function buscarArticulos({ articulos, modos }: TextosWeb['ayuda'], texto: string): ArticuloAyuda[] {
  const palabras = paraBuscar(texto).split(/\s+/).filter(Boolean)
  // Nothing written means no filter, not zero results.
  if (palabras.length === 0) return articulos
  const nombresModos = Object.values(modos).map(modo => modo.nombre)
  return articulos.filter(({ id, titulo, resumen, claves }) => {
    // Mode names count for the "modos" article alone, so searching for one leads there.
    const donde = paraBuscar([titulo, resumen, claves, ...(id === 'modos' ? nombresModos : [])].join(' '))
    return palabras.every(palabra => donde.includes(palabra))
  })
}
