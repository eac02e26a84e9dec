import { setTimeout as esperar } from 'node:timers/promises'
import { expect, onTestFinished, test, vi } from 'vitest'
import { abrirServidor } from '../api/servidor-de-prueba'

test('lo que falla al pintar una página se apunta, y la persona ve una frase', async () => {
  const consola = vi.spyOn(console, 'error').mockImplementation(() => {})
  const fallo = new Error('sin plantilla')
  const pintar = () => Promise.reject(fallo)
  const { pedir } = await abrirServidor({ sinAuth: true, pintar })
  expect(await pedir('GET', '/precios')).toMatchObject({
    estado: 500,
    cuerpo: 'Algo ha fallado en Velmot. Inténtalo de nuevo.',
    cabeceras: { 'content-type': 'text/plain; charset=utf-8', 'x-frame-options': 'SAMEORIGIN' },
  })
  expect(consola).toHaveBeenCalledWith('[Velmot] Error sin controlar:', fallo)
  consola.mockRestore()
})

test('las cabeceras van en todo, también en lo que no llega a las páginas', async () => {
  const { pedir } = await abrirServidor()
  for (const ruta of ['/', '/app', '/api/nada', '/imagenes/nada', '/socket.io/?EIO=4&transport=polling'])
    for (const cabeceras of [undefined, { host: 'ajeno.test' }])
      expect((await pedir('GET', ruta, undefined, cabeceras)).cabeceras, ruta).toMatchObject({
        'x-content-type-options': 'nosniff',
        'content-security-policy': expect.stringContaining("frame-ancestors 'self'"),
      })
  expect((await pedir('GET', '/imagenes/%ff')).estado).toBe(400)
  expect(await pedir('HEAD', '/api/presentaciones/demo-vupa')).toMatchObject({ estado: 200, cuerpo: '' })
})

test('las páginas se pintan de una en una, y la que tarda mucho deja su sitio', async () => {
  let aLaVez = 0
  let mas = 0
  let soltar = () => {}
  const sueltas = new Promise<void>(resolver => {
    soltar = resolver
  })
  const { pedir } = await abrirServidor({
    sinAuth: true,
    async pintar({ url }, res) {
      mas = Math.max(mas, ++aLaVez)
      await (url === '/lenta' ? sueltas : esperar(5))
      aLaVez--
      res.end()
    },
  })
  await Promise.all(Array.from({ length: 20 }, () => pedir('GET', '/precios')))
  expect(mas).toBe(1)
  const lentas = [1, 2].map(() => pedir('GET', '/lenta'))
  await vi.waitFor(() => expect(aLaVez).toBe(1))
  // Si no lo dejasen, no llegaría nunca.
  expect((await pedir('GET', '/precios')).estado).toBe(200)
  soltar()
  await Promise.all(lentas)
})

test('a las páginas no se les manda nada', async () => {
  vi.stubEnv('NODE_ENV', 'production')
  onTestFinished(() => void vi.unstubAllEnvs())
  const pintar = vi.fn()
  const { pedir } = await abrirServidor({ sinAuth: true, pintar })
  expect(await pedir('POST', '/entrar', {}, { 'next-action': 'a'.repeat(42) })).toMatchObject({
    estado: 405,
    cabeceras: { allow: 'GET, HEAD' },
  })
  expect(pintar).not.toHaveBeenCalled()
})

test.each([
  [`/nada?${'a&'.repeat(50)}`, {}],
  ['/entrar', { 'next-router-state-tree': '[]' }],
  ['/entrar', { 'next-router-state-tree': `${'["",{"a":'.repeat(100)}["",{}]${'}]'.repeat(100)}` }],
])('lo que no se sabría leer no llega a las páginas (%#)', async (ruta, cabeceras) => {
  const pintar = vi.fn((_, res) => res.end())
  const { pedir } = await abrirServidor({ sinAuth: true, pintar })
  expect((await pedir('GET', ruta, undefined, cabeceras)).estado).toBe(400)
  expect(pintar).not.toHaveBeenCalled()
  const arbol = '["",{"children":["entrar",{"children":["__PAGE__",{}]}]},null,null,16]'
  const normal = await pedir('GET', `/nada?${'a&'.repeat(49)}`, undefined, {
    'next-router-state-tree': arbol,
  })
  expect(normal.estado).toBe(200)
})
