/**
 * La página por la que entran los móviles es la misma para toda la sala: se pinta una vez y se guarda, comprimida,
 * mientras la sala exista. Pintarla para cada uno costaría más que todo lo que luego hablan con el servidor.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { gzipSync } from 'node:zlib'
import { type Request, type RequestHandler, type Response, Router } from 'express'
import type { GestorSesiones } from '../sesiones/gestor'
import type { Sesion } from '../sesiones/sesion'

/** Quien contesta con la página de una dirección. */
export type Pintor = (req: IncomingMessage, res: ServerResponse) => unknown

interface Pagina {
  html: Buffer
  comprimida: Buffer
}

export function paginaDeSala(gestor: Pick<GestorSesiones, 'buscar'>, pintar: Pintor): RequestHandler {
  const guardadas = new WeakMap<Sesion, Pagina>()
  /** Quien llega mientras se pinta la primera, la espera. */
  const enMarcha = new WeakMap<Sesion, Promise<void>>()
  const rutas = Router()
  rutas.get('/j/:pin', async (req, res, siguiente) => {
    const s = gestor.buscar(req.params.pin)
    // Lo que piden las páginas al moverse entre ellas no es esto.
    if (!s || req.method !== 'GET' || req.headers.rsc || req.url.includes('?')) return siguiente()
    await enMarcha.get(s)
    const pagina = guardadas.get(s)
    if (pagina) return enviar(req, res, pagina)
    // Se comprime una vez, al guardarla.
    delete req.headers['accept-encoding']
    const pintada = copiar(res).then(html => {
      if (html) guardadas.set(s, { html, comprimida: gzipSync(html) })
    })
    enMarcha.set(s, pintada)
    return pintar(req, res)
  })
  return rutas
}

function enviar(req: Request, res: Response, { html, comprimida }: Pagina) {
  const conGzip = req.headers['accept-encoding']?.includes('gzip')
  if (conGzip) res.set('Content-Encoding', 'gzip')
  res.set({ 'Cache-Control': 'no-cache', Vary: 'rsc, Accept-Encoding' }).type('html')
  res.end(conGzip ? comprimida : html)
}

/** Lo que se contesta, en cuanto está entero; null si no sale bien. Quien lo pidió puede no recogerlo nunca. */
function copiar(res: ServerResponse): Promise<Buffer | null> {
  const trozos: Buffer[] = []
  const { write, end } = res as unknown as Record<'write' | 'end', (...args: unknown[]) => unknown>
  const apuntar = (trozo: unknown) => {
    if (typeof trozo === 'string') trozos.push(Buffer.from(trozo))
    else if (trozo instanceof Uint8Array) trozos.push(Buffer.from(trozo))
  }
  return new Promise(resolver => {
    Object.assign(res, {
      write(...args: unknown[]) {
        apuntar(args[0])
        write.apply(res, args)
        // Sin esperas: toda la sala depende de que se acabe de pintar.
        return true
      },
      end(...args: unknown[]) {
        apuntar(args[0])
        end.apply(res, args)
        resolver(res.statusCode === 200 ? Buffer.concat(trozos) : null)
        return res
      },
    })
    res.once('close', () => resolver(null))
  })
}
