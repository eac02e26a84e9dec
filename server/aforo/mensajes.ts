/** Quien manda muchísimo de golpe no para a los demás: hay un solo hilo, y lo que llega se atiende por trozos. */
import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import type { Socket } from 'socket.io'
import { type ServerOptions, WebSocket, WebSocketServer } from 'ws'
import { tieneMasPiezas } from '../json'
import { sinCifrar } from './conexiones'
import { contarCuerpo, MAX_SIN_CUENTA, pesoDe } from './cuerpos'
import { type Atender, pocasALaVez } from './entrada'
import { Fila, leerACuentaDe } from './lectura'
import { quienPide } from './quien'
import { Retenido } from './retenido'

/** Ninguna pantalla junta tantos en una petición HTTP. */
const MAX_MENSAJES = 200
const ENTRE_MENSAJES = 0x1e
/** Lo más enredado que manda una pantalla no llega a cien. */
const MAX_PIEZAS = 2000

/** Ninguna pantalla tiene tantos esperando. */
const MAX_ESPERAN = 15

/** De un solo mensaje. Los navegadores los parten cada muchos KB; de una letra en una letra ocuparían cien veces más. */
const MAX_FRAGMENTOS = 256
/** Lo que ocupa guardar un trozo, aunque sea de una letra. */
const PESO_TROZO = 200

/** De una dirección, entre mensajes sin acabar y sin atender: caben las fotos de una sala de miles. */
const MAX_A_MEDIAS = 2 ** 29

/** Sus mensajes se leen de uno en uno, cuando le toca a quien los manda. */
class PorTurnos extends WebSocket {
  private readonly fila = new Fila()
  private aMedias: Retenido<PorTurnos> | undefined
  /** Bytes llegados de lo que aún no se ha atendido. */
  private pesa = 0
  /** Lo que acaba de llegar ya ha esperado su vez: su primer mensaje no espera otra. */
  private acabaDeLlegar = false
  private cortada = false

  override emit(evento: string | symbol, ...datos: unknown[]): boolean {
    // Cerrarse también espera: lo último que mandó va delante.
    if (evento !== 'message' && evento !== 'close') return super.emit(evento, ...datos)
    // Lo que ya estaba leído sigue saliendo después de cortarla.
    if (this.cortada && evento === 'message') return true
    const atender = () => {
      const quedan = evento === 'message' && this.fila.esperan > 1
      this.pesar(quedan ? -(datos[0] as Buffer).length : -this.pesa)
      super.emit(evento, ...datos)
    }
    this.fila.poner(atender, this.acabaDeLlegar)
    this.acabaDeLlegar = false
    if (this.fila.esperan > MAX_ESPERAN && !this.cortada) {
      this.cortada = true
      // Cortar miles a la vez también cuesta.
      this.fila.poner(() => this.terminate())
    }
    return true
  }

  cuentaDe(quien: string, conexion: Duplex, aMedias: Retenido<PorTurnos>) {
    this.fila.quien = quien
    this.aMedias = aMedias
    conexion.on('data', (trozo: Buffer) => {
      this.acabaDeLlegar = true
      this.pesar(trozo.length + PESO_TROZO)
    })
    leerACuentaDe(quien, sinCifrar(conexion))
  }

  private pesar(mas: number) {
    this.pesa += mas
    if (this.pesa > MAX_SIN_CUENTA) this.aMedias?.poner(this.fila.quien, this, { byteLength: this.pesa })
    else this.aMedias?.quitar(this)
  }
}

/** De cada conexión se atiende un mensaje por vuelta: quien manda mil de golpe espera él, y no las salas. */
export class UnoPorVuelta extends WebSocketServer {
  private readonly aMedias: Retenido<PorTurnos>

  constructor(opciones: ServerOptions, maxAMedias = MAX_A_MEDIAS) {
    super({ ...opciones, allowSynchronousEvents: false, maxFragments: MAX_FRAGMENTOS, WebSocket: PorTurnos })
    this.aMedias = new Retenido(maxAMedias, ws => ws.terminate())
  }

  override handleUpgrade(
    ...[peticion, conexion, principio, listo]: Parameters<WebSocketServer['handleUpgrade']>
  ) {
    super.handleUpgrade(peticion, conexion, principio, (ws, req) => {
      if (ws instanceof PorTurnos) ws.cuentaDe(quienPide(peticion), conexion, this.aMedias)
      listo(ws, req)
    })
  }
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

/** Sus mensajes llegan disfrazados de formulario, donde no se cuentan; ninguna de nuestras páginas habla así. */
export const esJsonp = (peticion: IncomingMessage & { _query?: Record<string, string> }): boolean =>
  peticion._query?.j !== undefined

export function limitarMensajes(peticion: IncomingMessage) {
  let mensajes = 0
  peticion.on('data', (trozo: Buffer) => {
    for (let i = trozo.indexOf(ENTRE_MENSAJES); i >= 0; i = trozo.indexOf(ENTRE_MENSAJES, i + 1)) mensajes++
    if (mensajes > MAX_MENSAJES) peticion.destroy()
  })
}

/** Con lo que dice al entrar se queda mientras siga: basta para decir cómo quiere las vistas. */
const MAX_SALUDO = 1000
const esSaludoLargo = (mensaje: string) => mensaje.startsWith('0') && mensaje.length > MAX_SALUDO

/**
 * Un mensaje hecho solo para que montarlo cueste no se monta: su conexión se cierra, porque «?» no vale. Tampoco lo que no es
 * texto: ninguna página lo manda, y se guardaría hasta que llegase el resto.
 */
export function rechazarEnredos(conexion: Socket['conn']) {
  conexion.on('packet', (paquete: { data?: unknown }) => {
    const { data = '' } = paquete
    if (typeof data !== 'string' || esSaludoLargo(data) || tieneMasPiezas(data, MAX_PIEZAS))
      paquete.data = '?'
  })
}
