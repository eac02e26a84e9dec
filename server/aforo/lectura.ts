/**
 * Lo que llega por cualquier conexión, sea lo que sea, se entiende por turnos. Miles pueden mandar algo en el mismo instante,
 * y mandarlo cuesta mucho menos que entenderlo.
 */
import type { Duplex } from 'node:stream'
import { Cola } from './cola'

/** Lo que se entiende seguido de todos. */
const SEGUIDO_MS = 10
/**
 * Cada trozo se entiende a bocados, cada uno el doble que el anterior: caben miles de peticiones, y a la tercera la conexión
 * ya está cortada.
 */
const PRIMER_BOCADO = 512
const MAX_BOCADO = 8192
/** Un trozo así de grande tiene más detrás. */
const TROZO_GRANDE = 16_384

const cola = new Cola()
let hasta = 0
let empezada = false

function empezarVuelta() {
  empezada = true
  hasta = performance.now() + SEGUIDO_MS
  setImmediate(() => {
    empezada = false
    if (!cola.vacia) empezarVuelta()
    while (performance.now() < hasta && cola.seguir());
  })
}

function leer(quien: string, tarea: () => void, sigue = false) {
  if (!empezada) empezarVuelta()
  if (cola.vacia && performance.now() < hasta) tarea()
  else cola.poner(quien, tarea, sigue)
}

/** Lo de una conexión, de uno en uno. Tras cada uno va detrás de las demás: de la misma dirección puede llegar una clase. */
export class Fila {
  private tareas: (() => void)[] = []
  quien: string

  constructor(quien = '') {
    this.quien = quien
  }

  get esperan(): number {
    return this.tareas.length
  }

  /** `sigue`: es lo primero de algo que ya ha esperado su vez. */
  poner(tarea: () => void, sigue = false) {
    if (this.tareas.push(tarea) === 1) this.pedirTurno(sigue)
  }

  private pedirTurno(sigue = false) {
    const hacer = () => {
      this.tareas[0]?.()
      this.tareas.shift()
      if (this.tareas.length) this.pedirTurno()
    }
    leer(this.quien, hacer, sigue)
  }
}

const llegadas = new WeakMap<Duplex, Llegada>()

/** Desde ahora, lo que llegue por ella va a cuenta de `quien`. */
export function leerACuentaDe(quien: string, conexion: Duplex) {
  const llegada = llegadas.get(conexion)
  if (llegada) llegada.quien = quien
  else llegadas.set(conexion, new Llegada(conexion, quien))
}

/** Se pone delante de quien escucha una conexión: le da lo que llega cuando toca, y lo guarda cuando no lo quiere. */
class Llegada {
  quien: string
  readonly conexion: Duplex
  private readonly emitir: Duplex['emit']
  private readonly dejarPasar: Duplex['resume']
  /** Sin entender todavía; `null` es el final, que puede llegar antes de que se quiera lo demás. */
  private readonly trozos: (Buffer | null)[] = []
  private bocado = PRIMER_BOCADO
  private pedido = false
  private laQuieren = true
  private atascada = false

  constructor(conexion: Duplex, quien: string) {
    this.conexion = conexion
    this.quien = quien
    const { emit, pause, resume } = conexion
    this.emitir = emit.bind(conexion)
    this.dejarPasar = resume.bind(conexion)
    conexion.emit = (evento: string, ...datos: unknown[]) => {
      if (evento !== 'data' && evento !== 'end') return this.emitir(evento, ...datos)
      this.trozos.push(evento === 'end' ? null : (datos[0] as Buffer))
      this.bocado = PRIMER_BOCADO
      this.seguir()
      // Mientras espera, lo que viene detrás se queda en la red y no en la memoria.
      if (this.trozos.length) pause.call(conexion)
      return true
    }
    conexion.pause = () => {
      this.laQuieren = false
      return pause.call(conexion)
    }
    conexion.resume = () => {
      this.laQuieren = true
      // Ya tiene quien la escuche.
      if (conexion.readableFlowing === null) pause.call(conexion)
      process.nextTick(() => this.seguir())
      return conexion
    }
    conexion.unshift = (trozo: Buffer) => {
      this.trozos.unshift(trozo)
      return true
    }
    // Sin nadie más que escuche, Node lee lo de HTTP sin pasar por aquí.
    const nadie = () => {}
    conexion.on('data', nadie).off('data', nadie)
  }

  private seguir() {
    if (!this.laQuieren || this.atascada) return
    if (this.trozos.length) this.pedirTurno()
    else this.dejarPasar()
  }

  private pedirTurno() {
    if (this.pedido) return
    this.pedido = true
    leer(this.quien, () => {
      this.entender()
      this.pedido = false
      this.seguir()
    })
  }

  private entender() {
    const { conexion, trozos } = this
    while (this.laQuieren && !this.atascada) {
      const { bocado } = this
      this.bocado = Math.min(bocado * 2, MAX_BOCADO)
      const trozo = trozos.shift()
      if (trozo === undefined || conexion.destroyed) return
      if (trozo === null) return void this.emitir('end')
      const cabe = trozo.length < bocado * 2
      if (!cabe) trozos.unshift(trozo.subarray(bocado))
      this.emitir('data', cabe ? trozo : trozo.subarray(0, bocado))
      // Cambia de manos: lo demás es para quien la escuche después.
      if (conexion.readableFlowing === null) this.laQuieren = false
      if (trozo.length >= TROZO_GRANDE && conexion.writableNeedDrain) this.esperarQueRecoja()
      if (performance.now() > hasta) return
    }
  }

  /** De quien no recoge lo que se le contesta no se lee más. */
  private esperarQueRecoja() {
    this.atascada = true
    this.conexion.once('drain', () => {
      this.atascada = false
      this.seguir()
    })
  }
}
