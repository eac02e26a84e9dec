/**
 * Cómo contesta la API: lo largo, sean megas de fotos o miles de filas, sale a trozos, porque por el mismo bucle van las
 * salas. Una ruta nueva no tiene que pensar en ello.
 */
import { pipeline } from 'node:stream'
import type { RequestHandler, Response } from 'express'
import { retener } from '../aforo/cuerpos'
import { pausa } from '../aforo/pausas'
import { trozosJson } from '../json'

const TROZO = 256 * 1024

async function* trocear(res: Response, partes: Iterable<Buffer>) {
  let juntas: Buffer[] = []
  let bytes = 0
  for (const parte of partes) {
    await pausa()
    for (let i = 0; i < parte.length; i += TROZO) {
      const trozo = parte.subarray(i, i + TROZO)
      juntas.push(trozo)
      bytes += trozo.length
      if (bytes < TROZO) continue
      // Entera en la memoria hasta que se recoja su último trozo.
      retener(res.req, res, parte.buffer)
      yield Buffer.concat(juntas)
      juntas = []
      bytes = 0
      await pausa()
    }
  }
  yield Buffer.concat(juntas)
}

/** Lo que ya está escrito, o se escribe al pedirlo. */
export function enviarPartes(res: Response, partes: Iterable<Buffer>) {
  pipeline(trocear(res, partes), res, fallo => {
    // Quien cierra la página a medias no es un fallo.
    if (fallo && fallo.code !== 'ERR_STREAM_PREMATURE_CLOSE')
      console.error('[Velmot] Error en la API:', fallo)
  })
}

/** `res.json` entiende también lo que entiende `trozosJson`. */
export const contestarATrozos: RequestHandler = (_req, res, siguiente) => {
  res.json = x => {
    const trozos = trozosJson(x)
    // Si algo falla, casi siempre falla aquí, y aún se puede decir.
    const [primero, segundo] = [trozos.next(), trozos.next()]
    res.type('json')
    if (segundo.done) return res.send(primero.value)
    enviarPartes(res, seguir([primero.value, segundo.value], trozos))
    return res
  }
  siguiente()
}

function* seguir<T>(empezado: T[], resto: Iterable<T>) {
  yield* empezado
  yield* resto
}
