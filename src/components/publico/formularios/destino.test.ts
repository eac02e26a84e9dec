import { expect, test } from 'vitest'
import { conDestino, destinoTrasEntrar, volverSeguro } from './destino'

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
  expect(volverSeguro(volver)).toBe('/app')
})

test.each([
  [{}, '/app'],
  [{ plan: 'pro' }, '/app/cuenta/plan'],
  [{ plan: 'empresa' }, '/app'],
  [{ plan: 'pro', volver: '/historial' }, '/historial'],
  [{ plan: 'pro', volver: '//otra.web' }, '/app'],
])('tras entrar con %j se va a %s', (destino, ruta) => {
  expect(destinoTrasEntrar(destino)).toBe(ruta)
})

test('lo que trae la dirección pasa a la página siguiente', () => {
  expect(conDestino('/registro', { volver: '/a?b=c', plan: undefined })).toBe('/registro?volver=%2Fa%3Fb%3Dc')
  expect(conDestino('/registro', {})).toBe('/registro')
})
