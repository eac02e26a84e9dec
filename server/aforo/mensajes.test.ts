/*
 * Runs real servers on loopback ports and floods them in four ways: a burst of messages, a request
 * packed with them, messages that never finish and one message in too many fragments. Each case
 * checks what still gets through or which connection is cut. Cleanup is registered with the test
 * as things open, so a failed expectation doesn't leave servers listening.
 */
import { once } from 'node:events'
import { createServer as createServerHttp } from 'node:http'
import type { AddressInfo, Server } from 'node:net'
import { setTimeout as espera, setImmediate as vuelta } from 'node:timers/promises'
import { expect, onTestFinished, test, vi } from 'vitest'
import { WebSocket } from 'ws'
import { limitarMensajes, UnoPorVuelta } from './mensajes'

async function escuchar(servidor: Server) {
  // Port 0 lets the system pick a free one, which is read back from the address.
  await once(servidor.listen(0, '127.0.0.1'), 'listening')
  onTestFinished(() => void servidor.close())
  return (servidor.address() as AddressInfo).port
}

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
  // Keeps the largest jump in handled messages between two turns of the event loop; taking the
  // whole burst at once would give a jump far above two.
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
  // Each repetition ends in the separator that is counted, so 190 stay under the limit of 200 and
  // 210 go over it. The request is then destroyed, fetch rejects, and the catch turns that into
  // null.
  const body = '42["a"]\x1e'.repeat(cuantos)
  const r = await fetch(`http://127.0.0.1:${puerto}`, { method: 'POST', body }).catch(() => null)
  expect(r?.status ?? null).toBe(estado)
})

test('los mensajes que no acaban de llegar no llenan la memoria: se corta el que menos avanza', async () => {
  const servidor = new UnoPorVuelta({ port: 0, host: '127.0.0.1' }, 2_500_000)
  onTestFinished(() => servidor.close())
  await once(servidor, 'listening')
  const cortados: number[] = []
  for (let i = 0; i < 4; i++) {
    const movil = new WebSocket(`ws://127.0.0.1:${(servidor.address() as AddressInfo).port}`)
    onTestFinished(() => movil.terminate())
    movil.on('close', () => cortados.push(i))
    await once(movil, 'open')
    // With `fin: false` the message stays open, so its megabyte remains pending. The third brings
    // the total to about 3 MB, over the 2.5 MB allowed, and after one cut the fourth does so
    // again.
    movil.send(Buffer.alloc(1_000_000), { fin: false })
    await espera(20)
  }
  await vi.waitFor(() => expect(cortados).toEqual([0, 1]))
})

test('un mensaje en miles de fragmentos no se guarda: se cierra su conexión', async () => {
  const servidor = new UnoPorVuelta({ port: 0, host: '127.0.0.1' })
  onTestFinished(() => servidor.close())
  // An `error` event with no listener would be thrown and break the test.
  servidor.on('connection', ws => ws.on('error', () => {}))
  await once(servidor, 'listening')
  const movil = new WebSocket(`ws://127.0.0.1:${(servidor.address() as AddressInfo).port}`)
  await once(movil, 'open')
  for (let i = 0; i < 1000; i++) movil.send('a', { fin: false })
  const [codigo] = await once(movil, 'close')
  expect(codigo).toBe(1008)
})
