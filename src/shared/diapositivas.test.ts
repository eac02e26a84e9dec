/*
 * Checks that a fixed option's token overrides its position (v at 0 gives 1), while sondeo keeps
 * 3.
 */
import { expect, test } from 'vitest'
import { indiceFicha } from './diapositivas'

test('«Verdadero» va primero con la segunda ficha', () => {
  expect(['v', 'f'].map((id, i) => indiceFicha({ tipo: 'verdadero_falso' }, id, i))).toEqual([1, 0])
  expect(indiceFicha({ tipo: 'sondeo' }, 'v', 3)).toBe(3)
})
