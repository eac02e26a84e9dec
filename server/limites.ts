/** Frenos para quien pide demasiado: ventanas que se deslizan, en memoria, casi siempre por dirección. */
import { esBucle, urlPublica } from './red'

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

  /** Los usos que aún cuentan, del más viejo al más nuevo; si han atrasado la hora, los que quedan delante no. */
  private recientes(clave: string, ahora: number): number[] {
    const usos = (this.usos.get(clave) ?? []).filter(t => Math.abs(ahora - t) < this.ventanaMs)
    if (usos.length) this.usos.set(clave, usos)
    else this.usos.delete(clave)
    return usos
  }

  /** Cuenta un uso si cabe; un rechazo no alarga la espera. */
  permitir(clave: string, ahora = Date.now()): boolean {
    if (++this.llamadas % LLAMADAS_POR_LIMPIEZA === 0) this.purgar(ahora)
    const usos = this.recientes(clave, ahora)
    if (usos.length >= this.max) return false
    this.usos.set(clave, usos)
    usos.push(ahora)
    return true
  }

  agotado(clave: string, ahora = Date.now()): boolean {
    return this.recientes(clave, ahora).length >= this.max
  }

  /** Segundos hasta que vuelva a haber sitio. */
  esperaS(clave: string, ahora = Date.now()): number {
    const [primero] = this.recientes(clave, ahora)
    return primero === undefined ? 0 : Math.ceil((primero + this.ventanaMs - ahora) / 1000)
  }

  purgar(ahora = Date.now()) {
    for (const clave of [...this.usos.keys()]) this.recientes(clave, ahora)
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

export const configLimites = { exentarBucleLocal: true }

/** En una red local, la ventana de quien presenta llega por el bucle: no se frena. */
export const exentaDeLimites = (ip: string | undefined): boolean =>
  configLimites.exentarBucleLocal && esBucle(ip) && urlPublica() === null
