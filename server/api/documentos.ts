/** Las presentaciones viajan enteras, con megas de fotos, por el mismo bucle que atiende las salas. */
import { pipeline } from 'node:stream'
import express, { type RequestHandler, type Response } from 'express'
import { pausa } from '../aforo/pausas'
import { pocasALaVez } from '../aforo/sitios'
import type { Autenticacion } from '../cuentas/autenticacion'
import { ErrorHttp } from '../errores'
import { deJson, tieneMasPiezas, trozosJson } from '../json'
import { demasiadoGrande } from './fallos'
import { noAutenticado } from './puerta'

/** Cien diapositivas con ocho opciones cada una, en seis idiomas, no llegan a la mitad. */
const MAX_PIEZAS = 50_000

export const UN_MEGA = 2 ** 20
/** Lo más que pesa una presentación: cabe en una petición, así que se puede exportar y volver a traer. */
export const MAX_DOCUMENTO = 8 * UN_MEGA

export const recibirCuerpo = (limit: number): RequestHandler =>
  express.raw({ type: 'application/json', limit })

/**
 * Cuerpos de megas: solo de quien tiene cuenta, y pocos a la vez. Los demás esperan en la red, no en la memoria. Los que
 * no caben se rechazan después, sin leerlos.
 */
export function frenarMegas(auth?: Autenticacion): RequestHandler {
  const hacerSitio = pocasALaVez(4, 5000)
  return (req, res, siguiente) => {
    const bytes = 'transfer-encoding' in req.headers ? MAX_DOCUMENTO : Number(req.get('content-length') ?? 0)
    if (bytes < UN_MEGA || bytes > MAX_DOCUMENTO) return siguiente()
    if (auth && !auth.usuarioDe(req)) throw noAutenticado()
    hacerSitio(req, res, siguiente)
  }
}

/** Entiende lo recibido como `express.json()`, más deprisa y sin que un cuerpo hecho para ello detenga a las salas. */
export const entenderCuerpo: RequestHandler = (req, _res, siguiente) => {
  if (!Buffer.isBuffer(req.body)) return siguiente()
  if (/charset=(?!"?utf-8)/i.test(req.get('content-type') ?? ''))
    throw new ErrorHttp(415, 'peticion_invalida', 'La petición no es válida.')
  if (tieneMasPiezas(req.body.toString('latin1'), MAX_PIEZAS)) throw demasiadoGrande()
  try {
    req.body = interpretar(req.body)
  } catch {
    throw new ErrorHttp(400, 'json_invalido', 'El cuerpo no es JSON válido.')
  }
  siguiente()
}

function interpretar(cuerpo: Buffer): object {
  const x = cuerpo.length ? deJson(cuerpo) : {}
  if (typeof x !== 'object' || x === null) throw new SyntaxError('No es un objeto ni una lista.')
  return x
}

const TROZO = 256 * 1024

async function* trocear(partes: Iterable<Buffer>) {
  for (const parte of partes)
    for (let i = 0; i < parte.length; i += TROZO) {
      await pausa()
      yield parte.subarray(i, i + TROZO)
    }
}

/** Un JSON ya escrito. Escribir megas de golpe también detiene a las salas: sale a trozos. */
export function enviarPartes(res: Response, partes: Iterable<Buffer>) {
  pipeline(trocear(partes), res.type('json'), fallo => {
    // Quien cierra la página a medias no es un fallo.
    if (fallo && fallo.code !== 'ERR_STREAM_PREMATURE_CLOSE')
      console.error('[Velmot] Error en la API:', fallo)
  })
}

export const enviarDocumento = (res: Response, documento: object) => enviarPartes(res, trozosJson(documento))
