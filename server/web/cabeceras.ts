/** Lo que cada respuesta prohíbe a los navegadores. */
import { createHash } from 'node:crypto'
import type { RequestHandler } from 'express'
import { urlPublica } from '../red'

const CSP_BASE = "frame-ancestors 'self'; object-src 'none'; base-uri 'self'; form-action 'self'"
const PERMISOS =
  'camera=(self), geolocation=(self), accelerometer=(self), gyroscope=(self), magnetometer=(self), fullscreen=(self), clipboard-write=(self), screen-wake-lock=(self), microphone=(), payment=(), usb=(), serial=(), bluetooth=(), hid=(), midi=(), display-capture=(), browsing-topics=()'

export const CABECERAS_SEGURIDAD = {
  'Content-Security-Policy': CSP_BASE,
  'X-Content-Type-Options': 'nosniff',
  'X-Frame-Options': 'SAMEORIGIN',
  'Referrer-Policy': 'strict-origin-when-cross-origin',
  'Permissions-Policy': PERMISOS,
  'Cross-Origin-Opener-Policy': 'same-origin',
}

/** De una imagen que subió alguien: un SVG abierto en su propia pestaña no ejecuta ni pide nada. */
export const CABECERAS_IMAGEN = {
  'X-Content-Type-Options': 'nosniff',
  'Content-Security-Policy': "default-src 'none'; style-src 'unsafe-inline'; img-src data:",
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

export const cabecerasSeguridad = (): RequestHandler => (req, res, siguiente) => {
  res.set(CABECERAS_SEGURIDAD)
  if (urlPublica()?.startsWith('https://') && req.secure)
    res.set('Strict-Transport-Security', 'max-age=15552000')
  siguiente()
}
