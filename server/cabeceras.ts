/** Lo que cada respuesta prohíbe a los navegadores. */
import { createHash } from 'node:crypto'
import type { IncomingMessage } from 'node:http'
import type { RequestHandler } from 'express'
import { leerEntorno } from './entorno'

const CSP_BASE = "frame-ancestors 'self'; object-src 'none'; base-uri 'self'; form-action 'self'"
const PERMISOS =
  'camera=(self), geolocation=(self), accelerometer=(self), gyroscope=(self), magnetometer=(self), fullscreen=(self), clipboard-write=(self), screen-wake-lock=(self), microphone=(), payment=(), usb=(), serial=(), hid=(), midi=(), display-capture=(), browsing-topics=()'

export const CABECERAS_SEGURIDAD = {
  'Content-Security-Policy': CSP_BASE,
  'X-Content-Type-Options': 'nosniff',
  'X-Frame-Options': 'SAMEORIGIN',
  'Referrer-Policy': 'strict-origin-when-cross-origin',
  'Permissions-Policy': PERMISOS,
  'Cross-Origin-Opener-Policy': 'same-origin',
}

/** De una imagen que subió alguien: un SVG abierto en su propia pestaña no ejecuta, ni pide, ni manda nada. */
export const CABECERAS_IMAGEN = {
  'X-Content-Type-Options': 'nosniff',
  'Content-Security-Policy': "sandbox; default-src 'none'; style-src 'unsafe-inline'; img-src data:",
}

const deMoviles = new WeakMap<Buffer, Record<string, string>>()
/** De una página de los móviles: solo carga lo de este servidor, y de lo escrito en ella vale su hoja de estilos. */
export function cabecerasMovil(html: Buffer): Record<string, string> {
  const hechas = deMoviles.get(html)
  if (hechas) return hechas
  const [, hoja = ''] = /<style>(.*?)<\/style>/s.exec(`${html}`) ?? []
  const huella = createHash('sha256').update(hoja).digest('base64')
  const nuevas = {
    'Cache-Control': 'no-cache',
    'Content-Security-Policy': `default-src 'self'; style-src 'sha256-${huella}'; img-src 'self' data: blob:; ${CSP_BASE}`,
  }
  deMoviles.set(html, nuevas)
  return nuevas
}

/** Las de cada respuesta, según cómo haya llegado lo que se pide; también las de los archivos, que no pasan por Express. */
export function crearCabeceras(): (req: IncomingMessage) => Record<string, string> {
  const { prueba, urlPublica } = leerEntorno()
  const siempre = { ...CABECERAS_SEGURIDAD, ...(prueba && { 'X-Robots-Tag': 'noindex, nofollow' }) }
  if (!urlPublica?.startsWith('https://')) return () => siempre
  const cifrada = { ...siempre, 'Strict-Transport-Security': 'max-age=15552000' }
  return ({ socket, headers }) =>
    'encrypted' in socket || headers['x-forwarded-proto'] === 'https' ? cifrada : siempre
}

export function cabecerasSeguridad(): RequestHandler {
  const cabecerasDe = crearCabeceras()
  return (req, res, siguiente) => {
    res.set(cabecerasDe(req))
    siguiente()
  }
}
