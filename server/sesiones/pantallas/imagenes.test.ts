import { createHash } from 'node:crypto'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import type { VistaEntera } from '#shared/vistas'
import { cerrar } from '../cierre'
import { sondeo } from '../sala-de-prueba'
import { abrirServidor } from '../servidor-de-prueba'
import { Imagenes, imagenesDe } from './imagenes'

let red: Awaited<ReturnType<typeof abrirServidor>>
beforeAll(async () => {
  red = await abrirServidor()
})
afterAll(() => red.cerrar())

const FOTO = `data:image/png;base64,${'ABCD'.repeat(3000)}`

test('nuestras páginas reciben la dirección de una imagen, que vale mientras exista la sala', async () => {
  const { s, orden, entrar } = await red.presentar([sondeo('a', { imagen: FOTO })])
  await orden('empezar')
  const ana = await entrar('Ana', { cambios: 1 })
  await vi.waitFor(() => expect(ana.eventos).toContain('participante:entera'))
  const [, entera] = ana.llegadas.find(([e]) => e === 'participante:entera') ?? []
  const imagen = (entera as VistaEntera).comun.diapositiva?.imagen ?? ''
  expect(imagen).toMatch(/^\/imagenes\/[0-9a-f]{64}$/)

  const r = await fetch(red.direccion + imagen)
  expect(Buffer.from(await r.arrayBuffer()).toString('base64')).toBe(FOTO.split(',')[1])
  expect(Object.fromEntries(r.headers)).toMatchObject({
    'content-type': 'image/png',
    'cache-control': expect.stringContaining('immutable'),
    'x-content-type-options': 'nosniff',
    'content-security-policy': "sandbox; default-src 'none'; style-src 'unsafe-inline'; img-src data:",
  })
  const leer = () => imagenesDe(s).leer(imagen.replace('/imagenes/', ''))?.contenido
  expect(leer(), 'quienes la bajan a la vez comparten la misma copia').toBe(leer())
  red.gestor.destruir()
  expect(s.destruida).toBe(true)
  expect((await fetch(red.direccion + imagen)).status).toBe(404)
})

test('las fotos de una sala que se cierra sin que nadie mire no se quedan en la memoria', async () => {
  const { s, orden, entrar, presenta } = await red.presentar([
    { id: 'd', titulo: '', tiempo: null, puntos: 0, tipo: 'dibujo', consigna: '' },
  ])
  const ana = await entrar('Ana', { cambios: 1 })
  await orden('empezar')
  await ana.pide('responder', { diapositivaId: 'd', respuesta: { tipo: 'dibujo', imagen: FOTO } })
  const huella = createHash('sha256').update(FOTO).digest('hex')
  await vi.waitFor(() => expect(imagenesDe(s).tiene(huella)).toBe(true))
  for (const { socket } of [ana, presenta]) socket.disconnect()
  await vi.waitFor(() => expect(s.vacia).toBe(true))
  cerrar(s)
  s.notificar()
  expect(imagenesDe(s).tiene(huella)).toBe(false)
})

test('escribir cien fotos que solo se distinguen al final no cuesta compararlas', () => {
  const relleno = 'A'.repeat(800_000)
  const fotos = Array.from({ length: 100 }, (_, i) => ({
    imagen: `data:image/png;base64,${relleno}${1000 + i}`,
  }))
  const imagenes = new Imagenes()
  imagenes.aligerar(fotos)
  const escribir = () => imagenes.escribir('vista', fotos, Number.POSITIVE_INFINITY)
  expect(`${Buffer.concat(escribir() ?? [])}` === `2${JSON.stringify(['vista', fotos])}`).toBe(true)
  const antes = process.cpuUsage()
  escribir()
  expect(process.cpuUsage(antes).user).toBeLessThan(100_000)
})
