/** El buscador de la ayuda: todas las palabras, en cualquier orden, sin mirar acentos. */
import type { ArticuloAyuda, TextosWeb } from '../textos/tipo'

export const sinAcentos = (texto: string): string =>
  texto
    .normalize('NFD')
    .replace(/[\u0300-\u036F]/g, '')
    .toLowerCase()

export function buscarArticulos({ articulos, modos }: TextosWeb['ayuda'], texto: string): ArticuloAyuda[] {
  const palabras = sinAcentos(texto).split(/\s+/).filter(Boolean)
  if (palabras.length === 0) return articulos
  const nombresModos = Object.values(modos).map(modo => modo.nombre)
  return articulos.filter(({ id, titulo, resumen, claves }) => {
    const donde = sinAcentos([titulo, resumen, claves, ...(id === 'modos' ? nombresModos : [])].join(' '))
    return palabras.every(palabra => donde.includes(palabra))
  })
}
