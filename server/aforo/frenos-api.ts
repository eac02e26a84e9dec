/** Cuántas veces por dirección se puede pedir cada cosa. Una petición cuenta en todas las filas que le tocan. */
import type { RequestHandler, Response, Router } from 'express'
import { ErrorHttp } from '../errores'
import { visitanteDe } from '../red'
import { exentaDeLimites, nuevoLimitador } from './limites'

type Metodo = 'get' | 'post' | 'put' | 'patch' | 'delete' | 'all'

const MENSAJE_LIMITE = 'Demasiadas peticiones seguidas. Espera un poco y vuelve a intentarlo.'
export const MENSAJE_ENTRAR = 'Demasiados intentos. Espera 15 minutos o recupera tu contraseña.'

const FRENOS: [metodo: Metodo, ruta: string, max: number, minutos: number, mensaje?: string][] = [
  ['post', '/cuenta/entrar', 30, 15, MENSAJE_ENTRAR],
  ['post', '/cuenta/registro', 10, 60],
  ['post', '/cuenta/recuperar', 10, 15],
  ['post', '/cuenta/restablecer', 20, 15],
  ['post', '/cuenta/invitar', 20, 60],
  ['post', '/cuenta/contrasena', 20, 15],
  ['delete', '/cuenta', 20, 15],
  ['post', '/retos/:token/unirse', 30, 10],
  ['post', '/retos/:token/:accion', 600, 10],
  ['post', '/promos/validar', 60, 15],
  ['post', '/referidos/visita', 120, 15],
  ['put', '/vendedor/datos-cobro', 20, 15],
  ['post', '/vendedor/solicitudes', 10, 60],
  ['post', '/admin/pagos/:id/:accion', 120, 15],
  ['post', '/admin/promos', 120, 15],
  ['patch', '/admin/promos/:id', 240, 15],
]

/** Lo pide una sala entera, y toda desde la misma dirección: solo gasta quien prueba un código que no existe. */
const FRENOS_DE_CODIGOS: [metodo: Metodo, ruta: string, max: number, minutos: number][] = [
  ['get', '/sesiones/:pin', 600, 10],
  ['get', '/pista/:codigo', 600, 10],
  ['all', '/informe/:pin/:token', 300, 10],
  ['all', '/cierre/:pin/:token', 300, 10],
  ['get', '/publico/resultados/:token', 300, 10],
  ['get', '/retos/:token', 1200, 10],
]

/** Si desde allí ya ha entrado alguien en esa sala, no hay código que adivinar. */
type Conocida = (pin: unknown, visitante: string) => boolean

export function ponerFrenos(rutas: Router, conocida: Conocida = () => false) {
  for (const [metodo, ruta, max, minutos, mensaje] of FRENOS)
    rutas[metodo](ruta, limitar(max, minutos, { mensaje }))
  for (const [metodo, ruta, max, minutos] of FRENOS_DE_CODIGOS)
    rutas[metodo](ruta, limitar(max, minutos, { soloFallos: true, conocida }))
}

/** Deja pasar `max` peticiones por dirección en cada ventana. */
function limitar(
  max: number,
  minutos: number,
  { mensaje, soloFallos, conocida }: { mensaje?: string; soloFallos?: boolean; conocida?: Conocida },
): RequestHandler {
  const limitador = nuevoLimitador(max, minutos * 60_000)
  return (req, res, siguiente) => {
    const ip = visitanteDe(req)
    if (exentaDeLimites(ip) || conocida?.(req.params.pin, ip)) return siguiente()
    if (!limitador.permitir(ip)) frenar(res, limitador.esperaS(ip), mensaje)
    // Contado ya, y devuelto al acertar: si no, muchos códigos probados a la vez pasarían todos.
    if (soloFallos) res.on('finish', () => res.statusCode !== 404 && limitador.devolver(ip))
    siguiente()
  }
}

export function frenar(res: Response, esperaS: number, mensaje = MENSAJE_LIMITE): never {
  res.set('Retry-After', String(esperaS))
  throw new ErrorHttp(429, 'demasiados_intentos', mensaje)
}
