/**
 * Lo que llena la memoria mientras se hace y mientras se manda, como un informe con cien mil textos: se hacen pocos a la vez, y
 * los demás esperan, visitante a visitante. Quien se va antes no deja su sitio hasta que lo suyo está hecho.
 */
import { once } from 'node:events'
import type { Response } from 'express'
import { sitios } from './entrada'

const CUANTAS = 4
/** Quien tarda más en recogerlo lo pierde si alguien espera. */
const MAX_MS = 30_000

export function pocasPesadas(cuantas = CUANTAS, maxMs = MAX_MS) {
  const { ocupar, seEspera } = sitios(cuantas)
  const dentro = new Set<Response>()

  /** Hace algo para esa respuesta cuando haya sitio. */
  return <T>(res: Response, hacer: () => Promise<T>): Promise<T> => {
    if (dentro.has(res)) return hacer()
    return new Promise((hecho, fallido) =>
      ocupar(res.req, res, async () => {
        dentro.add(res)
        const reloj = setInterval(() => seEspera() && res.destroy(), maxMs).unref()
        const tarea = hacer()
        tarea.then(hecho, fallido)
        await Promise.allSettled([tarea, res.closed || once(res, 'close')])
        clearInterval(reloj)
        dentro.delete(res)
      }),
    )
  }
}
