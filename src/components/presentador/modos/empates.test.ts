/*
 * Checks how ties share out the rows of a ranking and how a ring of faces is laid out.
 */
import { expect, test } from 'vitest'
import { puestos } from '#shared/puestos'
import { corro, filasPorPuesto } from './empates'

test.each([
  [[1, 2, 3, 4, 5, 6], '1 2 3 4 5'],
  [[1, 1, 3, 3, 5], '1 1 3 3 5'],
  [[1, 2, 2, 2, 2, 2, 3], '1 2x5 7'],
  [[1, 2, 3, 3, 3, 4], '1 2 3 3 3'],
  [[1, 2, 3, 4, 5, 5], '1 2 3 4 5x2'],
  [[1, 1, 1, 1, 1, 1, 2], '1x6 7'],
  [[], ''],
])('%j: nadie se queda fuera de su puesto', (medidas, filas) => {
  // A row for several people is written as place x count. In '1 2x5 7', five tied people don't fit
  // in the four rows left, so they share one, and the next place is 7.
  const escrita = ({ puesto, quienes: { length } }: { puesto: number; quienes: number[] }) =>
    length > 1 ? `${puesto}x${length}` : `${puesto}`
  expect(
    filasPorPuesto(puestos(medidas, x => x))
      .map(escrita)
      .join(' '),
  ).toBe(filas)
})

test('en un corro están todas las caras, y ninguna encima de otra', () => {
  // With these radii 8 faces fit at the full size of 7.6, so 9 is the first that forces them to
  // shrink.
  for (const n of [1, 6, 9, 30, 300, 1000]) {
    const { cara, sitios } = corro(n, [11.6, 21], 7.6, 2.2)
    expect(sitios).toHaveLength(n)
    const cerca = sitios.some((a, i) =>
      sitios.some((b, j) => j > i && Math.hypot(a.x - b.x, a.y - b.y) < cara),
    )
    expect(cerca).toBe(false)
  }
})
