/** Lo que se manda a la API: cuánto cabe y de quién, cuánto a la vez, y qué se entiende de ello. */
import type { IncomingMessage, ServerResponse } from 'node:http'
import express, { type RequestHandler } from 'express'
import { demasiadoGrande, ErrorHttp, noAutenticado } from '../errores'
import { deJson } from '../json'
import { pocasALaVez } from './entrada'
import { type Cuentas, quienPide } from './quien'
import { type Peso, Retenido } from './retenido'

const UN_MEGA = 2 ** 20
export const MAX_SIN_CUENTA = 64 * 1024
const MAX_DE_UN_VISITANTE = 128 * UN_MEGA

/** Cien diapositivas con ocho opciones cada una, en seis idiomas, no llegan a la mitad. */
const MAX_PIEZAS = 50_000
const MAX_SIN_FOTOS = 2_000_000
/** Cinco veces el campo más largo que se escribe. */
export const MAX_LETRAS = 20_000

/**
 * Solo quien ha entrado en su cuenta manda más de unos KB. Los cuerpos de megas se leen pocos a la vez: los demás esperan
 * en la red, no en la memoria. Los que no caben se rechazan sin leerlos; los comprimidos también, porque al abrirlos no
 * cabrían.
 */
export function recibirCuerpos(auth?: Cuentas) {
  const hacerSitio = pocasALaVez(4, 5000)
  return (limit = UN_MEGA): RequestHandler => {
    const leer = express.raw({ type: 'application/json', limit, inflate: false })
    return (req, res, siguiente) => {
      if (Buffer.isBuffer(req.body)) return siguiente()
      const bytes = pesoDe(req, limit)
      const recibir = () => {
        contarCuerpo(req, res, limit)
        leer(req, res, siguiente)
      }
      if (bytes <= MAX_SIN_CUENTA || bytes > limit) return recibir()
      if (auth && !auth.usuarioDe(req)) throw noAutenticado()
      if (bytes < UN_MEGA) recibir()
      else hacerSitio(req, res, recibir)
    }
  }
}

/** Lo que dice que va a mandar; si no lo dice, puede ser todo lo que cabe. */
export const pesoDe = ({ headers }: IncomingMessage, limit: number): number =>
  'transfer-encoding' in headers ? limit : Number(headers['content-length'] ?? 0)

export function contarCuerpo(req: IncomingMessage, res: ServerResponse, limit: number) {
  const byteLength = pesoDe(req, limit)
  if (byteLength && byteLength <= limit) retener(req, res, { byteLength })
}

/** Lo que se recibe a migas ocupa cien veces lo que pesa, y ni un proxy manda así más que unas pocas. */
const MIGA = 64
const MAX_MIGAS = 50

export function rechazarMigas(req: IncomingMessage) {
  const { push } = req
  let migas = 0
  req.push = (trozo: Buffer | null) => {
    if (trozo && trozo.length < MIGA && ++migas > MAX_MIGAS) req.destroy()
    return push.call(req, trozo)
  }
}

const aMedias = new Retenido<ServerResponse>(MAX_DE_UN_VISITANTE, res => res.destroy())

/** Cuenta lo que está a medio llegar, por atender o sin recoger, en lugar de lo anterior de esa petición. */
export function retener(req: IncomingMessage, res: ServerResponse, peso: Peso) {
  if (res.destroyed) return
  if (!aMedias.tiene(res)) res.once('close', () => aMedias.quitar(res))
  aMedias.poner(quienPide(req), res, peso)
}

/** Entiende lo recibido como `express.json()`, más deprisa y sin que un cuerpo hecho para ello detenga a las salas. */
export const entenderCuerpo =
  (letras = MAX_LETRAS): RequestHandler =>
  (req, _res, siguiente) => {
    if (!Buffer.isBuffer(req.body)) return siguiente()
    if (/charset=(?!"?utf-8)/i.test(req.get('content-type') ?? ''))
      throw new ErrorHttp(415, 'peticion_invalida', 'La petición no es válida.')
    try {
      req.body = interpretar(req.body, letras)
    } catch (e) {
      if (e instanceof RangeError) throw demasiadoGrande()
      throw new ErrorHttp(400, 'json_invalido', 'El cuerpo no es JSON válido.')
    }
    siguiente()
  }

function interpretar(cuerpo: Buffer, letras: number): object {
  const x = cuerpo.length ? deJson(cuerpo, { bytes: MAX_SIN_FOTOS, piezas: MAX_PIEZAS, letras }) : {}
  if (typeof x !== 'object' || x === null) throw new SyntaxError('No es un objeto ni una lista.')
  return x
}
