import { setTimeout as esperar } from 'node:timers/promises'
import express from 'express'
import { expect, test, vi } from 'vitest'
import { peticionesA, servir } from '../api/peticiones-de-prueba'
import type { Pintor } from './paginas-en-memoria'
import { recordarPaginas } from './paginas-en-memoria'

async function abrir(pintar: Pintor) {
  const web = express()
  web.use(recordarPaginas(pintar), (req, res) => pintar(req, res))
  return peticionesA(await servir(web))
}

test('una página fija se pinta una vez por idioma, con cuenta y sin ella', async () => {
  const pintar = vi.fn<Pintor>(async ({ url, headers }, res) => {
    await esperar(5)
    res.setHeader('Content-Type', 'text/html; charset=utf-8')
    res.write(`${url} `)
    res.end(JSON.stringify(headers))
  })
  const pedir = await abrir(pintar)
  const cuerpos = async (ruta: string, cabeceras = {}) =>
    new Set(
      (await Promise.all([1, 2, 3].map(() => pedir('GET', ruta, undefined, cabeceras)))).map(r => r.cuerpo),
    )
  // De quien la pide primero no queda nada en la que ven los demás.
  const suyas = { cookie: 'vupa_sesion; otra=1', 'user-agent': 'bot', 'content-security-policy': "'nonce-a'" }
  expect(await cuerpos('/?ref=ANA', suyas)).toEqual(new Set(['/ {}']))
  for (const cookie of ['vupa_sesion=una; otra=1', 'vupa_sesion=otra'])
    expect(await cuerpos('/', { cookie })).toEqual(new Set(['/ {"cookie":"vupa_sesion=1"}']))
  expect(await cuerpos('/en')).toEqual(new Set(['/en {}']))
  for (const codigo of ['uno', 'otro'])
    expect(await cuerpos(`/en/r/${codigo}`)).toEqual(new Set(['/en/r/_ {}']))
  expect(pintar).toHaveBeenCalledTimes(4)

  const comprimida = await pedir('GET', '/', undefined, { 'accept-encoding': 'gzip' })
  expect(comprimida.cabeceras).toMatchObject({
    'content-encoding': 'gzip',
    'content-type': 'text/html; charset=utf-8',
    vary: 'Accept-Encoding',
  })
  expect(pintar).toHaveBeenCalledTimes(4)

  for (const [ruta, cabeceras] of [['/entrar'], ['/', { rsc: '1' }]] as const)
    await pedir('GET', ruta, undefined, cabeceras)
  expect(pintar).toHaveBeenCalledTimes(6)
})

test('la que falla no se recuerda, y quien la pidió recibe la suya', async () => {
  let veces = 0
  const pedir = await abrir((_, res) => {
    if (++veces === 1) throw new Error('sin plantilla')
    res.statusCode = veces < 4 ? 500 : 200
    res.setHeader('Content-Type', 'text/html')
    res.end(`${veces}`)
  })
  expect((await pedir('GET', '/')).estado).toBe(500)
  expect((await pedir('GET', '/')).estado).toBe(200)
  expect((await pedir('GET', '/')).cuerpo).toBe((await pedir('GET', '/')).cuerpo)
})
