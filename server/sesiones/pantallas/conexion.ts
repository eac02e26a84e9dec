/** Una pantalla conectada: qué sabe ya de cada sala y si la última vista ha salido hacia ella. */
import type { Socket } from 'socket.io'
import type { VistaComun, VistaPropia } from '#shared/vistas'
import type { Sesion } from '../sesion'
import type { VistaPantalla } from './vistas-presentador'
import type { Version, VistasSala } from './vistas-sala'

interface Sabida {
  /** El aviso de la sala con que se hizo. */
  aviso: number
}
export interface SabidaMovil extends Sabida {
  comun: Version<VistaComun>
  propia: VistaPropia
}
export interface SabidaPantalla extends Sabida {
  n: number
  vista: Version<VistaPantalla>
}

/** Dos vistas, cada una en dos partes. */
const MAX_SALIENDO = 4

export class Conexion {
  readonly socket: Socket
  /** Nuestras páginas guardan la última vista: les basta con lo que cambia. */
  readonly porCambios: boolean
  readonly moviles = new WeakMap<Sesion, SabidaMovil>()
  readonly pantallas = new WeakMap<Sesion, SabidaPantalla>()
  /** Los móviles que ya saben que la sala ha terminado. */
  readonly despedidas = new WeakSet<Sesion>()
  /** Salas con una vista pendiente de que salga la anterior. */
  readonly debidas = new Set<VistasSala>()
  /** Mensajes con vistas que aún no han salido. */
  private saliendo = 0

  constructor(socket: Socket, alSalir: (conexion: Conexion) => void) {
    this.socket = socket
    this.porCambios = socket.handshake.auth.cambios === 1
    const { conn } = socket
    const mirar = () => {
      if (!this.saliendo || !conn.transport.writable) return
      this.saliendo = 0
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
    return this.saliendo > 0
  }
  /** Ni lo más suyo pasa ya delante: quien pide vistas sin recogerlas llenaría la memoria. */
  get atascada(): boolean {
    return this.saliendo >= MAX_SALIENDO
  }
  emitir(evento: string, datos: object) {
    this.saliendo++
    this.socket.emit(evento, datos)
  }
  enviar({ texto, marco }: Preparado) {
    this.saliendo++
    // Donde el marco ya hecho no sirva (sin WebSocket), se manda el texto.
    const opciones: { compress?: boolean; wsPreEncodedFrame: Buffer[] } = { wsPreEncodedFrame: marco }
    this.socket.conn.write(texto, opciones)
  }
}

interface Preparado {
  texto: string
  marco: Buffer[]
}
/** Un mensaje con un último campo que pesa y va igual a muchas pantallas: ese se codifica una vez. */
export function preparar(evento: string, datos: object, campo: string, pesado: object): Preparado {
  const { texto, bytes } = codificar(pesado)
  const inicio = `2["${evento}",${JSON.stringify(datos).slice(0, -1)},"${campo}":`
  const cabeza = Buffer.from(`4${inicio}`)
  return { texto: inicio + texto, marco: [enmarcar(cabeza, cabeza.length + bytes.length), bytes] }
}

const codificados = new WeakMap<object, { texto: string; bytes: Buffer }>()
function codificar(x: object) {
  const hecho = codificados.get(x)
  if (hecho) return hecho
  const texto = `${JSON.stringify(x)}}]`
  const codificado = { texto, bytes: Buffer.from(texto) }
  codificados.set(x, codificado)
  return codificado
}

/**
 * Un mensaje de texto de WebSocket que mide `largo` y empieza así. El largo va en su forma más corta:
 * con otra, los navegadores cortan la conexión.
 */
function enmarcar(cabeza: Buffer, largo: number): Buffer {
  if (largo < 126) return Buffer.concat([Buffer.from([0x81, largo]), cabeza])
  const corto = largo < 65_536
  const marco = Buffer.alloc(corto ? 4 : 10)
  marco[0] = 0x81
  marco[1] = corto ? 126 : 127
  if (corto) marco.writeUInt16BE(largo, 2)
  else marco.writeBigUInt64BE(BigInt(largo), 2)
  return Buffer.concat([marco, cabeza])
}
