/** Lo que una conexión pide y no recoge se queda en la memoria: aquí tiene un límite. */
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Socket } from 'node:net'

/** Antes de Express, que a cada petición le cuesta más que un archivo. */
export type Atender = (req: IncomingMessage, res: ServerResponse, siguiente: () => void) => void

/** Cada petición, cuando la anterior ya ha salido. Con HTTPS, la siguiente puede llegar un instante antes de saberse. */
export function deUnaEnUna(): Atender {
  const conOtraDetras = new WeakSet<Socket>()
  return ({ socket }, res, siguiente) => {
    if (res.socket) return siguiente()
    // Dos detrás no las pide ningún navegador.
    if (conOtraDetras.has(socket)) return void socket.destroy()
    conOtraDetras.add(socket)
    res.once('socket', () => {
      conOtraDetras.delete(socket)
      siguiente()
    })
  }
}

/** Sin que salga ni un byte. Si no ha salido ninguno desde el principio, Node tarda el doble en decirlo. */
const MAX_PARADA_MS = 10_000

export const cortarParadas =
  (maxMs = MAX_PARADA_MS): Atender =>
  (_req, res, siguiente) => {
    res.setTimeout(maxMs, () => {
      if (res.socket?.writableLength) res.socket.destroy()
    })
    siguiente()
  }
