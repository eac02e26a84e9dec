/** Las imágenes que llegan escritas dentro de un documento o de una respuesta. */
import { MAX_BYTES_FOTO } from '#shared/caza'
import { MAX_BYTES_IMAGEN, MAX_BYTES_LOGO } from '#shared/limites'
import { MAX_CARACTERES_DIBUJO } from '#shared/respuestas'
import { ErrorValidacion } from '../errores'
import { vacio } from './campos'

type EstadoImagen = 'ok' | 'grande' | 'no_valida'

const FORMATOS_FOTO = ['png', 'jpeg', 'webp']
export const FORMATOS_LOGO = [...FORMATOS_FOTO, 'svg+xml']

/** Las de una sala abierta («/imagenes/…») se van con ella. */
const RUTA_DEL_SITIO = /^\/(?!\/|imagenes\/)[^\s"'<>\\]{0,500}$/
export const esRutaDelSitio = (x: string): boolean => RUTA_DEL_SITIO.test(x)
const CABECERA = /^data:image\/(png|jpeg|webp|svg\+xml);base64,/
const EMPIEZA_COMO_FOTO = /^data:image\/(png|jpeg|webp);base64,/
const BASE64 = new Set(Buffer.from('ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/'))
/** Por código de letra: una expresión regular tarda cuatro veces más. */
const ES_BASE64 = Array.from({ length: 128 }, (_, codigo) => BASE64.has(codigo))
const PELIGRO_SVG = /<script|javascript:|[\s"'/]on[a-z]+\s*=/i

interface Incrustada {
  formato: string
  base64: string
  bytes: number
}
export function leerIncrustada(x: string, formatos: readonly string[]): Incrustada | null {
  const [cabecera = '', formato = ''] = CABECERA.exec(x) ?? []
  if (!formatos.includes(formato)) return null
  const base64 = x.slice(cabecera.length)
  const letras = letrasBase64(base64)
  if (!letras || !'=='.startsWith(base64.slice(letras))) return null
  return { formato, base64, bytes: Math.floor((base64.length * 3) / 4) - (base64.length - letras) }
}

/** Cuántas hay desde el principio. Lo que se escribe igual tras leerlo lo es todo, menos quizá el relleno. */
function letrasBase64(x: string): number {
  let letras = Buffer.from(x, 'base64').toString('base64') === x ? Math.max(0, x.length - 2) : 0
  while (letras < x.length && ES_BASE64[x.charCodeAt(letras)]) letras++
  return letras
}

function comprobarIncrustada(x: string, formatos: readonly string[], maxBytes: number): EstadoImagen {
  const imagen = leerIncrustada(x, formatos)
  if (!imagen) return 'no_valida'
  return imagen.bytes <= maxBytes ? 'ok' : 'grande'
}

/** Una imagen de un documento puede ser también una ruta de este sitio. */
function comprobarDeDocumento(x: unknown, formatos: readonly string[], maxBytes: number): EstadoImagen {
  if (typeof x !== 'string') return 'no_valida'
  if (x.startsWith('/')) return esRutaDelSitio(x) ? 'ok' : 'no_valida'
  return comprobarIncrustada(x, formatos, maxBytes)
}

/** La imagen de una diapositiva o de una opción. */
export const comprobarImagen = (x: unknown): EstadoImagen =>
  comprobarDeDocumento(x, FORMATOS_FOTO, MAX_BYTES_IMAGEN)

/** La imagen de `lugar`, si hay. */
export function leerImagen(
  x: unknown,
  lugar: string,
  noValida = `La imagen de ${lugar} no es válida (usa JPG, PNG o WebP).`,
): string | undefined {
  if (vacio(x)) return
  const estado = comprobarImagen(x)
  if (estado === 'ok') return x as string
  throw new ErrorValidacion(
    estado === 'grande' ? `La imagen de ${lugar} pesa más de 400 KB. Prueba con una más pequeña.` : noValida,
  )
}

/** Un logo puede ser también un SVG, si no lleva nada que se ejecute. */
export function comprobarLogo(x: unknown): EstadoImagen | 'peligroso' {
  const estado = comprobarDeDocumento(x, FORMATOS_LOGO, MAX_BYTES_LOGO)
  const svg = estado === 'ok' ? leerIncrustada(x as string, ['svg+xml']) : null
  return svg && PELIGRO_SVG.test(Buffer.from(svg.base64, 'base64').toString()) ? 'peligroso' : estado
}

/** La foto que un móvil manda a una caza. */
export function comprobarFoto(x: unknown): EstadoImagen {
  if (typeof x !== 'string') return 'no_valida'
  if (x.length > (MAX_BYTES_FOTO * 4) / 3 + 64) return EMPIEZA_COMO_FOTO.test(x) ? 'grande' : 'no_valida'
  return comprobarIncrustada(x, FORMATOS_FOTO, MAX_BYTES_FOTO)
}

/** De un dibujo se mide el texto entero, no sus bytes. */
export const esDibujo = (x: unknown): x is string =>
  typeof x === 'string' && x.length <= MAX_CARACTERES_DIBUJO && leerIncrustada(x, ['png', 'jpeg']) !== null
