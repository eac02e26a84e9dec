/*
 * Checks that the grid of squares holds everyone without overflowing its box, even when there is
 * no width.
 */
import { expect, test } from 'vitest'
import { largoPlazas, plazas } from './piezas'

test('las plazas caben en su sitio, sean las que sean', () => {
  for (const n of [0, 1, 2, 3, 7, 30, 150, 1000])
    for (const [ancho, alto] of [
      [34, 22],
      [92, 22],
      [10, 22],
      [94, 12],
      [0, 22],
      [-3, 22],
    ] as const) {
      const { filas, columnas, plaza } = plazas(n, ancho, alto)
      expect(filas * columnas).toBeGreaterThanOrEqual(n)
      // A negative width counts as zero, so the square must shrink to nothing; the 0.01 absorbs
      // floating-point rounding.
      expect(plaza * largoPlazas(columnas)).toBeLessThan(Math.max(0, ancho) + 0.01)
      expect(plaza * largoPlazas(filas)).toBeLessThan(alto + 0.01)
    }
})
