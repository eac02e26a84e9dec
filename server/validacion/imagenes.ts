/** Las imágenes que llegan escritas dentro de un documento o de una respuesta. */
import { MAX_BYTES_FOTO } from '#shared/caza'
import { MAX_CARACTERES_DIBUJO } from '#shared/respuestas'
import { ErrorValidacion } from '../errores'

export const MAX_BYTES_IMAGEN = 409_600
export const MAX_BYTES_LOGO = 204_800

export type EstadoImagen = 'ok' | 'grande' | 'no_valida'

const RUTA_DEL_SITIO = /^\/(?!\/)[^\s"'<>\\]{0,500}$/
export const esRutaDelSitio = (x: string): boolean => RUTA_DEL_SITIO.test(x)
const CABECERA = /^data:image\/(png|jpeg|webp|svg\+xml);base64,/
const BASE64 = new Set(Buffer.from('ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/'))
/** Por código de letra: al guardar se miran megas, y una expresión regular tarda cuatro veces más. */
const ES_BASE64 = Array.from({ length: 128 }, (_, codigo) => BASE64.has(codigo))
const EMPIEZA_COMO_FOTO = /^data:image\/(png|jpeg|webp);base64,/
const PELIGRO_SVG = /<script|javascript:|[\s"'/]on[a-z]+\s*=/i

export const FORMATOS_LOGO = ['png', 'jpeg', 'webp', 'svg+xml'] as const

interface Incrustada {
  formato: string
  base64: string
  bytes: number
}
export function leerIncrustada(x: string, formatos: readonly string[]): Incrustada | null {
  const [cabecera = '', formato = ''] = CABECERA.exec(x) ?? []
  if (!formatos.includes(formato)) return null
  let fin = cabecera.length
  while (fin < x.length && ES_BASE64[x.charCodeAt(fin)]) fin++
  const relleno = x.length - fin
  if (fin === cabecera.length || relleno > 2 || !'=='.startsWith(x.slice(fin))) return null
  const base64 = x.slice(cabecera.length)
  return { formato, base64, bytes: Math.floor((base64.length * 3) / 4) - relleno }
}

/** La imagen de una diapositiva o de una opción: una ruta de este sitio o un PNG, JPEG o WebP. */
export function comprobarImagen(x: unknown): EstadoImagen {
  if (typeof x !== 'string') return 'no_valida'
  if (x.startsWith('/')) return esRutaDelSitio(x) ? 'ok' : 'no_valida'
  const imagen = leerIncrustada(x, ['png', 'jpeg', 'webp'])
  if (!imagen) return 'no_valida'
  return imagen.bytes <= MAX_BYTES_IMAGEN ? 'ok' : 'grande'
}

/** La imagen de `lugar`, si hay. */
export function leerImagen(
  x: unknown,
  lugar: string,
  noValida = `La imagen de ${lugar} no es válida (usa JPG, PNG o WebP).`,
): string | undefined {
  if (x === undefined || x === null || x === '') return
  const estado = comprobarImagen(x)
  if (estado === 'ok') return x as string
  throw new ErrorValidacion(
    estado === 'grande' ? `La imagen de ${lugar} pesa más de 400 KB. Prueba con una más pequeña.` : noValida,
  )
}

/** Un logo puede ser también un SVG, si no lleva nada que se ejecute. */
export function comprobarLogo(x: unknown): EstadoImagen | 'peligroso' {
  if (typeof x !== 'string') return 'no_valida'
  if (x.startsWith('/')) return esRutaDelSitio(x) ? 'ok' : 'no_valida'
  const logo = leerIncrustada(x, FORMATOS_LOGO)
  if (!logo) return 'no_valida'
  if (logo.bytes > MAX_BYTES_LOGO) return 'grande'
  const svg = logo.formato === 'svg+xml' ? Buffer.from(logo.base64, 'base64').toString() : ''
  return PELIGRO_SVG.test(svg) ? 'peligroso' : 'ok'
}

/** La foto que un móvil manda a una caza. */
export function comprobarFoto(x: unknown): EstadoImagen {
  if (typeof x !== 'string') return 'no_valida'
  if (x.length > (MAX_BYTES_FOTO * 4) / 3 + 64) return EMPIEZA_COMO_FOTO.test(x) ? 'grande' : 'no_valida'
  const foto = leerIncrustada(x, ['png', 'jpeg', 'webp'])
  if (!foto) return 'no_valida'
  return foto.bytes <= MAX_BYTES_FOTO ? 'ok' : 'grande'
}

/** De un dibujo se mide el texto entero, no sus bytes. */
export const esDibujo = (x: unknown): x is string =>
  typeof x === 'string' && x.length <= MAX_CARACTERES_DIBUJO && leerIncrustada(x, ['png', 'jpeg']) !== null
