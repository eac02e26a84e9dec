import { expect, test } from 'vitest'
import { leerCookie } from './autenticacion'

test.each([
  [undefined, null],
  ['', null],
  ['otra=1', null],
  ['vupa_sesion', null],
  ['otra=1; vupa_sesion = a%20b ;x', 'a b'],
  ['vupa_sesion=a=b', 'a=b'],
  ['vupa_sesion=primera; vupa_sesion=segunda', 'primera'],
  ['vupa_sesion=%zz; vupa_sesion=segunda', null],
])('en «%s» la cookie es %s', (cabecera, valor) => {
  expect(leerCookie(cabecera, 'vupa_sesion')).toBe(valor)
})
