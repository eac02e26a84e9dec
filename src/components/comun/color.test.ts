import { expect, test } from 'vitest'
import { COLORES_RESPUESTAS_BASE } from './catalogos-marca'
import { coloresParecidos, tonoLegible } from './color'

test('se avisa de los colores que la sala confundiría', () => {
  expect(coloresParecidos(COLORES_RESPUESTAS_BASE)).toEqual([])
  expect(coloresParecidos(['#ff0000', '#0000ff', '#fe0101'])).toEqual([[0, 2]])
})

test.each([
  ['rojo', '#ae8080', '#af8080'],
  ['verde', '#809a80', '#809b80'],
  ['azul', '#8080a2', '#8080a3'],
])('con un poco más de %s, un gris ya es otro color', (_canal, igual, otro) => {
  expect(coloresParecidos(['#808080', igual])).toEqual([[0, 1]])
  expect(coloresParecidos(['#808080', otro])).toEqual([])
})

test('un color claro, oscurecido para leerse sobre blanco, sigue vivo', () => {
  const tono = tonoLegible('#9cf0ff', '#ffffff')
  const canales = [1, 3, 5].map(i => Number.parseInt(tono.slice(i, i + 2), 16))
  expect(Math.min(...canales)).toBeLessThan(0.1 * Math.max(...canales))
})
