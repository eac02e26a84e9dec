/** Cuántas veces por dirección se puede pedir cada cosa. Una petición cuenta en todas las filas que le tocan. */
import { type RequestHandler, type Response, Router } from 'express'
import { exentaDeLimites, nuevoLimitador } from '../limites'
import { ipDe } from '../red'
import { ErrorHttp } from './fallos'

type Metodo = 'get' | 'post' | 'put' | 'patch' | 'delete' | 'all'

const MENSAJE_LIMITE = 'Demasiadas peticiones seguidas. Espera un poco y vuelve a intentarlo.'
export const MENSAJE_ENTRAR = 'Demasiados intentos. Espera 15 minutos o recupera tu contraseña.'

/**
 * The registro row reads as 10 requests per address every 60 minutes: the eleventh gets a 429.
 * Rows without a message use the general one.
 */
const FRENOS: [metodo: Metodo, ruta: string, max: number, minutos: number, mensaje?: string][] = [
  ['post', '/cuenta/entrar', 30, 15, MENSAJE_ENTRAR],
  ['post', '/cuenta/registro', 10, 60],
  ['post', '/cuenta/recuperar', 10, 15],
  ['post', '/cuenta/restablecer', 20, 15],
  ['post', '/cuenta/invitar', 20, 60],
  ['post', '/cuenta/contrasena', 20, 15],
  ['delete', '/cuenta', 20, 15],
  ['get', '/sesiones/:pin', 600, 10],
  ['get', '/pista/:codigo', 600, 10],
  ['all', '/informe/:pin/:token', 300, 10],
  ['all', '/cierre/:pin/:token', 300, 10],
  ['get', '/publico/resultados/:token', 300, 10],
]

/**
 * Each row gets its own limiter, so using up one route leaves the others untouched. The handlers
 * only count and pass on, so this router has to be mounted ahead of the routes it limits.
 */
export function frenos() {
  const rutas = Router()
  for (const [metodo, ruta, max, minutos, mensaje] of FRENOS)
    rutas[metodo](ruta, limitar(max, minutos * 60_000, mensaje))
  return rutas
}

/** Deja pasar `max` peticiones por dirección en cada ventana. */
function limitar(max: number, ventanaMs: number, mensaje?: string): RequestHandler {
  const limitador = nuevoLimitador(max, ventanaMs)
  return (req, res, siguiente) => {
    const ip = ipDe(req)
    // Exempt addresses are not even counted. When the limit is reached frenar throws, so siguiente
    // is not called.
    if (!exentaDeLimites(ip) && !limitador.permitir(ip)) frenar(res, limitador.esperaS(ip), mensaje)
    siguiente()
  }
}

/**
 * The header is set before throwing, because nothing after the throw runs. The wait is in seconds.
 */
export function frenar(res: Response, esperaS: number, mensaje = MENSAJE_LIMITE): never {
  res.set('Retry-After', String(esperaS))
  throw new ErrorHttp(429, 'demasiados_intentos', mensaje)
}
