/** Pintar una página ocupa el hilo un buen rato: se hacen pocas a la vez, y entre una y otra pasan las salas. */
import { once } from 'node:events'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { setTimeout as esperar } from 'node:timers/promises'
import type { RequestHandler } from 'express'
import { Cola } from '../cola'
import { ipDe } from '../red'

/** Quien contesta con la página de una dirección. */
export type Pintor = (req: IncomingMessage, res: ServerResponse) => unknown

const A_LA_VEZ = 2
/** La que tarda más ya no ocupa el hilo: espera algo, o nadie la recoge. */
const MAX_MS = 1000

export function pintarPorTurnos(pintar: Pintor): RequestHandler {
  const cola = new Cola()
  let sitios = A_LA_VEZ
  const seguir = () => {
    while (sitios > 0 && cola.seguir());
  }

  return (req, res, siguiente) => {
    cola.poner(ipDe(req), async () => {
      if (res.destroyed) return
      sitios--
      const acabada = once(res, 'close')
      new Promise(hecho => hecho(pintar(req, res))).catch(siguiente)
      await Promise.race([acabada, esperar(MAX_MS, undefined, { ref: false })])
      sitios++
      seguir()
    })
    seguir()
  }
}
