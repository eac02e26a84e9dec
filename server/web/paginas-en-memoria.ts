/** Las páginas que son iguales en todas las visitas: se pintan una vez, y las salas ya no esperan por ellas. */
import { type IncomingMessage, type OutgoingHttpHeaders, ServerResponse } from 'node:http'
import { promisify } from 'node:util'
import { gzip } from 'node:zlib'
import type { RequestHandler } from 'express'
import { COOKIE_SESION } from '#shared/cuentas'
import { DIA_MS } from '#shared/dias'
import { esPaginaFija } from '#shared/paginas'
import { leerCookie } from '../cuentas/autenticacion'

/** Quien contesta con la página de una dirección. */
export type Pintor = (req: IncomingMessage, res: ServerResponse) => unknown

const comprimir = promisify(gzip)

interface Pagina {
  cabeceras: OutgoingHttpHeaders
  html: Buffer
  comprimido: Buffer
}

/** De cada una hay tantas como idiomas, con cuenta y sin ella. */
export function recordarPaginas(pintar: Pintor): RequestHandler {
  const paginas = new Map<string, { desde: number; pagina: Promise<Pagina | null>; hecha?: Pagina }>()
  return async (req, res, siguiente) => {
    // Lo que los enlaces de la web piden por dentro no es la página.
    if (req.method !== 'GET' || req.headers.rsc || !esPaginaFija(req.path)) return siguiente()
    // La de unos resultados compartidos la abre una sala entera, y vale para todos los enlaces.
    const ruta = req.path.replace(/(?<=\/r\/).+/, '_')
    const comprimida = req.headers['accept-encoding']?.includes('gzip')
    const conCuenta = leerCookie(req.headers.cookie, COOKIE_SESION) !== null
    const clave = `${ruta} ${conCuenta}`
    let guardada = paginas.get(clave)
    // El pie dice el año.
    if (!guardada || Date.now() - guardada.desde > DIA_MS) {
      guardada = { desde: Date.now(), pagina: pintarAparte(pintar, req, ruta, conCuenta) }
      paginas.set(clave, guardada)
    }
    // Hecha, sale sin esperar: lo que espera un instante sale todo seguido al final del turno, y las salas detrás.
    const pagina = guardada.hecha ?? (await guardada.pagina.catch(() => null))
    if (!pagina) {
      paginas.delete(clave)
      return siguiente()
    }
    guardada.hecha = pagina
    res.set(pagina.cabeceras).vary('Accept-Encoding')
    if (comprimida) res.set('Content-Encoding', 'gzip')
    res.end(comprimida ? pagina.comprimido : pagina.html)
  }
}

/**
 * Pinta la página en una respuesta que no va a nadie: quien la pidió puede irse a medias. Tampoco lleva nada suyo: hay
 * cabeceras y cookies que acaban escritas en ella, y la verán los demás. Null si no sale bien.
 */
async function pintarAparte(
  pintar: Pintor,
  req: IncomingMessage,
  url: string,
  conCuenta: boolean,
): Promise<Pagina | null> {
  const headers = conCuenta ? { cookie: `${COOKIE_SESION}=1` } : {}
  const res = new ServerResponse(req)
  const trozos: Uint8Array[] = []
  const guardar = (trozo: unknown) => {
    if (typeof trozo === 'string' || trozo instanceof Uint8Array) trozos.push(Buffer.from(trozo as string))
    return true
  }
  res.write = guardar
  const acabada = new Promise<void>(listo => {
    res.end = (trozo?: unknown) => {
      guardar(trozo)
      listo()
      process.nextTick(() => res.emit('finish'))
      return res
    }
  })
  const deQuienPide = { url: req.url, headers: req.headers }
  try {
    await Promise.race([acabada, pintar(Object.assign(req, { url, headers }), res)])
    await acabada
  } finally {
    Object.assign(req, deQuienPide)
  }
  if (res.statusCode !== 200 || !`${res.getHeader('content-type')}`.startsWith('text/html')) return null
  const html = Buffer.concat(trozos)
  return { cabeceras: { ...res.getHeaders() }, html, comprimido: await comprimir(html, { level: 9 }) }
}
