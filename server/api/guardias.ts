/** Con qué nombre y desde qué páginas se puede hablar con el servidor. */
import type { IncomingHttpHeaders } from 'node:http'
import type { RequestHandler } from 'express'
import { leerEntorno } from '../entorno'
import { ErrorHttp } from '../errores'
import { nombresDeEsteEquipo, urlPublica } from '../red'

const METODOS_SEGUROS = new Set(['GET', 'HEAD', 'OPTIONS'])

/** El nombre (y puerto, si no es el de siempre) de una dirección completa. */
const hostDe = (url: string): string | null => (URL.canParse(url) ? new URL(url).host || null : null)

function partirHost(host: string): { nombre: string; puerto: number | null } | null {
  const [, nombre, puerto] =
    /^([a-z0-9.-]+|\[[0-9a-f:.]+\])(?::(\d{1,5}))?$/.exec(host.trim().toLowerCase()) ?? []
  return nombre ? { nombre, puerto: puerto ? Number(puerto) : null } : null
}

/** El nombre con que el visitante llamó al proxy de delante; solo cuenta en modo público. */
function hostReenviado(cabeceras: IncomingHttpHeaders): string | undefined {
  const valor = cabeceras['x-forwarded-host']
  const primero = Array.isArray(valor) ? valor[0] : valor
  return primero?.split(',', 1)[0]?.trim().toLowerCase()
}

/** Si la cabecera Host nombra a este servidor: una web ajena no puede apuntar su nombre aquí. */
export function hostPermitido(
  host: string | undefined,
  puertoLocal?: number,
  cabeceras: IncomingHttpHeaders = {},
): boolean {
  const { urlPublica, hosts, https } = leerEntorno()
  if (urlPublica) {
    const validos = [hostDe(urlPublica), ...hosts]
    const nombrados = [host?.trim().toLowerCase(), hostReenviado(cabeceras)]
    return nombrados.some(h => h !== undefined && h !== '' && validos.includes(h))
  }
  const partes = partirHost(host ?? '')
  if (!partes) return false
  const puerto = partes.puerto ?? (https ? 443 : 80)
  if (puertoLocal !== undefined && puertoLocal !== puerto) return false
  // La lista de interfaces se pide solo si el nombre no es el de siempre.
  return (
    partes.nombre === 'localhost' || partes.nombre === '127.0.0.1' || nombresDeEsteEquipo().has(partes.nombre)
  )
}

export function origenPermitido(origen: string | undefined, cabeceras: IncomingHttpHeaders): boolean {
  if (!origen) return true
  const host = hostDe(origen)
  if (!host) return false
  const publica = urlPublica()
  const validos = [
    cabeceras.host?.toLowerCase(),
    ...(publica ? [hostDe(publica), hostReenviado(cabeceras)] : []),
  ]
  return validos.includes(host)
}

export const protegerHost = (): RequestHandler => (req, _res, siguiente) => {
  if (!hostPermitido(req.headers.host, req.socket.localPort, req.headers))
    throw new ErrorHttp(403, 'host_no_permitido', 'Esta dirección no es la de Velmot.')
  siguiente()
}

/** Lo que cambia algo solo puede venir de las páginas de este servidor. */
export const protegerCsrf = (): RequestHandler => (req, _res, siguiente) => {
  const { origin, 'sec-fetch-site': sitio } = req.headers
  const vale =
    METODOS_SEGUROS.has(req.method) ||
    (origin === undefined
      ? sitio !== 'cross-site' && sitio !== 'same-site'
      : origenPermitido(origin, req.headers))
  if (!vale) throw new ErrorHttp(403, 'origen_no_permitido', 'Esta petición no viene de Velmot.')
  siguiente()
}
