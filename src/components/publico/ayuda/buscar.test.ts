/*
 * Searches the real Spanish help texts: case, accents and spare spaces don't matter, every word
 * must match, and article bodies are not searched.
 */
import { expect, test } from 'vitest'
import { textos } from '../textos/es'
import { buscarArticulos } from './buscar'

test.each([
  ['  ', textos.ayuda.articulos.map(articulo => articulo.id)],
  ['BÚSQUEDA', ['busqueda']],
  ['busqueda   pistas ', ['busqueda']],
  ['carrera', ['modos']],
  ['wifi dólares', []],
  ['diez minutos antes', []], // solo lo dice un artículo por dentro
])('«%s» encuentra %j', (texto, ids) => {
  expect(buscarArticulos(textos.ayuda, texto).map(articulo => articulo.id)).toEqual(ids)
})
