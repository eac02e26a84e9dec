/*
 * Checks which links bring the same-network notice: numeric addresses, localhost, «.local» and
 * bracketed IPv6 do; dotted domains and an empty string do not.
 */
import { expect, test } from 'vitest'
import { avisoRed } from './direccion'

test.each([
  ['http://192.168.1.20:8000/j/123456', true],
  ['http://203.0.113.7:8000/r/x', true],
  ['https://localhost:8000/', true],
  ['http://aula-3.local:8000/', true],
  ['http://[fd12::1]:8000/', true],
  ['https://10.example.org/', false],
  ['https://velmot.example/reto/x', false],
  ['', false],
])('quien recibe %s tiene que estar en la misma red: %s', (enlace, local) => {
  expect(avisoRed(enlace) !== null).toBe(local)
})
