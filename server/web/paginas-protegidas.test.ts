import { expect, test } from 'vitest'
import { abrirServidor } from '../api/servidor-de-prueba'

test('las páginas de quien presenta llevan a entrar, y de vuelta', async () => {
  const { pedir, persona } = await abrirServidor()
  const ana = await persona('ana')
  const destino = async (ruta: string) => (await pedir('GET', ruta)).cabeceras.location
  expect(await destino('/en/ensayo/a')).toBe('/entrar?volver=%2Fen%2Fensayo%2Fa')
  expect(await destino('/ensayo/a?x=1&_rsc=abc')).toBe('/entrar?volver=%2Fensayo%2Fa%3Fx%3D1')
  expect(await destino('/ensayo/a?_rsc=abc&x=1')).toBe('/entrar?volver=%2Fensayo%2Fa%3Fx%3D1')
  expect((await pedir('GET', '/presentar/demo-vupa/')).estado).toBe(200)
  expect((await ana.pedir('GET', '/ensayo/a')).cuerpo).toBe('página /ensayo/a')
})
