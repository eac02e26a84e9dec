/**
 * Leer de la red ya cuesta, antes de entender nada, y Node lee seguido todo lo que haya: miles de conexiones pueden traer
 * 60 KB cada una en el mismo instante. Entonces dejan de leerse todas, y vuelven pocas a pocas, visitante a visitante.
 */
import type { Duplex } from 'node:stream'
import { Cola } from './cola'

/** Lo que se lee seguido antes de cerrar: unos 10 ms. Lo que contestan cinco mil personas a la vez no llega a dos megas. */
const MAX_SEGUIDO = 2 ** 23
/** Cerradas, cada vuelta abre el doble que la anterior mientras no tarde más de esto. */
const VUELTA_MS = 4
const PRIMERAS = 32

/** Una conexión, y a cuenta de quién va ahora. */
interface Leida {
  readonly conexion: Duplex
  readonly quien: string
}

interface Lectura {
  /** Si Node quiere leer; de que aquí se pare no se entera. */
  reading: boolean
  readStart(): void
  readStop(): void
}
const lecturaDe = ({ conexion }: Leida) => (conexion as unknown as { _handle?: Lectura })._handle

const abiertas = new Set<Leida>()
const cerradas = new Cola()
/** Lo que se lleva leído en esta vuelta, y desde que llegó el primer trozo hasta el último. */
let leido = 0
let primero = 0
let ultimo = 0
let mirando = false
let cuantas = PRIMERAS

export function vigilarLectura(leida: Leida) {
  abiertas.add(leida)
  leida.conexion.once('close', () => abiertas.delete(leida))
}

/** Con cada trozo, en cuanto llega. */
export function haLlegado(bytes: number) {
  ultimo = performance.now()
  if (!leido) primero = ultimo
  leido += bytes
  if (!mirando) mirar()
  if (leido > MAX_SEGUIDO) cerrar()
}

function mirar() {
  mirando = true
  setImmediate(() => {
    const tarda = leido ? ultimo - primero : 0
    leido = 0
    mirando = false
    if (cerradas.vacia) {
      cuantas = PRIMERAS
      return
    }
    cuantas = tarda < VUELTA_MS ? cuantas * 2 : Math.max(PRIMERAS, cuantas / 2)
    for (let i = 0; i < cuantas && cerradas.seguir(); i++);
    mirar()
  })
}

function cerrar() {
  for (const leida of abiertas) {
    lecturaDe(leida)?.readStop()
    cerradas.poner(leida.quien, () => abrir(leida))
  }
  abiertas.clear()
}

function abrir(leida: Leida) {
  if (leida.conexion.destroyed) return
  abiertas.add(leida)
  const lectura = lecturaDe(leida)
  if (lectura?.reading) lectura.readStart()
}
