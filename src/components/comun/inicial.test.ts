/*
 * Checks both kinds of initials: outer spaces do not count, these emoji stay whole, and a blank
 * name gives a placeholder sign.
 */
import { expect, test } from 'vitest'
import { inicial, iniciales } from './inicial'

test.each([
  ['  ana', 'A'],
  ['👩‍🚀 Luz', '👩‍🚀'],
  ['   ', '·'],
])('la inicial de «%s» es %s', (nombre, esperada) => expect(inicial(nombre)).toBe(esperada))

test.each([
  ['  ana   maría lópez ', 'AL'],
  ['Ana', 'AN'],
  ['A', 'A'],
  ['🦊🐙 Zoe', '🦊Z'],
  ['  ', '?'],
])('iniciales de «%s»', (nombre, letras) => {
  expect(iniciales(nombre)).toBe(letras)
})
