/*
 * Checks the visible code: digits only, six at most, with a space after three if more follow.
 */
import { expect, test } from 'vitest'
import { escribirCodigo } from './UnirseCodigo'

test.each([
  ['12', '12'],
  ['123', '123'],
  ['123 ', '123'],
  ['1234', '123 4'],
  ['123456789', '123 456'],
  ['12 34 5', '123 45'],
  ['código', ''],
])('«%s» se escribe «%s»', (escrito, visto) => expect(escribirCodigo(escrito)).toBe(visto))
