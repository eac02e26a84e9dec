/**
 * Cuánto se hace crecer el archivo en un día: desde una dirección, como mucho la quinta parte de lo que quede libre en el
 * disco; uno solo, la cuarta parte de lo que quede de ella. Así siempre queda para otro, también en el mismo colegio.
 * Con disco de sobra, quien tiene cuenta trae en un día todo lo que le cabe en ella.
 * Se mide alrededor de todo lo que se pide, y lo que no cabe lo rechaza SQLite: una ruta nueva no tiene que pensar en ello.
 */
import { statfsSync } from 'node:fs'
import type { IncomingMessage } from 'node:http'
import { freemem, totalmem } from 'node:os'
import { dirname } from 'node:path'
import type { ErrorRequestHandler, RequestHandler } from 'express'
import { ahora } from '#shared/ahora'
import { DIA_MS } from '#shared/dias'
import type { Conexion } from '../db/conexion'
import { MAX_DE_UNA_CUENTA } from '../db/presentaciones'
import { ErrorHttp } from '../errores'
import { visitanteDe } from '../red'
import { exentaDeLimites } from './limites'
import { quienPide } from './quien'

const PARTE = 1 / 5
const PARTE_DE_UNO = 1 / 4
/** Hasta aquí llega lo grande; el resto es para lo pequeño: quien llena su parte de fotos aún puede responder. */
const PARTE_GRANDE = PARTE * 0.8
const PEQUENO = 64 * 1024
const LIBRE_DE_SOBRA = 1 / 4
/** Nada de lo que se pide escribe tanto de una vez: mientras quepa, no hace falta poner un tope. */
const DE_SOBRA = 2 ** 28
const MIRAR_CADA_MS = 5000

/** A cuenta de quién se escribe, y desde qué dirección. */
export interface Autor {
  visitante: string
  quien: string
  /** De quién es la sala en que lo deja, si es de alguien. */
  sala?: string | null
}
export const autorDe = (req: IncomingMessage): Autor => ({
  visitante: visitanteDe(req),
  quien: quienPide(req),
})
/** Lo que deja en una sala quien no tiene cuenta va con las salas de su dueña, aparte de lo que ella guarda. */
const suClave = ({ visitante, quien, sala }: Autor) =>
  `${sala && quien === visitante ? `la sala de ${sala}` : quien} en ${visitante}`

export class Espacio {
  private readonly db: Conexion['db']
  private readonly pagina: number
  private readonly sinTope: number
  private readonly paginas: () => number
  /** Del día que empezó antes al que empezó después. */
  private readonly crecido = new Map<string, { hasta: number; bytes: number }>()
  private conTope = false
  private disco = { libre: Number.POSITIVE_INFINITY, entero: Number.POSITIVE_INFINITY }
  private mirado = Number.NEGATIVE_INFINITY

  constructor({ db }: Conexion) {
    this.db = db
    this.pagina = db.pragma('page_size', { simple: true }) as number
    this.sinTope = db.pragma('max_page_count', { simple: true }) as number
    const contar = db.prepare<[], number>('PRAGMA page_count').pluck()
    this.paginas = () => contar.get() as number
  }

  /** Lo que `hacer` escriba va a su cuenta. Lo `debido` se escribe aunque no le quepa. */
  contar<T>(autor: Autor, hacer: () => T, debido = false): T {
    if (exentaDeLimites(autor.visitante)) return hacer()
    const antes = this.paginas()
    const caben = this.caben(autor)
    this.conTope = !debido && caben < DE_SOBRA
    if (this.conTope) this.limitar(antes + Math.floor(caben / this.pagina))
    try {
      return hacer()
    } catch (e) {
      throw this.explicar(e)
    } finally {
      if (this.conTope) this.limitar(this.sinTope)
      this.conTope = false
      const bytes = (this.paginas() - antes) * this.pagina
      if (bytes > 0) for (const clave of [autor.visitante, suClave(autor)]) this.anotar(clave, bytes)
    }
  }

  /** La primera de las rutas: lo que haga la petición hasta su primera espera pasa dentro. */
  readonly medir: RequestHandler = (req, _res, siguiente) => this.contar(autorDe(req), siguiente)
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

  /** En bytes. */
  private mirarDisco() {
    if (ahora() - this.mirado < MIRAR_CADA_MS) return this.disco
    this.mirado = ahora()
    try {
      const { bavail, blocks, bsize } = statfsSync(dirname(this.db.name))
      this.disco = this.db.memory
        ? { libre: freemem(), entero: totalmem() }
        : { libre: bavail * bsize, entero: blocks * bsize }
    } catch {
      // Vale lo último que se supo.
    }
    return this.disco
  }

  private caben(autor: Autor): number {
    const { libre, entero } = this.mirarDisco()
    const [deTodos, suyo] = [this.escrito(autor.visitante), this.escrito(suClave(autor))]
    const quedan = libre * PARTE_GRANDE - deTodos
    const parte = (quedan + suyo) * PARTE_DE_UNO - suyo
    const conCuenta = autor.quien !== autor.visitante
    const deGolpe =
      conCuenta && libre > entero * LIBRE_DE_SOBRA ? Math.min(quedan, MAX_DE_UNA_CUENTA - suyo) : 0
    return Math.max(0, parte, deGolpe, Math.min(PEQUENO, libre * PARTE - deTodos))
  }

  private escrito(clave: string): number {
    const crecido = this.crecido.get(clave)
    return crecido && crecido.hasta > ahora() ? crecido.bytes : 0
  }

  private anotar(clave: string, bytes: number) {
    for (const [vieja, { hasta }] of this.crecido) {
      if (hasta > ahora()) break
      this.crecido.delete(vieja)
    }
    const crecido = this.crecido.get(clave) ?? { hasta: ahora() + DIA_MS, bytes: 0 }
    crecido.bytes += bytes
    this.crecido.set(clave, crecido)
  }

  private limitar(paginas: number) {
    this.db.exec(`PRAGMA max_page_count = ${paginas}`)
  }
}
