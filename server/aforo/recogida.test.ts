/*
 * Opens two real connections to a server that sends more than they take, one silent and one slow,
 * and checks that only the silent one is cut.
 */
import { once } from 'node:events'
import { type AddressInfo, connect, createServer, type Socket } from 'node:net'
import { expect, test, vi } from 'vitest'
import { cortarSorda } from './recogida'

/** Recoge lo que le llega hasta tener tantos bytes más, y vuelve a callar. */
const recoger = (cliente: Socket, bytes: number) =>
  new Promise<void>(listo => {
    // Counted from what was already read, so each call asks for that many bytes more.
    const hasta = cliente.bytesRead + bytes
    cliente.on('data', function contar() {
      if (cliente.bytesRead < hasta) return
      cliente.off('data', contar).pause()
      listo()
    })
    cliente.resume()
  })

test('se corta a quien lleva veinte segundos sin recoger nada; a quien recoge despacio, no', async () => {
  // Only intervals are faked; the sockets keep working in real time.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  const servidor = createServer(conexion => {
    cortarSorda(conexion.on('error', () => {}))
    // Más de lo que cabe en la red.
    conexion.write(Buffer.alloc(100_000_000))
  })
  await once(servidor.listen(0, '127.0.0.1'), 'listening')
  const { port } = servidor.address() as AddressInfo
  const abrir = async () => {
    const llega = once(servidor, 'connection')
    const cliente = connect(port, '127.0.0.1').on('error', () => {})
    return { cliente, conexion: (await llega)[0] as Socket }
  }
  const sorda = await abrir()
  const lenta = await abrir()
  // Five rounds of 5 seconds make 25. The silent one must still be open at the start of each
  // round, up to second 20, while the slow one takes at least 10 MB per round.
  for (let i = 0; i < 5; i++) {
    expect(sorda.conexion.destroyed).toBe(false)
    await recoger(lenta.cliente, 10_000_000)
    vi.advanceTimersByTime(5000)
  }
  expect([sorda.conexion.destroyed, lenta.conexion.destroyed]).toEqual([true, false])
  vi.useRealTimers()
  for (const { cliente, conexion } of [sorda, lenta]) {
    cliente.destroy()
    conexion.destroy()
  }
  servidor.close()
})
