/** Una pantalla conectada: qué sabe ya de cada sala y si la última vista ha salido hacia ella. */
import type { Socket } from 'socket.io'
import type { VistaComun, VistaPropia } from '#shared/vistas'
import type { Sesion } from './sesion'
import type { VistaPantalla } from './vistas-presentador'
import type { Version } from './vistas-sala'

interface Sabida {
  /** El aviso de la sala con que se hizo. */
  aviso: number
}
export interface SabidaMovil extends Sabida {
  persona: string
  comun: Version<VistaComun>
  propia: VistaPropia
}
export interface SabidaPantalla extends Sabida {
  n: number
  vista: Version<VistaPantalla>
}

export class Conexion {
  readonly socket: Socket
  /** Nuestras páginas guardan la última vista: les basta con lo que cambia. */
  readonly porCambios: boolean
  readonly moviles = new WeakMap<Sesion, SabidaMovil>()
  readonly pantallas = new WeakMap<Sesion, SabidaPantalla>()
  /** Los móviles que ya saben que la sala ha terminado. */
  readonly despedidas = new WeakSet<Sesion>()
  /** Salas con una vista pendiente de que salga la anterior. */
  readonly debidas = new Set<Sesion>()
  private enviando = false

  constructor(socket: Socket, alSalir: (conexion: Conexion) => void) {
    this.socket = socket
    this.porCambios = socket.handshake.auth.cambios === 1
    const { conn } = socket
    const mirar = () => {
      if (!this.enviando || !conn.transport.writable) return
      this.enviando = false
      if (this.debidas.size) alSalir(this)
    }
    // Solo el transporte sabe cuándo sale: el «drain» de la conexión llega con la vista aún dentro.
    conn.transport.on('ready', mirar)
    conn.on('upgrade', transporte => {
      transporte.on('ready', mirar)
      setImmediate(mirar)
    })
  }

  get ocupada(): boolean {
    return this.enviando
  }
  emitir(evento: string, datos: object) {
    this.enviando = true
    this.socket.emit(evento, datos)
  }
  /** Le ha llegado una vista mandada a muchas a la vez. */
  marcarEnvio() {
    this.enviando = true
  }
}
