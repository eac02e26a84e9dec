/** Cuántas conexiones tiene cada visitante, y cuánto puede dejar una en la memoria sin pedirlo ni recogerlo. */
import type { IncomingHttpHeaders, IncomingMessage, Server } from 'node:http'
import type { Socket } from 'node:net'
import type { Duplex } from 'node:stream'
import { urlPublica, visitanteDe } from '../red'
import { rechazarMigas } from './cuerpos'
import type { Atender } from './entrada'
import { leerACuentaDe } from './lectura'
import { turnos } from './turnos'

/** Una sala de cinco mil puede llegar entera desde una dirección, y cada móvil abre varias. */
const MAX_DE_UN_VISITANTE = 20_000

/** Ningún navegador manda tantas. Leer miles de vacías cuesta más que contestar. */
const MAX_CABECERAS = 200

interface Suyas<C> {
  readonly visitante: string
  cuantas: number
  /** Desde la que más tiempo lleva sin pedir nada. */
  readonly calladas: Set<C>
}

/**
 * Lo que cada visitante tiene abierto. Si es demasiado, deja su sitio lo suyo que lleva más tiempo callado, y no quien
 * llega: desde la misma dirección puede venir un colegio entero.
 */
export class Abiertas<C extends object> {
  private readonly deCada = new Map<string, Suyas<C>>()
  /** Entre cuáles está cada una. */
  private readonly entre = new WeakMap<C, Suyas<C>>()
  private readonly maximo: number
  private readonly cerrar: (una: C) => void

  constructor(maximo: number, cerrar: (una: C) => void) {
    this.maximo = maximo
    this.cerrar = cerrar
  }

  abrir(visitante: string, una: C) {
    const suyas = this.deCada.get(visitante) ?? { visitante, cuantas: 0, calladas: new Set() }
    this.deCada.set(visitante, suyas)
    this.entre.set(una, suyas)
    suyas.calladas.add(una)
    if (++suyas.cuantas <= this.maximo) return
    const [vieja = una] = suyas.calladas
    suyas.calladas.delete(vieja)
    this.cerrar(vieja)
  }

  /** Acaba de pedir algo. */
  pide(una: C) {
    const calladas = this.entre.get(una)?.calladas
    if (calladas?.delete(una)) calladas.add(una)
  }

  /** Ya no deja su sitio a nadie. */
  seQueda(una: C) {
    this.entre.get(una)?.calladas.delete(una)
  }

  /** Ya no cuenta. */
  soltar(una: C) {
    const suyas = this.entre.get(una)
    if (!suyas) return
    this.entre.delete(una)
    suyas.calladas.delete(una)
    if (--suyas.cuantas === 0) this.deCada.delete(suyas.visitante)
  }
}

export function vigilarConexiones(servidor: Server, maximo = maximoDeConexiones()) {
  const abiertas = new Abiertas<Socket>(maximo, conexion => conexion.destroy())
  servidor.maxHeadersCount = MAX_CABECERAS
  function contar(conexion: Socket, headers: IncomingHttpHeaders) {
    conexion.once('close', () => abiertas.soltar(conexion))
    abiertas.abrir(visitanteDe({ headers, socket: conexion }), conexion)
  }

  servidor.on('connection', (conexion: Socket) => {
    turnos.llegaConexion()
    cortarSorda(conexion)
    if (urlPublica() === null) contar(conexion, {})
    // Aparte de quien ya está en una sala y habla desde la misma dirección.
    leerACuentaDe(`${visitanteDe({ headers: {}, socket: conexion })} pide`, conexion)
  })
  servidor.on('request', (peticion: IncomingMessage) => {
    abiertas.pide(sinCifrar(peticion.socket))
    rechazarMigas(peticion)
  })
  servidor.on('upgrade', ({ headers }, socket: Socket) => {
    const conexion = sinCifrar(socket)
    // Detrás de un proxy todas son suyas; las que duran dicen de quién vienen.
    if (urlPublica() !== null) contar(conexion, headers)
    // De las de tiempo real, las calladas se cuentan aparte.
    abiertas.seQueda(conexion)
  })
}

const debajo = new WeakMap<Duplex, Socket>()

/** Con HTTPS, la que hay debajo: es la que se abrió. */
export const sinCifrar = <C extends Duplex>(conexion: C): C | Socket => debajo.get(conexion) ?? conexion

/** Desde ahora, `cifrada` viene de donde viene `conexion`, y va a su cuenta. */
export function cifrarSobre(conexion: Socket, cifrada: Socket) {
  debajo.set(cifrada, conexion)
  const { remoteAddress, localPort } = conexion
  Object.defineProperties(cifrada, {
    remoteAddress: { value: remoteAddress },
    localPort: { value: localPort },
  })
}

/** El sistema tampoco deja abrir sin fin a este proceso. */
function maximoDeConexiones(): number {
  const { userLimits } = process.report.getReport() as { userLimits?: { open_files?: { soft?: unknown } } }
  const delSistema = Number(userLimits?.open_files?.soft) || Number.POSITIVE_INFINITY
  return Math.min(MAX_DE_UN_VISITANTE, delSistema * 0.75)
}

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

/** Sin que pase ni un byte. Si no ha salido ninguno desde el principio, Node tarda el doble en decirlo. */
const MAX_PARADA_MS = 10_000

/** Corta a quien no recoge la respuesta y a quien no acaba de mandar lo que ya se está leyendo. */
export const cortarParadas =
  (maxMs = MAX_PARADA_MS): Atender =>
  (req, res, siguiente) => {
    res.setTimeout(maxMs, () => {
      if (res.socket?.writableLength || (req.readableFlowing && !req.complete)) res.destroy()
    })
    siguiente()
  }

/** Quien no recoge lo que se le manda lo deja en nuestra memoria: a los veinte segundos se corta. */
const CADA_MS = 5000
const VECES = 4

/** Lo que el sistema aún no ha aceptado de lo último escrito. Node lo mira igual para sus propias esperas. */
const porSalir = (conexion: Socket): number =>
  (conexion as unknown as { _handle?: { writeQueueSize: number } })._handle?.writeQueueSize ?? 0

export function cortarSorda(conexion: Socket) {
  let antes = 0
  let iguales = 0
  const reloj = setInterval(() => {
    const ahora = porSalir(conexion)
    iguales = ahora && ahora === antes ? iguales + 1 : 0
    antes = ahora
    if (iguales === VECES) conexion.destroy()
  }, CADA_MS)
  reloj.unref()
  conexion.once('close', () => clearInterval(reloj))
}
