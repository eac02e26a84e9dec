/** Quién pide: la cuenta que ha entrado en cada navegador, y el plan que la rige. */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { normalizarCorreo } from '#shared/correo'
import { COOKIE_SESION, type IdPlan, type LimitesPlan, planDe, type UsuarioPublico } from '#shared/cuentas'
import { DIA_MS } from '#shared/dias'
import type { BaseDatos } from '../db/base-datos'
import type { Usuario } from '../db/cuentas'
import { leerEntorno } from '../entorno'
import { Intentos } from './intentos'
import { comprobarMarca, cookieMarca, marcaDe } from './marca'
import { hashToken, tokenAleatorio } from './tokens'

export const DURACION_RECORDAR_MS = 30 * DIA_MS
export const DURACION_SIN_RECORDAR_MS = 12 * 60 * 60_000
const DURACION_MARCA_MS = 365 * DIA_MS

export class Autenticacion {
  readonly db: BaseDatos
  readonly intentos = new Intentos()
  /** El plan de todas las cuentas, si la instalación fija uno. */
  readonly planLocal: IdPlan | null

  constructor(db: BaseDatos, planLocal = leerEntorno().planLocal) {
    this.db = db
    this.planLocal = planLocal
  }

  planEfectivo(u: Usuario): IdPlan {
    return this.planLocal ?? u.plan
  }

  /** Sin cuenta rige el plan gratis, también donde todas tienen otro. */
  limitesDe(u: Usuario | null): LimitesPlan {
    return planDe(u && this.planEfectivo(u)).limites
  }

  publico(u: Usuario): UsuarioPublico {
    return {
      id: u.id,
      nombre: u.nombre,
      correo: u.correo,
      uso: u.uso,
      plan: this.planEfectivo(u),
      facturacion: u.facturacion,
      creadoEn: u.creadoEn,
      bienvenidaHecha: u.bienvenidaHecha,
      rol: u.rol,
      vendedor: this.db.esVendedor(u.id),
    }
  }

  usuarioDeCookie(cabecera: string | undefined): Usuario | null {
    const acceso = accesoDe(cabecera)
    return acceso ? this.db.usuarioPorAcceso(acceso) : null
  }

  usuarioDe(req: IncomingMessage): Usuario | null {
    return this.usuarioDeCookie(req.headers.cookie)
  }

  /** Un navegador tiene un solo acceso: el que traiga se cierra. */
  abrirSesion(req: Peticion, res: ServerResponse, usuarioId: string, duracionMs: number) {
    this.olvidar(req)
    const token = tokenAleatorio()
    this.db.crearAcceso(hashToken(token), usuarioId, new Date(Date.now() + duracionMs).toISOString())
    res.setHeader('Set-Cookie', textoCookie(req, COOKIE_SESION, token, duracionMs))
  }

  cerrarSesion(req: Peticion, res: ServerResponse) {
    this.olvidar(req)
    res.setHeader('Set-Cookie', textoCookie(req, COOKIE_SESION, '', 0))
  }

  /** El navegador que pide, si ya se entró desde él en la cuenta de ese correo. */
  navegadorConocido(req: IncomingMessage, correo: unknown): string | null {
    const u = this.db.usuarioPorCorreo(normalizarCorreo(correo))
    const marca = u && leerCookie(req.headers.cookie, cookieMarca(u))
    return marca ? comprobarMarca(u, marca) : null
  }

  /** Quien pide ha demostrado que la cuenta es suya: su navegador lo recordará cuando vuelva a entrar. */
  marcar(req: Peticion, res: ServerResponse, u: Usuario) {
    if (this.navegadorConocido(req, u.correo)) return
    const marca = marcaDe(u, accesoDe(req.headers.cookie) ?? tokenAleatorio())
    res.appendHeader('Set-Cookie', textoCookie(req, cookieMarca(u), marca, DURACION_MARCA_MS))
  }

  /** Cuándo acaba el acceso de este navegador. */
  caducidad(req: IncomingMessage): string | null {
    const acceso = accesoDe(req.headers.cookie)
    return acceso ? this.db.caducidadAcceso(acceso) : null
  }

  private olvidar(req: IncomingMessage) {
    const acceso = accesoDe(req.headers.cookie)
    if (acceso) this.db.borrarAcceso(acceso)
  }
}

/** `secure`: llegó por HTTPS, a este servidor o al proxy de delante. */
type Peticion = IncomingMessage & { secure: boolean }

function textoCookie({ secure }: Peticion, nombre: string, valor: string, duracionMs: number): string {
  const { https, urlPublica } = leerEntorno()
  const segura = secure || https || urlPublica?.startsWith('https://')
  const segundos = Math.floor(duracionMs / 1000)
  return `${nombre}=${encodeURIComponent(valor)}; Path=/; HttpOnly; SameSite=Lax; Max-Age=${segundos}${segura ? '; Secure' : ''}`
}

/** El acceso que trae un navegador, como se guarda. */
function accesoDe(cabecera: string | undefined): string | null {
  const token = leerCookie(cabecera, COOKIE_SESION)
  return token ? hashToken(token) : null
}

/** La primera con ese nombre; una que no se entiende es como ninguna. Partir miles para buscar una cuesta demasiado. */
export function leerCookie(cabecera: string | undefined, nombre: string): string | null {
  const [, valor] = new RegExp(`(?:^|;)[ \\t]*${nombre}[ \\t]*=([^;]*)`).exec(cabecera ?? '') ?? []
  try {
    return valor === undefined ? null : decodeURIComponent(valor.trim())
  } catch {
    return null
  }
}
