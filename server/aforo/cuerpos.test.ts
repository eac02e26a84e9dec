import { once } from 'node:events'
import { createServer } from 'node:http'
import { type AddressInfo, connect } from 'node:net'
import { Duplex } from 'node:stream'
import { text } from 'node:stream/consumers'
import { expect, onTestFinished, test, vi } from 'vitest'
import { contarCuerpo, rechazarMigas, retener } from './cuerpos'

const UN_MEGA = 2 ** 20

test('de lo que alguien deja a medias se corta lo más viejo, y lo que acaba de mandar llega', async () => {
  const servidor = createServer(async (req, res) => {
    contarCuerpo(req, res, UN_MEGA)
    res.end(`${(await text(req).catch(() => '')).length}`)
  })
  await once(servidor.listen(0, '127.0.0.1'), 'listening')
  onTestFinished(() => {
    servidor.closeAllConnections()
    servidor.close()
  })
  const { port } = servidor.address() as AddressInfo
  const cortadas: number[] = []
  for (let i = 0; i < 130; i++) {
    const conexion = connect(port, '127.0.0.1').on('error', () => {})
    conexion.on('close', () => cortadas.push(i))
    conexion.write(`POST / HTTP/1.1\r\nHost: aqui\r\nContent-Length: ${UN_MEGA}\r\n\r\na`)
    await once(servidor, 'request')
  }
  const entero = await fetch(`http://127.0.0.1:${port}`, { method: 'POST', body: 'a'.repeat(UN_MEGA) })
  expect(await entero.text()).toBe(`${UN_MEGA}`)
  expect(cortadas).toEqual([0, 1, 2])
})

test('lo que nadie recoge también se corta, y lo que comparten muchos pesa una vez', async () => {
  const comun = new ArrayBuffer(100 * UN_MEGA)
  const servidor = createServer((req, res) => {
    retener(req, res, req.url === '/comun' ? comun : { byteLength: 20 * UN_MEGA })
    res.write('a')
  })
  await once(servidor.listen(0, '127.0.0.1'), 'listening')
  onTestFinished(() => {
    servidor.closeAllConnections()
    servidor.close()
  })
  const cortadas: number[] = []
  for (const [i, ruta] of ['/comun', '/comun', '/suyo', '/suyo', '/suyo'].entries()) {
    const r = await fetch(`http://127.0.0.1:${(servidor.address() as AddressInfo).port}${ruta}`)
    r.text().catch(() => cortadas.push(i))
  }
  await vi.waitFor(() => expect(cortadas.toSorted()).toEqual([0, 1]))
})

test.each([
  [1000, 'entero'],
  [1, null],
])('un cuerpo en miles de trozos de %i letras', async (letras, respuesta) => {
  const servidor = createServer(async (req, res) => {
    rechazarMigas(req)
    const leido = await text(req).catch(() => '')
    res.end(leido.length === 2000 * letras ? 'entero' : 'a medias')
  })
  let contesta = ''
  const conexion = new Duplex({
    read() {},
    write(trozo, _, listo) {
      contesta += trozo
      listo()
    },
    final(listo) {
      listo()
      conexion.destroy()
    },
  })
  servidor.emit('connection', conexion)
  conexion.push('POST / HTTP/1.1\r\nHost: aqui\r\nConnection: close\r\nTransfer-Encoding: chunked\r\n\r\n')
  // Uno a uno: los que llegan a la vez, Node 26 los junta.
  for (let i = 0; i < 2000; i++) conexion.push(`${letras.toString(16)}\r\n${'a'.repeat(letras)}\r\n`)
  conexion.push('0\r\n\r\n')
  await once(conexion, 'close')
  expect(contesta.match(/entero|a medias/)?.[0] ?? null).toBe(respuesta)
})
