/*
 * Holds sumarDinero to its rounding, against floating-point drift.
 */
import { expect, test } from 'vitest'
import { sumarDinero } from './moneda'

test('diez veces diez céntimos es un dólar justo', () => {
  // Unrounded, the sum is 0.9999999999999999, which toBe rejects.
  expect(sumarDinero(Array(10).fill(0.1))).toBe(1)
})
