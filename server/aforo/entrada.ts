import type { RequestHandler } from 'express'
import { ipDe } from '../red'
import { Cola } from './cola'
import { turnos } from './turnos'

const cola = new Cola()

/** Toda la API junta cuenta como una sala más: cien peticiones de golpe no paran a las otras. */
export const esperarTurno: RequestHandler = (req, res, siguiente) => {
  cola.poner(ipDe(req), () => {
    // Quien ya se ha ido no espera nada.
    if (!res.destroyed) siguiente()
  })
  turnos.pedir('api', () => cola.seguir())
}
