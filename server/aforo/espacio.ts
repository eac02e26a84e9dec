/**
 * Cuánto hace crecer cada visitante el archivo en un día: como mucho, la décima parte de lo que quede libre en el disco.
 * Se mide alrededor de todo lo que se pide, y lo que no cabe lo rechaza SQLite: una ruta nueva no tiene que pensar en ello.
 */
import { statfsSync } from 'node:fs'
import { freemem } from 'node:os'
import { dirname } from 'node:path'
import type { ErrorRequestHandler, RequestHandler } from 'express'
import { ahora } from '#shared/ahora'
import { DIA_MS } from '#shared/dias'
import type { Conexion } from '../db/conexion'
import { ErrorHttp } from '../errores'
import { visitanteDe } from '../red'
import { exentaDeLimites } from './limites'

const PARTE = 1 / 10
/** Hasta aquí llega lo grande; el resto de su parte es para lo pequeño: quien la llena de fotos aún puede responder. */
const PARTE_GRANDE = PARTE * 0.8
const PEQUENO = 64 * 1024
/** Nada de lo que se pide escribe tanto de una vez: mientras quepa, no hace falta poner un tope. */
const DE_SOBRA = 2 ** 28
const MIRAR_CADA_MS = 5000

export class Espacio {
  private readonly db: Conexion['db']
  private readonly pagina: number
  private readonly sinTope: number
  private readonly paginas: () => number
  /** Del día que empezó antes al que empezó después. */
  private readonly crecido = new Map<string, { hasta: number; bytes: number }>()
  private conTope = false
  private libres = Number.POSITIVE_INFINITY
  private mirado = Number.NEGATIVE_INFINITY

  constructor({ db }: Conexion) {
    this.db = db
    this.pagina = db.pragma('page_size', { simple: true }) as number
    this.sinTope = db.pragma('max_page_count', { simple: true }) as number
    const contar = db.prepare<[], number>('PRAGMA page_count').pluck()
    this.paginas = () => contar.get() as number
  }

  /** Lo que `hacer` escriba cuenta para ese visitante. Lo `debido` se escribe aunque no le quepa. */
  contar<T>(visitante: string, hacer: () => T, debido = false): T {
    if (exentaDeLimites(visitante)) return hacer()
    const antes = this.paginas()
    const caben = this.caben(visitante)
    this.conTope = !debido && caben < DE_SOBRA
    if (this.conTope) this.limitar(antes + Math.floor(caben / this.pagina))
    try {
      return hacer()
    } catch (e) {
      throw this.explicar(e)
    } finally {
      if (this.conTope) this.limitar(this.sinTope)
      this.conTope = false
      this.anotar(visitante, (this.paginas() - antes) * this.pagina)
    }
  }

  /** La primera de las rutas: lo que haga la petición hasta su primera espera pasa dentro. */
  readonly medir: RequestHandler = (req, _res, siguiente) => this.contar(visitanteDe(req), siguiente)
  /** La última. */
  readonly alFallar: ErrorRequestHandler = (e, _req, _res, siguiente) => siguiente(this.explicar(e))

  /** Con el disco lleno de verdad, el fallo es el de siempre. */
  private explicar(e: unknown): unknown {
    if (!this.conTope || Object(e).code !== 'SQLITE_FULL') return e
    return new ErrorHttp(
      413,
      'demasiado_grande',
      'Hoy se ha guardado mucho desde aquí, y esto ya no cabe. Borra lo que no uses o prueba mañana.',
    )
  }

  /** Los bytes libres. */
  private libre(): number {
    if (ahora() - this.mirado < MIRAR_CADA_MS) return this.libres
    this.mirado = ahora()
    try {
      const { bavail, bsize } = statfsSync(dirname(this.db.name))
      this.libres = this.db.memory ? freemem() : bavail * bsize
    } catch {
      // Vale lo último que se supo.
    }
    return this.libres
  }

  private caben(visitante: string): number {
    const libre = this.libre()
    const suyo = this.crecido.get(visitante)
    const bytes = suyo && suyo.hasta > ahora() ? suyo.bytes : 0
    return Math.max(0, libre * PARTE_GRANDE - bytes, Math.min(PEQUENO, libre * PARTE - bytes))
  }

  private anotar(visitante: string, bytes: number) {
    if (bytes <= 0) return
    for (const [quien, { hasta }] of this.crecido) {
      if (hasta > ahora()) break
      this.crecido.delete(quien)
    }
    const suyo = this.crecido.get(visitante) ?? { hasta: ahora() + DIA_MS, bytes: 0 }
    suyo.bytes += bytes
    this.crecido.set(visitante, suyo)
  }

  private limitar(paginas: number) {
    this.db.exec(`PRAGMA max_page_count = ${paginas}`)
  }
}
