import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { Server } from 'socket.io'
import { io as conectar } from 'socket.io-client'
import { expect, test } from 'vitest'
import { Conexion } from './conexion'

test.each(['websocket', 'polling'])(
  'por %s, un mensaje en trozos llega entero: Engine.IO aún pasa los marcos ya hechos tal cual',
  async transporte => {
    const http = createServer()
    const io = new Server(http, { perMessageDeflate: false })
    // El largo de un marco se escribe de tres maneras.
    const textos = ['¡Hola! 🦊', 'a'.repeat(1000), 'b'.repeat(100_000), 'c'.repeat(125)]
    io.on('connection', socket => {
      const trozos = textos.map((texto, i) => `${i ? ',' : '2["vista",['}${JSON.stringify(texto)}`)
      new Conexion(socket, () => {}).escribir([...trozos, ']]'].map(trozo => Buffer.from(trozo)))
      socket.emit('detrás')
    })
    await once(http.listen(0, '127.0.0.1'), 'listening')
    const cliente = conectar(`http://127.0.0.1:${(http.address() as AddressInfo).port}`, {
      transports: [transporte],
    })
    const llegadas: unknown[] = []
    cliente.onAny((...mensaje) => llegadas.push(mensaje))
    await new Promise<void>(resolver => cliente.on('detrás', resolver))
    expect(llegadas).toEqual([['vista', textos], ['detrás']])
    cliente.disconnect()
    await io.close()
  },
)
