/** Las presentaciones se mandan enteras, con megas de fotos, por el mismo bucle que atiende las salas. */
import { pipeline } from 'node:stream'
import type { Response } from 'express'
import { retener } from '../aforo/cuerpos'
import { pausa } from '../aforo/pausas'
import { trozosJson } from '../json'

const TROZO = 256 * 1024

async function* trocear(res: Response, partes: Iterable<Buffer>) {
  for (const parte of partes) {
    // Entera en la memoria hasta que se recoja su último trozo.
    retener(res.req, res, parte.buffer)
    for (let i = 0; i < parte.length; i += TROZO) {
      await pausa()
      yield parte.subarray(i, i + TROZO)
    }
  }
}

/** Un JSON ya escrito. Escribir megas de golpe también detiene a las salas: sale a trozos. */
export function enviarPartes(res: Response, partes: Iterable<Buffer>) {
  pipeline(trocear(res, partes), res.type('json'), fallo => {
    // Quien cierra la página a medias no es un fallo.
    if (fallo && fallo.code !== 'ERR_STREAM_PREMATURE_CLOSE')
      console.error('[Velmot] Error en la API:', fallo)
  })
}

export const enviarDocumento = (res: Response, documento: object) => enviarPartes(res, trozosJson(documento))
