/** Lo que ya está construido, en memoria: mil móviles que entran a la vez piden varios archivos cada uno. */
import { readdirSync, readFileSync } from 'node:fs'
import { extname, join, relative, sep } from 'node:path'
import type { RequestHandler } from 'express'
import { IDIOMAS } from '#shared/diapositivas'
import { PAGINAS_MOVIL } from '#shared/paginas-movil'
import type { Atender } from '../aforo/entrada'
import { cabecerasMovil, crearCabeceras } from '../cabeceras'

/** Cada archivo por su dirección; el comprimido acaba en «.gz». */
export type Archivos = ReadonlyMap<string, Buffer>

/** Los de una carpeta, que cuelgan de `raiz`. */
export function leerArchivos(raiz: string, carpeta: string): [string, Buffer][] {
  return readdirSync(carpeta, { recursive: true, withFileTypes: true }).flatMap(f => {
    const ruta = join(f.parentPath, f.name)
    return f.isFile() ? [[`${raiz}/${relative(carpeta, ruta).replaceAll(sep, '/')}`, readFileSync(ruta)]] : []
  })
}

/** El nombre de los demás cambia con su contenido: quien los tiene no vuelve a pedirlos. */
const CON_NOMBRE_FIJO = ['/favicon.ico', '/icon.svg']
const PARA_SIEMPRE = 'public, max-age=31536000, immutable'
const CLASES: Record<string, string> = {
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
}

/** Una respuesta que no hay que pensar: la mayoría de lo que se pide son archivos, y mil a la vez se notan. */
function preparar(ruta: string, contenido: Buffer, comprimido: boolean) {
  const cabeceras = {
    'Content-Type': CLASES[extname(ruta)] ?? 'application/octet-stream',
    'Content-Length': contenido.length,
    'Cache-Control': CON_NOMBRE_FIJO.includes(ruta) ? 'public, max-age=0, must-revalidate' : PARA_SIEMPRE,
    Vary: 'Accept-Encoding',
    ...(comprimido && { 'Content-Encoding': 'gzip' }),
  }
  return { contenido, cabeceras }
}

export function servirArchivos(archivos: Archivos): Atender {
  const cabecerasDe = crearCabeceras()
  const listos = new Map<string, ReturnType<typeof preparar>>()
  return (req, res, siguiente) => {
    const [ruta = ''] = (req.url ?? '').split('?', 1)
    const archivo = archivos.get(ruta)
    if (!archivo || ruta.endsWith('.html') || (req.method !== 'GET' && req.method !== 'HEAD'))
      return siguiente()
    const comprimido = req.headers['accept-encoding']?.includes('gzip') && archivos.get(`${ruta}.gz`)
    const clave = comprimido ? `${ruta}.gz` : ruta
    let listo = listos.get(clave)
    // Al desarrollar, el archivo puede ser otro con el mismo nombre.
    if (listo?.contenido !== (comprimido || archivo)) {
      listo = preparar(ruta, comprimido || archivo, Boolean(comprimido))
      listos.set(clave, listo)
    }
    res.writeHead(200, { ...cabecerasDe(req), ...listo.cabeceras })
    res.end(req.method === 'GET' ? listo.contenido : undefined)
  }
}

const MOVILES = Object.entries(PAGINAS_MOVIL).map(([pagina, ruta]) => ({
  pagina,
  forma: new RegExp(`^${ruta.replace(/:\w+/g, '[^/]+')}/?$`),
}))

/** La página de los móviles es la misma para todas las salas, en el idioma de quien la pide: sus textos vienen con ella. */
export function servirMoviles(archivos: Archivos): RequestHandler {
  return (req, res, siguiente) => {
    const movil = MOVILES.find(m => m.forma.test(req.path))
    if (!movil || (req.method !== 'GET' && req.method !== 'HEAD')) return siguiente()
    const ruta = `/movil/${movil.pagina}.${req.acceptsLanguages([...IDIOMAS]) || 'es'}.html`
    const archivo = archivos.get(ruta)
    if (!archivo) return siguiente()
    const comprimido = req.headers['accept-encoding']?.includes('gzip') && archivos.get(`${ruta}.gz`)
    if (comprimido) res.set('Content-Encoding', 'gzip')
    res.set(cabecerasMovil(archivo)).vary('Accept-Language').vary('Accept-Encoding').type('html')
    res.set('Content-Length', `${(comprimido || archivo).length}`)
    res.end(req.method === 'GET' ? comprimido || archivo : undefined)
  }
}
