/*
 * Reads each text with leerNumero, then writes the result with escribirNumero and reads it again.
 */
import { expect, test } from 'vitest'
import { escribirNumero, leerNumero } from './numeros'

test.each([
  ['1,5', 1.5],
  ['1.5', 1.5],
  ['1.000', 1000],
  ['-12.500', -12_500],
  ['1.000.000', 1_000_000],
  ['0.125', 0.125],
  ['1,125', 1.125],
  ['1.000,5', 1000.5],
  ['1,000.5', 1000.5],
  ['1 000', 1000],
  ['2026', 2026],
  [',5', 0.5],
  ['', Number.NaN],
  ['-', Number.NaN],
  ['1.5.2', Number.NaN],
  ['Infinity', Number.NaN],
])('«%s» es el número %d, y se vuelve a leer igual', (texto, n) => {
  expect(leerNumero(texto)).toBe(n)
  // NaN passes too: toBe uses Object.is, and the written «NaN» is not a number to leerNumero.
  expect(leerNumero(escribirNumero(n))).toBe(n)
})
