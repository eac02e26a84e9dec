/** La puerta de la API: quién pide, y qué se puede pedir sin haber entrado. */
import type { RequestHandler, Response } from 'express'
import type { Autenticacion } from '../cuentas/autenticacion'
import type { Usuario } from '../db/cuentas'
import { ErrorHttp, noAutenticado } from '../errores'

/** Sin método, vale cualquiera. Se comparan como están escritos, también en mayúsculas y minúsculas. */
export const API_LIBRE: [metodo: string | null, ...rutas: string[]][] = [
  ['GET', '/red', '/demo', '/planes'],
  ['GET', '/sesiones/:pin', '/pista/:codigo', '/informe/:pin/:token'],
  [null, '/cierre/:pin/:token', '/publico/*'],
  // Un reto se juega sin cuenta; para crearlo hace falta.
  ['GET', '/retos/:token'],
  ['POST', ...['unirse', 'abrir', 'responder', 'revancha'].map(accion => `/retos/:token/${accion}`)],
  // Sin cuenta solo enseñan lo de la casa.
  ['GET', '/presentaciones', '/presentaciones/:id', '/presentaciones/:id/plan'],
  // Antes de crear la cuenta: quién la trae y con qué código.
  ['POST', '/referidos/visita', '/promos/validar'],
  // Cada ruta de la cuenta mira por sí misma si hace falta haber entrado.
  [null, '/cuenta', '/cuenta/*'],
]

const LIBRES = API_LIBRE.map(([metodo, ...rutas]) => ({
  metodo,
  ruta: new RegExp(`^(?:${rutas.map(r => r.replace(/:\w+/g, '[^/]+').replace('*', '.*')).join('|')})/?$`),
}))

function esLibre(metodo: string, ruta: string): boolean {
  const pedido = metodo === 'HEAD' ? 'GET' : metodo
  return LIBRES.some(l => (l.metodo === null || l.metodo === pedido) && l.ruta.test(ruta))
}

/** La cuenta que hace la petición; null si nadie ha entrado o el servidor no tiene cuentas. */
export const usuarioDe = (res: Response): Usuario | null => res.locals.usuario ?? null

export function exigirCuenta(res: Response): Usuario {
  const usuario = usuarioDe(res)
  if (!usuario) throw noAutenticado()
  return usuario
}

/** `que` es lo que solo gestiona quien administra. */
export function exigirAdmin(res: Response, que: string) {
  if (exigirCuenta(res).rol !== 'admin')
    throw new ErrorHttp(
      403,
      'sin_permiso',
      `Solo la persona que administra este Velmot puede gestionar ${que}.`,
    )
}

export const puerta =
  (auth: Autenticacion): RequestHandler =>
  (req, res, siguiente) => {
    const usuario = auth.usuarioDe(req)
    res.locals.usuario = usuario
    if (!usuario && !esLibre(req.method, req.path)) throw noAutenticado()
    siguiente()
  }
