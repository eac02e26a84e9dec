/** Lo mínimo que cuesta el mismo tráfico: un servidor que a cada móvil le manda tantos mensajes y nada más. */
import { once } from 'node:events'
import type { AddressInfo } from 'node:net'
import { WebSocketServer } from 'ws'
import { atender } from './procesos'
import { gasto } from './sonda'

export type OrdenesRele = typeof ordenes
const ordenes = atender({
  async abrir({ mensajes, bytes }: { mensajes: number; bytes: number }): Promise<string> {
    const servidor = new WebSocketServer({ port: 0, host: '127.0.0.1' })
    const mensaje = 'x'.repeat(bytes)
    servidor.on('connection', movil => {
      movil.on('message', async () => {
        for (let i = 0; i < mensajes; i++) {
          movil.send(mensaje)
          // Como en la sala, cada mensaje sale por su cuenta.
          await new Promise(setImmediate)
        }
        movil.close()
      })
    })
    await once(servidor, 'listening')
    return `ws://127.0.0.1:${(servidor.address() as AddressInfo).port}`
  },
  gasto,
})
