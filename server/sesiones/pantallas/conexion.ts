/** Una pantalla conectada: qué sabe ya de cada sala y si la última vista ha salido hacia ella. */
import type { Socket } from 'socket.io'
import type { VistaComun, VistaPropia } from '#shared/vistas'
import type { Sesion } from '../sesion'
import type { Version } from './versiones'
import type { VistaPantalla } from './vistas-presentador'

interface Sabida {
  /** El aviso de la sala con que se hizo. */
  aviso: number
}
interface SabidaMovil extends Sabida {
  comun: Version<VistaComun>
  propia: VistaPropia
}
interface SabidaPantalla extends Sabida {
  n: number
  version: Version<VistaPantalla>
}

/** Dos vistas, cada una en dos partes. */
const MAX_SALIENDO = 4
const MAX_EMPEZANDO_MS = 2000

export class Conexion {
  readonly socket: Socket
  /** Nuestras páginas guardan la última vista: les basta con lo que cambia. */
  readonly porCambios: boolean
  readonly moviles = new WeakMap<Sesion, SabidaMovil>()
  readonly pantallas = new WeakMap<Sesion, SabidaPantalla>()
  /** Con qué aviso se hizo cada vista entera, si es un cliente que no guarda nada. */
  readonly enteras = new WeakMap<Sesion, Map<string, number>>()
  /** Los móviles que ya saben que la sala ha terminado. */
  readonly despedidas = new WeakSet<Sesion>()
  /** Salas con una vista pendiente de que salga la anterior. */
  readonly debidas = new Set<Sesion>()
  /** Lo que pesan las vistas enteras que aún no han salido. */
  readonly cargas: [Sesion, bytes: number][] = []
  /** Ha empezado sin WebSocket y puede estar a punto de tenerlo: casi todos los clientes lo hacen así. */
  empezando = false
  /** Mensajes con vistas que aún no han salido. */
  private saliendo = 0

  constructor(socket: Socket, alSalir: () => void) {
    this.socket = socket
    this.porCambios = socket.handshake.auth.cambios === 1
    const { conn } = socket
    const mirar = () => {
      if (!this.saliendo || !conn.transport.writable) return
      this.saliendo = 0
      alSalir()
    }
    // Solo el transporte sabe cuándo sale: el «drain» de la conexión llega con la vista aún dentro.
    conn.transport.on('ready', mirar)
    conn.on('upgrade', transporte => {
      transporte.on('ready', mirar)
      setImmediate(mirar)
    })
    if (this.porCambios || this.porTrozos) return
    this.empezando = true
    const empezada = () => {
      clearTimeout(reloj)
      this.empezando = false
      alSalir()
    }
    const reloj = setTimeout(empezada, MAX_EMPEZANDO_MS).unref()
    conn.once('upgrade', empezada)
  }

  /** Aún no le toca otra. Lo más suyo pasa delante, pero no sin fin: quien no recoge nada llenaría la memoria. */
  ocupada(sinEsperar: boolean): boolean {
    return this.saliendo >= (sinEsperar ? MAX_SALIENDO : 1)
  }
  emitir(evento: string, datos: object) {
    this.saliendo++
    this.socket.emit(evento, datos)
  }
  get porTrozos(): boolean {
    return this.socket.conn.transport.name === 'websocket'
  }
  /** Un mensaje en trozos ya codificados: uno suyo, otro que mil pantallas comparten sin copiarlo, y así hasta el final. */
  escribir(trozos: Buffer[]) {
    this.saliendo++
    const { conn } = this.socket
    if (!this.porTrozos) {
      conn.write(Buffer.concat(trozos).toString(), { compress: false })
      return
    }
    for (let i = 0; i < trozos.length; i += 2) {
      const [suyo, comun] = [trozos.slice(i, i + 1), trozos.slice(i + 1, i + 2)]
      const bytes = [...suyo, ...comun].reduce((suma, trozo) => suma + trozo.length, 0)
      const marco = cabecera(bytes, i === 0, i + 2 >= trozos.length)
      const opciones: { compress?: boolean; wsPreEncodedFrame: Buffer[] } = {
        wsPreEncodedFrame: [Buffer.concat([marco, ...suyo]), ...comun],
      }
      // El texto solo haría falta sin WebSocket.
      conn.write(' ', opciones)
    }
  }
}

/** Lo que en Engine.IO va delante de cada mensaje. */
const MENSAJE = Buffer.from('4')

/**
 * La del marco de WebSocket con un trozo de un mensaje. El largo va en su forma más corta: con otra, los navegadores
 * cortan la conexión.
 */
function cabecera(bytes: number, esPrimero: boolean, esUltimo: boolean): Buffer {
  const largo = bytes + (esPrimero ? MENSAJE.length : 0)
  const corta = largo < 126
  const media = largo < 65_536
  const marco = Buffer.alloc(corta ? 2 : media ? 4 : 10)
  marco[0] = (esPrimero ? 1 : 0) | (esUltimo ? 0x80 : 0)
  marco[1] = corta ? largo : media ? 126 : 127
  if (!corta && media) marco.writeUInt16BE(largo, 2)
  if (!media) marco.writeBigUInt64BE(BigInt(largo), 2)
  return esPrimero ? Buffer.concat([marco, MENSAJE]) : marco
}
