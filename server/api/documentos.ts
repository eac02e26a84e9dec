/** Las presentaciones viajan enteras, con megas de fotos, por el mismo bucle que atiende las salas. */
import express, { type RequestHandler, type Response } from 'express'
import { aJson, deJson } from '../json'
import { ErrorHttp } from './fallos'

function interpretar(cuerpo: Buffer): object {
  const x = cuerpo.length ? deJson(cuerpo) : {}
  if (typeof x !== 'object' || x === null) throw new SyntaxError('No es un objeto ni una lista.')
  return x
}

/** Hace lo que `express.json()`, mucho más deprisa. */
export const leerDocumento = (limit: string): RequestHandler[] => [
  express.raw({ type: 'application/json', limit }),
  (req, _res, siguiente) => {
    if (!Buffer.isBuffer(req.body)) return siguiente()
    if (/charset=(?!"?utf-8)/i.test(req.get('content-type') ?? ''))
      throw new ErrorHttp(415, 'peticion_invalida', 'La petición no es válida.')
    try {
      req.body = interpretar(req.body)
    } catch {
      throw new ErrorHttp(400, 'json_invalido', 'El cuerpo no es JSON válido.')
    }
    siguiente()
  },
]

export const enviarDocumento = (res: Response, documento: object) => res.type('json').send(aJson(documento))
