/** Frena a quien pide demasiado en tiempo real, antes de mirar qué pide. */
import type { IncomingMessage } from 'node:http'
import type { Socket } from 'socket.io'
import type { Acuse } from '#shared/sesion'
import { exentaDeLimites, nuevoLimitador } from '../limites'
import { ipHandshake } from '../red'

const DEMASIADO_RAPIDO: Acuse = {
  ok: false,
  error: 'demasiado_rapido',
  mensaje: 'Vas demasiado rápido. Espera un momento y vuelve a intentarlo.',
}

/** Peticiones seguidas sin recoger ninguna contestación: todas esperan en la memoria. */
const MAX_SIN_RECOGER = 1000

/** Una conexión que no dice nada ocupa memoria más de un minuto, y abrirlas no cuesta. Devuelve si cabe otra. */
export function contarConexiones() {
  const abiertas = nuevoLimitador(3000, 60_000)
  return ({ headers, socket }: IncomingMessage): boolean => {
    const ip = ipHandshake({ address: socket.remoteAddress ?? '', headers })
    return exentaDeLimites(ip) || abiertas.permitir(ip)
  }
}

/** Con lo que devuelve se vigila cada conexión nueva. */
export function crearFrenos() {
  /** Por dirección, entre todas sus conexiones. */
  const ventanas = new Map([
    ['participante:unirse', nuevoLimitador(300, 60_000)],
    ['presentador:crear', nuevoLimitador(30, 10 * 60_000)],
  ])
  return (socket: Socket) => {
    const fichas = new Fichas()
    const ip = ipHandshake(socket.handshake)
    const { conn } = socket
    let sinRecoger = 0
    conn.on('drain', () => {
      sinRecoger = 0
    })
    socket.use(([evento, ...resto], seguir) => {
      if (++sinRecoger > MAX_SIN_RECOGER) return conn.close(true)
      // También se puede mandar un número por nombre, y nadie lo atiende.
      if (typeof evento !== 'string') return
      const ventana = ventanas.get(evento)
      const cabe =
        (evento.startsWith('presentador:') || fichas.gastar()) &&
        (!ventana || exentaDeLimites(ip) || ventana.permitir(ip))
      if (cabe) return seguir()
      // Un error dado a `seguir` no llegaría al móvil.
      const acusar = resto.at(-1)
      if (typeof acusar === 'function') acusar(DEMASIADO_RAPIDO)
    })
  }
}

/** Lo que un móvil puede pedir seguido: 40 peticiones, y 20 más cada segundo. */
class Fichas {
  private quedan = 40
  private ultimo = performance.now()

  gastar(): boolean {
    // No la hora: si el ordenador la atrasa, callaría a toda la sala.
    const ahora = performance.now()
    this.quedan = Math.min(40, this.quedan + ((ahora - this.ultimo) / 1000) * 20)
    this.ultimo = ahora
    if (this.quedan < 1) return false
    this.quedan--
    return true
  }
}
