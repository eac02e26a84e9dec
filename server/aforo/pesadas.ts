/**
 * Lo que llena la memoria mientras se hace y mientras se manda, como un informe con cien mil textos: se hacen pocos a la vez, y
 * los demás esperan, visitante a visitante. Quien se va antes no deja su sitio hasta que lo suyo está hecho.
 */
import { once } from 'node:events'
import type { Response } from 'express'
import { Cola } from './cola'
import { quienPide } from './quien'

const CUANTAS = 4
/** Quien tarda más en recogerlo lo pierde si alguien espera. */
const MAX_MS = 30_000

export function pocasPesadas(cuantas = CUANTAS, maxMs = MAX_MS) {
  const cola = new Cola()
  const dentro = new Set<Response>()
  const seguir = () => {
    while (dentro.size < cuantas && cola.seguir());
  }

  async function ocupar(res: Response, hecho: Promise<unknown>) {
    const reloj = setInterval(() => cola.vacia || res.destroy(), maxMs).unref()
    await Promise.allSettled([hecho, res.closed || once(res, 'close')])
    clearInterval(reloj)
    dentro.delete(res)
    seguir()
  }

  /** Hace algo para esa respuesta cuando haya sitio. */
  return async <T>(res: Response, hacer: () => Promise<T>): Promise<T> => {
    if (dentro.has(res)) return hacer()
    await new Promise<void>(entrar => {
      cola.poner(quienPide(res.req), () => {
        // Quien ya se ha ido no espera nada.
        if (res.destroyed) return
        dentro.add(res)
        entrar()
      })
      seguir()
    })
    const hecho = hacer()
    void ocupar(res, hecho)
    return hecho
  }
}
