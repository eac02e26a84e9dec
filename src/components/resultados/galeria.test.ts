/*
 * Checks how many columns leave the pieces largest, including no pieces and no height.
 */
import { expect, test } from 'vitest'
import { columnasPara } from './galeria'

// With a 0.2 strip, eight in one row measure 0.125, but two rows leave 0.25 - 0.2 = 0.05, so eight
// columns win.
test.each([
  ['una sola', 1, 1, { alto: 0.5 }, 1],
  ['ninguna', 0, 1, { alto: 0.5 }, 1],
  ['dos cuadradas en una pared ancha', 2, 1, { alto: 0.5 }, 2],
  ['y en una alta', 2, 1, { alto: 2 }, 1],
  ['ocho cuadradas', 8, 1, { alto: 0.5 }, 4],
  ['ocho con una tira debajo, que pide alto', 8, 1, { alto: 0.5, tira: 0.2 }, 8],
  ['treinta dibujos', 30, 4 / 3, { alto: 0.45, aire: 0.01 }, 8],
  ['sin alto que repartir', 5, 1, { alto: 0 }, 1],
])('%s', (_, n, proporcion, sitio, columnas) => {
  expect(columnasPara(n, proporcion, sitio)).toBe(columnas)
})
