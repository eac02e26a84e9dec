/** Los archivos construidos de las páginas, en memoria: mil móviles que entran a la vez piden quince cada uno. */
import { readdirSync, readFileSync } from 'node:fs'
import { extname, join, relative, sep } from 'node:path'
import type { RequestHandler } from 'express'

/** Su nombre cambia con su contenido: quien lo tiene no vuelve a pedirlo. */
const PARA_SIEMPRE = 'public, max-age=31536000, immutable'

export function servirEstaticos(carpeta: string): RequestHandler {
  const archivos = new Map<string, Buffer>()
  for (const f of readdirSync(carpeta, { recursive: true, withFileTypes: true })) {
    if (!f.isFile()) continue
    const ruta = join(f.parentPath, f.name)
    archivos.set(`/${relative(carpeta, ruta).replaceAll(sep, '/')}`, readFileSync(ruta))
  }
  return (req, res, siguiente) => {
    const archivo = archivos.get(req.path)
    if (!archivo || (req.method !== 'GET' && req.method !== 'HEAD')) return siguiente()
    const comprimido = req.headers['accept-encoding']?.includes('gzip') && archivos.get(`${req.path}.gz`)
    const contenido = comprimido || archivo
    res.type(extname(req.path))
    res.writeHead(200, {
      'Cache-Control': PARA_SIEMPRE,
      'Content-Length': contenido.length,
      Vary: 'Accept-Encoding',
      ...(comprimido && { 'Content-Encoding': 'gzip' }),
    })
    res.end(req.method === 'GET' ? contenido : undefined)
  }
}
