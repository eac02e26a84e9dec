import { once } from 'node:events'
import { createServer as createServerHttp } from 'node:http'
import { type AddressInfo, connect, createServer, type Server, type Socket } from 'node:net'
import { setTimeout as espera, setImmediate as vuelta } from 'node:timers/promises'
import { expect, onTestFinished, test, vi } from 'vitest'
import { WebSocket } from 'ws'
import { leerPocoAPoco, limitarMensajes, UnoPorVuelta } from './lectura'

async function escuchar(servidor: Server) {
  await once(servidor.listen(0, '127.0.0.1'), 'listening')
  onTestFinished(() => void servidor.close())
  return (servidor.address() as AddressInfo).port
}

/** Los dos extremos de una conexión, y los trozos que el servidor ha leído. */
async function conectados(alLeer = (_: Socket) => {}) {
  const leidos: number[] = []
  const puerto = await escuchar(
    createServer(conexion => {
      leerPocoAPoco(conexion, conexion)
      conexion.on('error', () => {})
      conexion.on('data', trozo => {
        leidos.push(trozo.length)
        alLeer(conexion)
      })
    }),
  )
  const movil = connect(puerto, '127.0.0.1')
  onTestFinished(() => void movil.destroy())
  return { movil, leidos }
}
const MEGAS = Buffer.alloc(4_000_000)

test('de quien manda mucho se lee un trozo por vuelta, y todo acaba llegando', async () => {
  const { movil, leidos } = await conectados()
  movil.write(MEGAS)
  let porVuelta = 0
  for (let antes = 0; leidos.reduce((suma, n) => suma + n, 0) < MEGAS.length; antes = leidos.length) {
    await vuelta()
    porVuelta = Math.max(porVuelta, leidos.length - antes)
  }
  expect(porVuelta).toBeLessThanOrEqual(2)
  expect(leidos.length).toBeGreaterThan(20)
})

test('a quien no recoge lo que se le contesta no se le lee más', async () => {
  const { movil, leidos } = await conectados(conexion => conexion.write(MEGAS))
  movil.pause()
  movil.write(MEGAS)
  await vi.waitFor(() => expect(leidos).not.toEqual([]))
  await espera(50)
  expect(leidos.length).toBeLessThan(4)
  movil.resume()
  await vi.waitFor(() => expect(leidos.length).toBeGreaterThan(4))
})

test('de quien manda muchos mensajes de golpe se atiende uno por vuelta, en su orden', async () => {
  const servidor = new UnoPorVuelta({ port: 0, host: '127.0.0.1' })
  onTestFinished(() => servidor.close())
  const atendidos: number[] = []
  servidor.on('connection', ws => ws.on('message', n => atendidos.push(Number(`${n}`))))
  await once(servidor, 'listening')
  const movil = new WebSocket(`ws://127.0.0.1:${(servidor.address() as AddressInfo).port}`)
  onTestFinished(() => movil.terminate())
  await once(movil, 'open')
  const todos = Array.from({ length: 100 }, (_, n) => n)
  for (const n of todos) movil.send(`${n}`)
  let porVuelta = 0
  for (let antes = 0; atendidos.length < todos.length; antes = atendidos.length) {
    await vuelta()
    porVuelta = Math.max(porVuelta, atendidos.length - antes)
  }
  expect(atendidos).toEqual(todos)
  expect(porVuelta).toBeLessThanOrEqual(2)
})

test.each([
  [190, 200],
  [210, null],
])('una petición con %i mensajes', async (cuantos, estado) => {
  const puerto = await escuchar(
    createServerHttp((req, res) => {
      limitarMensajes(req)
      req.on('end', () => res.end())
    }),
  )
  const body = '42["a"]\x1e'.repeat(cuantos)
  const r = await fetch(`http://127.0.0.1:${puerto}`, { method: 'POST', body }).catch(() => null)
  expect(r?.status ?? null).toBe(estado)
})
