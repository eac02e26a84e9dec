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

function leer(quien: string, tarea: () => void) {
  if (!empezada) empezarVuelta()
  if (cola.vacia && performance.now() < hasta) tarea()
  else cola.poner(quien, tarea)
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

  poner(tarea: () => void) {
    if (this.tareas.push(tarea) === 1) this.pedirTurno()
  }

  private pedirTurno() {
    leer(this.quien, () => {
      this.tareas[0]?.()
      this.tareas.shift()
      if (this.tareas.length) this.pedirTurno()
    })
  }
}

const filas = new WeakMap<Duplex, Fila>()

/** Desde ahora, lo que llegue por ella va a cuenta de `quien`. */
export function leerACuentaDe(quien: string, conexion: Duplex) {
  const fila = filas.get(conexion)
  if (fila) fila.quien = quien
  else ponerEnFila(conexion, new Fila(quien))
}

function ponerEnFila(conexion: Duplex, fila: Fila) {
  filas.set(conexion, fila)
  const emitir = conexion.emit
  conexion.emit = (evento: string, ...datos: unknown[]) => {
    if (evento !== 'data' && evento !== 'end') return emitir.call(conexion, evento, ...datos)
    let parada = false
    fila.poner(() => {
      if (parada) conexion.resume()
      if (evento === 'end') emitir.call(conexion, evento)
      else entender(datos[0] as Buffer)
    })
    // Mientras espera, lo que viene detrás se queda en la red y no en la memoria.
    parada = fila.esperan > 0
    if (parada) conexion.pause()
    return true
  }
  function entender(trozo: Buffer) {
    let desde = 0
    for (let bocado = PRIMER_BOCADO; desde < trozo.length && !conexion.destroyed; bocado *= 2) {
      // Quien la escucha no quiere más por ahora, o ya es otro.
      if (desde && !conexion.readableFlowing) return void conexion.unshift(trozo.subarray(desde))
      emitir.call(conexion, 'data', trozo.subarray(desde, desde + bocado))
      desde += bocado
    }
    if (trozo.length < TROZO_GRANDE || !conexion.writableNeedDrain) return
    // De quien no recoge lo que se le contesta no se lee más.
    conexion.pause()
    conexion.once('drain', () => conexion.resume())
  }
  // Sin nadie más que escuche, Node lee lo de HTTP sin pasar por aquí.
  const nadie = () => {}
  conexion.on('data', nadie).off('data', nadie)
}
