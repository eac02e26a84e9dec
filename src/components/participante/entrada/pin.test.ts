/*
 * Checks that a code is exactly six digits and that pasted separators disappear.
 */
import { expect, test } from 'vitest'
import { esPin, soloCifras } from './pin'

test('un código son seis cifras y nada más', () => {
  expect(['123456', '12345', '1234567', ' 123456', '12345a', '123456\n'].filter(esPin)).toEqual(['123456'])
  expect(soloCifras(' 123-456 78')).toBe('123456')
})
