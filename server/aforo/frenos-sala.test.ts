/*
 * Opens six real WebSocket connections one after another, with room for only two that have not
 * entered, and checks after each one which have been closed so far.
 */
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { Server } from 'socket.io'
import { expect, onTestFinished, test, vi } from 'vitest'
import { WebSocket } from 'ws'
import { contarDeFuera } from './frenos-sala'
import { configLimites } from './limites'

test('de las conexiones que no han entrado en ninguna sala se cierra la más vieja, no la que llega', async () => {
  // The clients connect from loopback, which would otherwise be exempt and never counted.
  configLimites.exentarBucleLocal = false
  const http = createServer()
  const io = new Server(http)
  onTestFinished(async () => {
    configLimites.exentarBucleLocal = true
    await io.close()
  })
  const haEntrado = contarDeFuera(io.engine, 2)
  io.engine.on('connection', conexion => conexion.on('data', () => haEntrado(conexion)))
  await once(http.listen(0, '127.0.0.1'), 'listening')
  const { port } = http.address() as AddressInfo
  const cerradas: number[] = []
  for (let i = 0; i < 6; i++) {
    const ws = new WebSocket(`ws://127.0.0.1:${port}/socket.io/?EIO=4&transport=websocket`)
    ws.on('close', () => cerradas.push(i))
    await once(ws, 'message')
    // An Engine.IO message carrying a Socket.IO connect: it fires data, so connection 0 stops
    // counting and 1 is the first to close, once 3 arrives.
    if (i === 0) ws.send('40')
    await vi.waitFor(() => expect(cerradas).toEqual([1, 2, 3].slice(0, Math.max(0, i - 2))))
  }
})
