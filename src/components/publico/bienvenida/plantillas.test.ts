/*
 * Checks which templates are offered for each use, and in what order.
 */
import { expect, test } from 'vitest'
import { plantillasPara } from './plantillas'

/**
 * Only ids 2 and 5 are «pro», so «empresa» gets them ahead of 0, 1, 3 and 4.
 */
const todas = Array.from(
  { length: 8 },
  (_, id) => ({ id, ambiente: id % 3 === 2 ? 'pro' : 'fiesta' }) as const,
)

test.each([
  ['educacion', [0, 1, 2, 3, 4, 5]],
  ['otro', [0, 1, 2, 3, 4, 5]],
  ['familia', [0, 1, 3, 4, 6, 7]],
  ['empresa', [2, 5, 0, 1, 3, 4]],
  ['eventos', [2, 5, 0, 1, 3, 4]],
] as const)('para «%s», seis plantillas, y delante las que encajan', (uso, ids) => {
  expect(plantillasPara(uso, todas).map(p => p.id)).toEqual(ids)
})
