import { expect, test } from 'vitest'
import { planDe } from '#shared/cuentas'
import { iniciales, type Permiso, permite } from './cuenta'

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

test.each([
  ['  ana   maría lópez ', 'AL'],
  ['Ana', 'AN'],
  ['A', 'A'],
  ['🦊🐙 Zoe', '🦊Z'],
  ['  ', '?'],
])('iniciales de «%s»', (nombre, letras) => {
  expect(iniciales(nombre)).toBe(letras)
})
