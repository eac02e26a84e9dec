/** Frenos para quien pide demasiado: ventanas que se deslizan, en memoria, casi siempre por dirección. */
import { ahora } from '#shared/ahora'
import { esBucle, urlPublica } from '../red'

const LLAMADAS_POR_LIMPIEZA = 1000

export class Limitador {
  private readonly usos = new Map<string, number[]>()
  private llamadas = 0
  readonly max: number
  readonly ventanaMs: number

  constructor(max: number, ventanaMs: number) {
    this.max = max
    this.ventanaMs = ventanaMs
  }

  /** Los usos que aún cuentan, del más viejo al más nuevo. */
  private recientes(clave: string, en: number): number[] {
    const usos = (this.usos.get(clave) ?? []).filter(t => en - t < this.ventanaMs)
    if (usos.length) this.usos.set(clave, usos)
    else this.usos.delete(clave)
    return usos
  }

  /** Cuenta un uso si cabe; un rechazo no alarga la espera. */
  permitir(clave: string, en = ahora()): boolean {
    if (++this.llamadas % LLAMADAS_POR_LIMPIEZA === 0) this.purgar(en)
    const usos = this.recientes(clave, en)
    if (usos.length >= this.max) return false
    this.usos.set(clave, usos)
    usos.push(en)
    return true
  }

  devolver(clave: string) {
    this.usos.get(clave)?.pop()
  }

  agotado(clave: string, en = ahora()): boolean {
    return this.recientes(clave, en).length >= this.max
  }

  /** Segundos hasta que vuelva a haber sitio. */
  esperaS(clave: string, en = ahora()): number {
    const [primero] = this.recientes(clave, en)
    return primero === undefined ? 0 : Math.ceil((primero + this.ventanaMs - en) / 1000)
  }

  purgar(en = ahora()) {
    for (const clave of [...this.usos.keys()]) this.recientes(clave, en)
  }

  vaciar() {
    this.usos.clear()
  }
}

/** Todos los del proceso, para que las pruebas puedan empezar de cero. */
export const limitadores: Limitador[] = []
export function nuevoLimitador(max: number, ventanaMs: number): Limitador {
  const limitador = new Limitador(max, ventanaMs)
  limitadores.push(limitador)
  return limitador
}

/**
 * Los códigos que no existen, de cada cual. Cada uno cuenta una vez: quien adivina prueba muchos, y un cartel viejo manda a
 * un colegio entero al mismo.
 */
export function codigosMalos(max: number, ventanaMs: number) {
  const [distintos, cada] = [nuevoLimitador(max, ventanaMs), nuevoLimitador(1, ventanaMs)]
  /** Cuántos segundos le faltan para poder probar ese. */
  return (quien: string, codigo: string, existe: boolean): number => {
    if (distintos.agotado(quien)) return distintos.esperaS(quien)
    if (!existe && cada.permitir(`${quien} ${codigo}`)) distintos.permitir(quien)
    return 0
  }
}

/** Desde dónde ha entrado ya alguien en una sala. */
export type Conocida = { visitantes: ReadonlySet<string> }

/** Los de sala, de cada dirección. Donde la sala ya se conoce no hay código que adivinar. */
export function pinesMalos(max: number, ventanaMs: number) {
  const probar = codigosMalos(max, ventanaMs)
  return (ip: string, pin: unknown, sala: Conocida | undefined): number =>
    exentaDeLimites(ip) || sala?.visitantes.has(ip)
      ? 0
      : probar(ip, typeof pin === 'string' ? pin.slice(0, 6) : '', sala !== undefined)
}

export const configLimites = { exentarBucleLocal: true }

/** En una red local, la ventana de quien presenta llega por el bucle: no se frena. */
export const exentaDeLimites = (ip: string | undefined): boolean =>
  configLimites.exentarBucleLocal && esBucle(ip) && urlPublica() === null
