/*
 * Checks the podium's arithmetic without drawing anything: that the stand holds everybody within
 * its limits, and how columns share out a width.
 */
import { expect, test } from 'vitest'
import { grada, repartirAncho } from './reparto-podio'

// The first row is left out of the length check because it may be short: 5 people make rows of 2
// and 3.
test('en la grada están todos, y sus caras caben', () => {
  for (let n = 3; n <= 1000; n++) {
    const { filas, columnas, cara, paso } = grada(Array.from({ length: n }, (_, i) => i))
    expect(filas.flat()).toHaveLength(n)
    expect(filas.slice(1).every(f => f.length === columnas)).toBe(true)
    expect(cara * columnas).toBeLessThan(92)
    expect(paso * filas.length).toBeLessThan(42)
  }
})

// In the first case 10 fits and leaves 70, so the other two are capped at 35. In the second, the
// 10 to spare is split, 5 each.
test('las columnas de nombres cortos no ceden nada', () => {
  expect(repartirAncho([10, 40, 60], 80)).toEqual([10, 35, 35])
  expect(repartirAncho([10, 20], 40)).toEqual([15, 25])
})
