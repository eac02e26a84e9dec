/*
 * Pins down how a requested return path is accepted or replaced by the default, and how it
 * combines with the plan: after signing in the path wins over the plan, while conDestino carries
 * both on in the query string.
 */
import { expect, test } from 'vitest'
import { conDestino, destinoTrasEntrar, destinoTrasRegistro, volverSeguro } from './destino'

// The longest case is 2000 characters with its slash, exactly the limit; its counterpart in the
// rejected table has 2001.
test.each(['/app/biblioteca?carpeta=a%20b#x', '/', '/a//b', `/${'a'.repeat(1999)}`])(
  'se vuelve a %s',
  volver => {
    expect(volverSeguro(volver)).toBe(volver)
  },
)

test.each([
  ...[
    '//otra.web',
    '/\\otra.web',
    'https://otra.web',
    'app',
    '',
    '/a b',
    '/\t/otra.web',
    `/${'a'.repeat(2000)}`,
  ],
  ...['/.//otra.web/x', '/%2e//otra.web', '/a/..//otra.web', '///otra.web'],
  ...[undefined, 7],
])('a %s no se vuelve', volver => {
  expect(volverSeguro(volver, '/casa')).toBe('/casa')
})

test('tras entrar se va a donde se iba, al plan elegido o al panel; tras el registro, a la bienvenida', () => {
  expect(destinoTrasEntrar({ plan: 'pro', volver: '/historial' })).toBe('/historial')
  expect(destinoTrasEntrar({ plan: 'pro' })).toBe('/app/cuenta/plan')
  expect(destinoTrasEntrar({})).toBe('/app')
  expect(destinoTrasRegistro({ plan: 'pro' })).toBe('/bienvenida?plan=pro')
})

test('lo que trae la dirección pasa a la página siguiente', () => {
  expect(conDestino('/registro', { volver: '/a?b=c', plan: undefined })).toBe('/registro?volver=%2Fa%3Fb%3Dc')
  expect(conDestino('/registro', {})).toBe('/registro')
})
