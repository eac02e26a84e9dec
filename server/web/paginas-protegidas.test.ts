import { expect, test } from 'vitest'
import { abrirServidor } from '../api/servidor-de-prueba'
import { esPaginaProtegida } from './paginas-protegidas'

test.each([
  ['/app', true],
  ['/app/cuenta', true],
  ['/en/app/', true],
  ['/es/historial/x', true],
  ['/editar/x', true],
  ['/pistas/x/y', true],
  ['/plantillas/', true],
  ['/presentar/x', true],
  ['/presentar/demo-vupa/', false],
  ['/en/ensayo/demo-vupa', false],
  ['/presentar/demo-vupa/x', true],
  ['/plantillas/x', false],
  ['/editar/', false],
  ['/aplicacion', false],
  ['/enapp', false],
  ['/en', false],
  ['/', false],
  ['/j/123456', false],
])('la página %s pide cuenta: %s', (ruta, pide) => {
  expect(esPaginaProtegida(ruta)).toBe(pide)
})

test('las páginas de quien presenta llevan a entrar, y de vuelta', async () => {
  const { pedir, persona } = await abrirServidor()
  const ana = await persona('ana')
  const destino = async (ruta: string) => (await pedir('GET', ruta)).cabeceras.location
  expect(await destino('/en/app')).toBe('/entrar?volver=%2Fen%2Fapp')
  expect(await destino('/app?x=1&_rsc=abc')).toBe('/entrar?volver=%2Fapp%3Fx%3D1')
  expect(await destino('/app?_rsc=abc&x=1')).toBe('/entrar?volver=%2Fapp%3Fx%3D1')
  expect((await pedir('GET', '/presentar/demo-vupa/')).estado).toBe(200)
  expect((await ana.pedir('GET', '/app')).cuerpo).toBe('página /app')
})
