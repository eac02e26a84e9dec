import { expect, test, vi } from 'vitest'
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
  expect(volverSeguro(volver, '/casa')).toBe('/casa')
})

test.each([
  [[], ['/', '/', '/']],
  [['/app'], ['/app', '/app', '/app']],
  [
    ['/app', '/app/cuenta/plan', '/bienvenida'],
    ['/app', '/app/cuenta/plan', '/bienvenida?plan=pro'],
  ],
])('con las páginas %j, tras entrar y tras el registro se va a %j', async (paginas: string[], rutas) => {
  vi.resetModules()
  vi.doMock('#shared/paginas', () => ({ hayPagina: (ruta: string) => paginas.includes(ruta) }))
  const { destinoTrasEntrar, destinoTrasRegistro } = await import('./destino')
  const plan = 'pro'
  expect([destinoTrasEntrar({}), destinoTrasEntrar({ plan }), destinoTrasRegistro({ plan })]).toEqual(rutas)
})

test('a donde se iba va antes que el plan elegido', () => {
  expect(destinoTrasEntrar({ plan: 'pro', volver: '/historial' })).toBe('/historial')
})

test('lo que trae la dirección pasa a la página siguiente', () => {
  expect(conDestino('/registro', { volver: '/a?b=c', plan: undefined })).toBe('/registro?volver=%2Fa%3Fb%3Dc')
  expect(conDestino('/registro', {})).toBe('/registro')
})
