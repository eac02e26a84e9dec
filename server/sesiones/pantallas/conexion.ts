/** Una pantalla conectada: qué sabe ya de cada sala y si la última vista ha salido hacia ella. */
import type { Socket } from 'socket.io'
import type { VistaComun, VistaPropia } from '#shared/vistas'
import type { Sesion } from '../sesion'
import type { VistaPantalla } from './vistas-presentador'
import type { Version } from './vistas-sala'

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
  /** Un mensaje en trozos ya codificados, sin copiarlos: así mil pantallas comparten los mismos. */
  escribir(trozos: Buffer[]) {
    this.saliendo++
    const { conn } = this.socket
    if (trozos.length === 1 || !this.porTrozos) {
      conn.write(Buffer.concat(trozos).toString(), { compress: false })
      return
    }
    const ultimo = trozos.length
    // El texto solo haría falta sin WebSocket.
    for (const [i, trozo] of [MENSAJE, ...trozos].entries())
      this.pasar(' ', [cabecera(trozo.length, i === 0, i === ultimo), trozo])
  }
  enviar({ texto, marco }: Preparado) {
    this.saliendo++
    // Donde el marco ya hecho no sirva (sin WebSocket), se manda el texto.
    this.pasar(texto, marco)
  }

  private pasar(texto: string, marco: Buffer[]) {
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
  const largo = cabeza.length + bytes.length
  return { texto: inicio + texto, marco: [Buffer.concat([cabecera(largo, true, true), cabeza]), bytes] }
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

/** En Engine.IO, lo que va delante de cada mensaje. */
const MENSAJE = Buffer.from('4')

/**
 * La de un trozo de un texto de WebSocket. El largo va en su forma más corta: con otra, los navegadores cortan la
 * conexión.
 */
function cabecera(largo: number, esPrimero: boolean, esUltimo: boolean): Buffer {
  const corta = largo < 126
  const media = largo < 65_536
  const bytes = Buffer.alloc(corta ? 2 : media ? 4 : 10)
  bytes[0] = (esPrimero ? 1 : 0) | (esUltimo ? 0x80 : 0)
  bytes[1] = corta ? largo : media ? 126 : 127
  if (!corta && media) bytes.writeUInt16BE(largo, 2)
  if (!media) bytes.writeBigUInt64BE(BigInt(largo), 2)
  return bytes
}
