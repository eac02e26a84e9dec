/** Un móvil en la red: pide, espera su acuse y cuenta lo que le llega. */
import { once } from 'node:events'
import { io, type Socket } from 'socket.io-client'
import { WebSocket } from 'ws'
import type { Acuse } from '#shared/sesion'
import type { VistaParticipante } from '#shared/vistas'
import { recibirVistas } from '@/components/comun/receptor'

const ESPERA_MS = 60_000

export abstract class Movil {
  bytes = 0
  mensajes = 0

  protected abstract conectar(): Promise<unknown>
  protected abstract emitir(evento: string, datos: object): Promise<Acuse>
  abstract desconectar(): void

  /** Lo que tarda el acuse, con la petición ya en camino. */
  async pedir<T extends object>(evento: string, datos: object): Promise<[ms: number, datos: T]> {
    await this.conectar()
    const desde = performance.now()
    const acuse = await this.emitir(evento, datos)
    if (!acuse.ok) throw new Error(`${evento}: ${acuse.mensaje}`)
    return [performance.now() - desde, acuse as T]
  }
  protected contar(bytes: number) {
    this.bytes += bytes
    this.mensajes++
  }
}

/** Compone su vista: con el receptor de nuestras páginas o como un cliente cualquiera. */
export class MovilAtento extends Movil {
  private readonly socket: Socket
  vista: VistaParticipante | undefined

  constructor(direccion: string, nuestro: boolean) {
    super()
    const auth = nuestro ? { cambios: 1 } : {}
    this.socket = io(direccion, { forceNew: true, autoConnect: false, transports: ['websocket'], auth })
    if (nuestro) recibirVistas(this.socket)
    this.socket.on('participante:vista', (vista: VistaParticipante) => {
      this.vista = vista
    })
    this.socket.io.on('open', () =>
      this.socket.io.engine.on('data', (datos: string) => this.contar(Buffer.byteLength(datos))),
    )
  }
  protected async conectar() {
    if (this.socket.connected) return
    this.socket.connect()
    await new Promise<void>(resolver => this.socket.once('connect', resolver))
  }
  protected emitir(evento: string, datos: object): Promise<Acuse> {
    return this.socket.timeout(ESPERA_MS).emitWithAck(evento, datos)
  }
  desconectar() {
    this.socket.disconnect()
    this.vista = undefined
  }
}

/** Recibe lo mismo, pero solo lee sus acuses: miles de receptores no caben en una máquina. */
export class MovilMudo extends Movil {
  private readonly direccion: string
  private ws: WebSocket | undefined
  private readonly esperan = new Map<number, (acuse: Acuse) => void>()
  private ultimo = 0

  constructor(direccion: string) {
    super()
    this.direccion = `${direccion.replace('http', 'ws')}/socket.io/?EIO=4&transport=websocket`
  }
  protected async conectar() {
    if (this.ws) return
    const ws = new WebSocket(this.direccion, { perMessageDeflate: false })
    this.ws = ws
    const dentro = new Promise<void>(resolver =>
      ws.on('message', (mensaje: Buffer) => {
        this.contar(mensaje.length)
        const tipo = mensaje.toString('latin1', 0, 2)
        if (tipo === '2') ws.send('3')
        else if (tipo === '40') resolver()
        else if (tipo === '43') this.acusar(mensaje.toString('utf8', 2))
      }),
    )
    await once(ws, 'open')
    ws.send('40{"cambios":1}')
    await dentro
  }
  protected emitir(evento: string, datos: object): Promise<Acuse> {
    return new Promise((resolver, rechazar) => {
      const id = ++this.ultimo
      const reloj = setTimeout(rechazar, ESPERA_MS, new Error(`${evento}: sin acuse`))
      this.esperan.set(id, acuse => {
        clearTimeout(reloj)
        resolver(acuse)
      })
      this.ws?.send(`42${id}${JSON.stringify([evento, datos])}`)
    })
  }
  private acusar(texto: string) {
    const lista = texto.indexOf('[')
    const id = Number(texto.slice(0, lista))
    this.esperan.get(id)?.(JSON.parse(texto.slice(lista))[0])
    this.esperan.delete(id)
  }
  desconectar() {
    this.ws?.close()
    this.ws = undefined
  }
}
