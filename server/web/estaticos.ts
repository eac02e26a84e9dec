/** Lo que ya está construido, en memoria: mil móviles que entran a la vez piden varios archivos cada uno. */
import { readdirSync, readFileSync } from 'node:fs'
import { extname, join, relative, sep } from 'node:path'
import type { Request, RequestHandler, Response } from 'express'
import { IDIOMAS } from '#shared/diapositivas'
import { PAGINAS_MOVIL } from '#shared/paginas-movil'
import { cabecerasMovil } from './cabeceras'

/** Cada archivo por su dirección; el comprimido acaba en «.gz». */
export type Archivos = ReadonlyMap<string, Buffer>

/** Los de una carpeta, que cuelgan de `raiz`. */
export function leerArchivos(raiz: string, carpeta: string): [string, Buffer][] {
  return readdirSync(carpeta, { recursive: true, withFileTypes: true }).flatMap(f => {
    const ruta = join(f.parentPath, f.name)
    return f.isFile() ? [[`${raiz}/${relative(carpeta, ruta).replaceAll(sep, '/')}`, readFileSync(ruta)]] : []
  })
}

const ICONOS = ['/favicon.ico', '/icon.svg']
/** El nombre de los demás cambia con su contenido: quien los tiene no vuelve a pedirlos. */
const PARA_SIEMPRE = 'public, max-age=31536000, immutable'
const MOVILES = Object.entries(PAGINAS_MOVIL).map(([pagina, ruta]) => ({
  pagina,
  forma: new RegExp(`^${ruta.replace(/:\w+/g, '[^/]+')}/?$`),
}))

export function servirEstaticos(archivos: Archivos): RequestHandler {
  return (req, res, siguiente) => {
    if (req.method !== 'GET' && req.method !== 'HEAD') return siguiente()
    const movil = MOVILES.find(m => m.forma.test(req.path))
    // La misma para todas las salas, en el idioma de quien la pide: así sus textos vienen a la vez que ella.
    const idioma = movil && (req.acceptsLanguages([...IDIOMAS]) || 'es')
    const ruta = movil ? `/movil/${movil.pagina}.${idioma}.html` : req.path
    const archivo = archivos.get(ruta)
    if (!archivo) return siguiente()
    if (movil) res.set(cabecerasMovil(archivo)).vary('Accept-Language')
    else res.set('Cache-Control', ICONOS.includes(ruta) ? 'public, max-age=86400' : PARA_SIEMPRE)
    enviar(req, res, extname(ruta), archivo, archivos.get(`${ruta}.gz`))
  }
}

function enviar(req: Request, res: Response, tipo: string, archivo: Buffer, comprimido?: Buffer) {
  const cabe = comprimido && req.headers['accept-encoding']?.includes('gzip')
  const contenido = cabe ? comprimido : archivo
  if (cabe) res.set('Content-Encoding', 'gzip')
  res.type(tipo).set('Content-Length', `${contenido.length}`).vary('Accept-Encoding')
  res.end(req.method === 'GET' ? contenido : undefined)
}
