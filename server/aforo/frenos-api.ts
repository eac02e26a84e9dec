/**
 * Cuántas veces se puede pedir cada cosa. Una petición cuenta en todas las filas que le tocan. Quien demuestra quién es
 * gasta lo suyo; solo los demás gastan lo de su dirección, que puede ser la de todo un colegio.
 */
import type { ErrorRequestHandler, Request, RequestHandler, Response, Router } from 'express'
import { normalizarCodigo } from '#shared/promos'
import { comoRegistro } from '#shared/textos'
import { ErrorHttp, ErrorVupa } from '../errores'
import { visitanteDe } from '../red'
import {
  type Conocida,
  codigosMalos,
  exentaDeLimites,
  type Limitador,
  nuevoLimitador,
  pinesMalos,
} from './limites'
import { quienPide } from './quien'

const CUARTO_DE_HORA_MS = 15 * 60_000

type Fila = [
  metodo: 'get' | 'post' | 'put' | 'patch' | 'delete' | 'all',
  ruta: string,
  max: number,
  minutos: number,
  rechazo?: Rechazo,
]

type Rechazo = (esperaS: number) => ErrorHttp
export const demasiados = (mensaje: string) => () => new ErrorHttp(429, 'demasiados_intentos', mensaje)
const muchasPeticiones = demasiados('Demasiadas peticiones seguidas. Espera un poco y vuelve a intentarlo.')
export const muchosIntentos = demasiados('Demasiados intentos. Espera 15 minutos o recupera tu contraseña.')
const muchasCuentas: Rechazo = esperaS => {
  const minutos = Math.ceil(esperaS / 60)
  const mensaje = `Se han creado muchas cuentas seguidas desde tu red. Podrás crear la tuya dentro de ${minutos}\u00A0min.`
  return new ErrorHttp(429, 'demasiadas_cuentas', mensaje, { minutos })
}

const DE_CADA_CUENTA: Fila[] = [
  ['post', '/cuenta/invitar', 20, 60],
  ['post', '/cuenta/contrasena', 20, 15],
  ['delete', '/cuenta', 20, 15],
  ['post', '/referidos/visita', 120, 15],
  ['put', '/vendedor/datos-cobro', 20, 15],
  ['post', '/vendedor/solicitudes', 10, 60],
  ['post', '/admin/pagos/:id/:accion', 120, 15],
  ['post', '/admin/promos', 120, 15],
  ['patch', '/admin/promos/:id', 240, 15],
]

/** Con la cuenta abierta no se crean más: de cada una saldrían otras tantas. */
const DE_CADA_DIRECCION: Fila[] = [['post', '/cuenta/registro', 60, 60, muchasCuentas]]

/** De aquel en el que ya se entró en la cuenta que nombra: tener otra no da para probar más contraseñas. */
const DE_CADA_NAVEGADOR: Fila[] = [
  ['post', '/cuenta/entrar', 300, 15, muchosIntentos],
  ['post', '/cuenta/recuperar', 60, 60],
]

const DE_CADA_JUGADOR: Fila[] = [
  ['post', '/retos/:token/unirse', 30, 10],
  ['post', '/retos/:token/:accion', 600, 10],
]

/** Lo pide una sala entera, y toda desde la misma dirección: solo gasta quien prueba códigos que no existen. */
const DE_SALAS: Fila[] = [['get', '/sesiones/:pin', 600, 10]]

/** Dónde se puede probar un código promocional, y en qué campo va. */
const CON_PROMO = [
  ['/promos/validar', 'codigo'],
  ['/cuenta/plan', 'promo'],
] as const

/** Estos códigos no se adivinan: el bueno vale siempre, por muchos malos que haya probado otro. */
const DE_ENLACES: Fila[] = [
  ['post', '/cuenta/restablecer', 20, 15],
  ['get', '/pista/:codigo', 600, 10],
  ['all', '/informe/:pin/:token', 300, 10],
  ['all', '/cierre/:pin/:token', 300, 10],
  ['get', '/publico/resultados/:token', 300, 10],
  ['get', '/retos/:token', 1200, 10],
]

/** Cómo demuestra cada cual quién es; null si no lo demuestra. */
export interface Pruebas {
  /** El navegador en el que ya se entró en la cuenta que nombra. */
  navegador(req: Request): string | null
  /** La plaza en un reto o, para conseguirla, su enlace. */
  jugador(req: Request): string | null
  sala(pin: unknown): Conocida | undefined
  hayPromo(codigo: string): boolean
}

export function ponerFrenos(rutas: Router, { navegador, jugador, sala, hayPromo }: Pruebas) {
  const poner = (filas: Fila[], freno: (fila: Fila) => RequestHandler) => {
    for (const fila of filas) rutas[fila[0]](fila[1], freno(fila))
  }
  const limitarPromo = limitarPromos(hayPromo)
  for (const [ruta, campo] of CON_PROMO) rutas.post(ruta, limitarPromo(campo))
  poner(DE_CADA_CUENTA, fila => limitar(fila, quienPide))
  poner(DE_CADA_DIRECCION, fila => limitar(fila, visitanteDe))
  poner(DE_CADA_NAVEGADOR, fila => limitar(fila, req => navegador(req) ?? visitanteDe(req)))
  poner(DE_CADA_JUGADOR, fila => limitar(fila, req => jugador(req) ?? visitanteDe(req)))
  poner(DE_SALAS, fila => limitarCodigos(fila, sala))
  poner(DE_ENLACES, anotarEnlace)
}

/** Deja pasar `max` peticiones de cada cual en cada ventana. */
function limitar([, , max, minutos, rechazo]: Fila, quien: (req: Request) => string): RequestHandler {
  const limitador = nuevoLimitador(max, minutos * 60_000)
  return (req, res, siguiente) => {
    if (exentaDeLimites(visitanteDe(req))) return siguiente()
    const suyo = quien(req)
    if (!limitador.permitir(suyo)) frenar(res, limitador.esperaS(suyo), rechazo)
    // Acertar no es adivinar: pasa a la cuenta de quien ha entrado, mientras le quede.
    res.on('finish', () => {
      const { haEntrado } = res.locals
      if (haEntrado && limitador.permitir(haEntrado)) limitador.devolver(suyo)
    })
    siguiente()
  }
}

function limitarCodigos([, , max, minutos]: Fila, sala: Pruebas['sala']): RequestHandler {
  const probar = pinesMalos(max, minutos * 60_000)
  return (req, res, siguiente) => {
    const { pin } = req.params
    const espera = probar(visitanteDe(req), pin, sala(pin))
    if (espera) frenar(res, espera)
    siguiente()
  }
}

/** Los que no existen gastan lo de cada cuenta y lo de su dirección: cuentas se crean muchas. */
function limitarPromos(hayPromo: Pruebas['hayPromo']) {
  const [deCuenta, deDireccion] = [codigosMalos(60, CUARTO_DE_HORA_MS), codigosMalos(300, CUARTO_DE_HORA_MS)]
  return (campo: string): RequestHandler =>
    (req, res, siguiente) => {
      const codigo = normalizarCodigo(comoRegistro(req.body)[campo])
      const [visitante, quien] = [visitanteDe(req), quienPide(req)]
      if (!codigo || exentaDeLimites(visitante)) return siguiente()
      const existe = hayPromo(codigo)
      const espera =
        (quien !== visitante && deCuenta(quien, codigo, existe)) || deDireccion(visitante, codigo, existe)
      if (espera) frenar(res, espera)
      siguiente()
    }
}

function anotarEnlace([, , max, minutos]: Fila): RequestHandler {
  const limitador = nuevoLimitador(max, minutos * 60_000)
  return (_req, res, siguiente) => {
    res.locals.enlaces = limitador
    siguiente()
  }
}

/** Detrás de las rutas, que son las que saben si el enlace existe. */
export const frenarEnlaces: ErrorRequestHandler = (e, req, res, siguiente) => {
  const { enlaces } = res.locals as { enlaces?: Limitador }
  const ip = visitanteDe(req)
  const esMalo = e instanceof ErrorHttp ? e.estado === 404 : e instanceof ErrorVupa
  if (enlaces && esMalo && !exentaDeLimites(ip) && !enlaces.permitir(ip)) frenar(res, enlaces.esperaS(ip))
  siguiente(e)
}

export function frenar(res: Response, esperaS: number, rechazo: Rechazo = muchasPeticiones): never {
  res.set('Retry-After', String(esperaS))
  throw rechazo(esperaS)
}
