/** Lo que ya está construido, en memoria: mil móviles que entran a la vez piden seis archivos cada uno. */
import { readdirSync, readFileSync } from 'node:fs'
import { extname, join, relative, sep } from 'node:path'
import type { RequestHandler } from 'express'

/** Cada archivo por su dirección; el comprimido acaba en «.gz». */
export type Archivos = ReadonlyMap<string, Buffer>

/** La página de los móviles: la misma para todas las salas. */
const MOVIL = '/movil/pagina.html'
const RE_MOVIL = /^\/(j\/[^/]+|unirse)\/?$/
/** El nombre de los demás cambia con su contenido: quien los tiene no vuelve a pedirlos. */
const PARA_SIEMPRE = 'public, max-age=31536000, immutable'

/** Los de una carpeta, que cuelgan de `raiz`. */
export function leerArchivos(raiz: string, carpeta: string): [string, Buffer][] {
  return readdirSync(carpeta, { recursive: true, withFileTypes: true }).flatMap(f => {
    const ruta = join(f.parentPath, f.name)
    return f.isFile() ? [[`${raiz}/${relative(carpeta, ruta).replaceAll(sep, '/')}`, readFileSync(ruta)]] : []
  })
}

export function servirEstaticos(archivos: Archivos): RequestHandler {
  return (req, res, siguiente) => {
    const ruta = RE_MOVIL.test(req.path) ? MOVIL : req.path
    const archivo = archivos.get(ruta)
    if (!archivo || (req.method !== 'GET' && req.method !== 'HEAD')) return siguiente()
    const comprimido = req.headers['accept-encoding']?.includes('gzip') && archivos.get(`${ruta}.gz`)
    const contenido = comprimido || archivo
    res.type(extname(ruta))
    res.writeHead(200, {
      'Cache-Control': ruta === MOVIL ? 'no-cache' : PARA_SIEMPRE,
      'Content-Length': contenido.length,
      Vary: 'Accept-Encoding',
      ...(comprimido && { 'Content-Encoding': 'gzip' }),
    })
    res.end(req.method === 'GET' ? contenido : undefined)
  }
}
