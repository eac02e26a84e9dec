/** Quien manda muchísimo de golpe no para a los demás: hay un solo hilo, y lo que llega se atiende por trozos. */
import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import type { Socket } from 'socket.io'
import { type ServerOptions, WebSocket, WebSocketServer } from 'ws'
import { tieneMasPiezas } from '../json'
import { Cola } from './cola'
import type { Atender } from './conexiones'
import { contarCuerpo, MAX_SIN_CUENTA, pesoDe } from './cuerpos'
import { pocasALaVez } from './entrada'
import { quienPide } from './quien'

/** Un trozo así de grande tiene más detrás. */
const TROZO_GRANDE = 16_384
/** Ninguna pantalla junta tantos en una petición HTTP. */
const MAX_MENSAJES = 200
const ENTRE_MENSAJES = 0x1e
/** Lo más enredado que manda una pantalla no llega a cien. */
const MAX_PIEZAS = 2000

/** Lo que se lee seguido de todos. */
const SEGUIDO_MS = 10
/** Ninguna pantalla tiene tantos esperando. */
const MAX_ESPERAN = 15

/** Los mensajes de miles de conexiones pueden llegar a la vez: entender cada uno cuesta, y las salas pasan entre medias. */
class Lecturas {
  private readonly cola = new Cola()
  private hasta = 0
  private vuelta: NodeJS.Immediate | undefined

  leer(quien: string, tarea: () => void) {
    this.vuelta ??= this.empezar()
    if (this.cola.vacia && performance.now() < this.hasta) tarea()
    else this.cola.poner(quien, tarea)
  }

  private empezar() {
    this.hasta = performance.now() + SEGUIDO_MS
    return setImmediate(() => {
      this.vuelta = this.cola.vacia ? undefined : this.empezar()
      while (performance.now() < this.hasta && this.cola.seguir());
    })
  }
}
const lecturas = new Lecturas()

/** Sus mensajes se leen de uno en uno, cuando le toca a quien los manda. */
class PorTurnos extends WebSocket {
  quien = ''
  private readonly esperan: (() => void)[] = []
  private cortada = false

  override emit(evento: string | symbol, ...datos: unknown[]): boolean {
    // Cerrarse también espera: lo último que mandó va delante.
    if (evento !== 'message' && evento !== 'close') return super.emit(evento, ...datos)
    // Lo que ya estaba leído sigue saliendo después de cortarla.
    if (this.cortada && evento === 'message') return true
    const cuantos = this.esperan.push(() => super.emit(evento, ...datos))
    if (cuantos === 1) this.pedirTurno()
    if (cuantos > MAX_ESPERAN && !this.cortada) {
      this.cortada = true
      this.terminate()
    }
    return true
  }

  /** Tras cada uno va detrás de las demás conexiones: desde la misma dirección puede hablar una clase entera. */
  private pedirTurno() {
    lecturas.leer(this.quien, () => {
      this.esperan[0]?.()
      this.esperan.shift()
      if (this.esperan.length) this.pedirTurno()
    })
  }
}

/** De cada conexión se atiende un mensaje por vuelta: quien manda mil de golpe espera él, y no las salas. */
export class UnoPorVuelta extends WebSocketServer {
  constructor(opciones: ServerOptions) {
    super({ ...opciones, allowSynchronousEvents: false, WebSocket: PorTurnos })
  }

  override handleUpgrade(
    ...[peticion, conexion, principio, listo]: Parameters<WebSocketServer['handleUpgrade']>
  ) {
    super.handleUpgrade(peticion, conexion, principio, (ws, req) => {
      if (ws instanceof PorTurnos) ws.quien = quienPide(peticion)
      leerPocoAPoco(ws, conexion)
      listo(ws, req)
    })
  }
}

/** Entre todas las conexiones: así acaba de llegar, como mucho, un mensaje enorme por vuelta. */
const TROZOS_POR_VUELTA = 16
const esperan: (() => void)[] = []
function darPaso() {
  for (const seguir of esperan.splice(0, TROZOS_POR_VUELTA)) seguir()
  if (esperan.length) setImmediate(darPaso)
}

/** Lo largo se lee por trozos, y solo de quien va recogiendo lo que se le contesta. */
export function leerPocoAPoco(ws: Pick<WebSocket, 'pause' | 'resume'>, conexion: Duplex) {
  const seguir = () => {
    if (conexion.writableNeedDrain) conexion.once('drain', seguir)
    else ws.resume()
  }
  conexion.on('data', (trozo: Buffer) => {
    if (trozo.length < TROZO_GRANDE) return
    ws.pause()
    if (esperan.push(seguir) === 1) setImmediate(darPaso)
  })
}

/** Sin WebSocket los mensajes llegan juntos, y se atienden seguidos. Los enormes, además, pocos a la vez. */
export function recibirJuntos(limite: number): Atender {
  const hacerSitio = pocasALaVez(4, 5000)
  return (peticion, res, seguir) => {
    const leer = () => {
      contarCuerpo(peticion, res, limite)
      limitarMensajes(peticion)
      seguir()
    }
    if (pesoDe(peticion, limite) > MAX_SIN_CUENTA) hacerSitio(peticion, res, leer)
    else leer()
  }
}

export function limitarMensajes(peticion: IncomingMessage) {
  let mensajes = 0
  peticion.on('data', (trozo: Buffer) => {
    for (let i = trozo.indexOf(ENTRE_MENSAJES); i >= 0; i = trozo.indexOf(ENTRE_MENSAJES, i + 1)) mensajes++
    if (mensajes > MAX_MENSAJES) peticion.destroy()
  })
}

/** Un mensaje hecho solo para que montarlo cueste no se monta: vacío no vale, y su conexión se cierra. */
export function rechazarEnredos(conexion: Socket['conn']) {
  conexion.on('packet', (paquete: { data?: unknown }) => {
    if (typeof paquete.data === 'string' && tieneMasPiezas(paquete.data, MAX_PIEZAS)) paquete.data = ''
  })
}
