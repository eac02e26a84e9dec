/**
 * La página por la que entran los móviles es la misma para toda la sala: se pinta una vez y se guarda, comprimida,
 * mientras la sala exista. Pintarla para cada uno costaría más que todo lo que luego hablan con el servidor.
 */
import type { ServerResponse } from 'node:http'
import { gzipSync } from 'node:zlib'
import { type RequestHandler, Router } from 'express'
import type { GestorSesiones } from './sesiones/gestor'
import type { Sesion } from './sesiones/sesion'
import type { Pintor } from './web'

interface Pagina {
  html: Buffer
  comprimida: Buffer
}

export function paginaDeSala(gestor: Pick<GestorSesiones, 'buscar'>, pintar: Pintor): RequestHandler {
  const guardadas = new WeakMap<Sesion, Pagina>()
  const rutas = Router()
  rutas.get('/j/:pin', (req, res, siguiente) => {
    const s = gestor.buscar(req.params.pin)
    // Lo que piden las páginas al moverse entre ellas no es esto.
    if (!s || req.method !== 'GET' || req.headers.rsc || req.url.includes('?')) return siguiente()
    const { html, comprimida } = guardadas.get(s) ?? {}
    if (html && comprimida) {
      const conGzip = req.headers['accept-encoding']?.includes('gzip')
      if (conGzip) res.set('Content-Encoding', 'gzip')
      return res
        .set({ 'Cache-Control': 'no-cache', Vary: 'rsc, Accept-Encoding' })
        .type('html')
        .end(conGzip ? comprimida : html)
    }
    delete req.headers['accept-encoding']
    copiar(res, copia => {
      if (res.statusCode === 200) guardadas.set(s, { html: copia, comprimida: gzipSync(copia) })
    })
    return pintar(req, res)
  })
  return rutas
}

/** Apunta lo que se contesta mientras sale. */
function copiar(res: ServerResponse, alAcabar: (copia: Buffer) => void) {
  const trozos: Buffer[] = []
  const apuntar = (trozo: unknown) => {
    if (typeof trozo === 'string' || trozo instanceof Uint8Array) trozos.push(Buffer.from(trozo as string))
  }
  for (const paso of ['write', 'end'] as const) {
    const original = res[paso] as (...args: unknown[]) => unknown
    Object.assign(res, {
      [paso](...args: unknown[]) {
        apuntar(args[0])
        return original.apply(res, args)
      },
    })
  }
  res.on('finish', () => alAcabar(Buffer.concat(trozos)))
}
