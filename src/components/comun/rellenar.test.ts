/*
 * Checks that inserted text is not scanned again and inherited names fill nothing.
 */
import { expect, test } from 'vitest'
import { rellenar } from './rellenar'

test('cada valor va a su hueco tal cual, y no se vuelve a mirar', () => {
  expect(rellenar('{a} de {b}, {constructor}', { a: '$& {b}', b: 2 })).toBe('$& {b} de 2, {constructor}')
})
