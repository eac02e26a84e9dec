/*
 * Checks what each plan allows: the free plan answers row by row, while pro and no plan at all
 * allow every row.
 */
import { expect, test } from 'vitest'
import { planDe } from '#shared/cuentas'
import { type Permiso, permite } from './cuenta'

test.each<[Permiso, boolean]>([
  [{ modo: 'carrera' }, true],
  [{ modo: 'duelos' }, false],
  ['marcaPropia', false],
  ['presentaciones', true],
])('el plan gratis y %j', (que, puede) => {
  expect(permite(planDe('gratis'), que)).toBe(puede)
  expect(permite(planDe('pro'), que)).toBe(true)
  expect(permite(null, que)).toBe(true)
})
