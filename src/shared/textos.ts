/** Lo que se hace con cualquier texto que llega de fuera. Nada aquí tarda más que proporcional a su largo. */

/** Cada tramo de blancos, un espacio; lo que no es texto cuenta como vacío. */
export const textoLimpio = (x: unknown): string =>
  typeof x === 'string' ? x.replace(/\s\s+|[^\S ]/g, ' ').trim() : ''

/** Las primeras `n` unidades UTF-16, sin dejar medio emoji al final. */
export function cortar(texto: string, n: number): string {
  const corte = texto.slice(0, n)
  return texto.length > n && /[\uD800-\uDBFF]$/.test(corte) ? corte.slice(0, -1) : corte
}

/** Cuántas letras tiene, con cada emoji como una; pasado el tope ya no sigue: un texto de megas detendría a las salas. */
export const contarLetras = (texto: string, tope: number): number => [...texto.slice(0, 2 * tope + 1)].length

/**
 * Ninguna letra lleva más de cuatro tildes. Con cien se sale de su renglón y tapa los demás, y con miles `normalize`
 * tarda minutos.
 */
export const limitarTildes = (texto: string): string => texto.replace(/(\p{M}{4})\p{M}+/gu, '$1')

export const sinTildes = (texto: string): string =>
  limitarTildes(texto)
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')

/** Los apóstrofos y guiones que ponen por su cuenta móviles y procesadores de textos, como en un teclado. */
export const signosDeTeclado = (texto: string): string => texto.replace(/[‘’ʼ]/g, "'").replace(/[–—‑]/g, '-')

/** Para comparar: minúsculas, sin tildes (pero con «ñ») y con los blancos justos. */
export function normalizarTexto(texto: string): string {
  // Casi todo lo que escribe una sala llena es así, y lo demás tarda cinco veces más.
  if (/^[ -~]*$/.test(texto)) return textoLimpio(texto.toLowerCase())
  return textoLimpio(limitarTildes(texto).normalize('NFC').toLowerCase().split('ñ').map(sinTildes).join('ñ'))
}

export const conMayuscula = (frase: string): string => frase.charAt(0).toUpperCase() + frase.slice(1)

export type Registro = Record<string, unknown>
export const esRegistro = (x: unknown): x is Registro =>
  typeof x === 'object' && x !== null && !Array.isArray(x)
/** Lo que no es un registro cuenta como uno vacío. */
export const comoRegistro = (x: unknown): Registro => (esRegistro(x) ? x : {})
/** Un campo que se busca con un texto de fuera: «constructor» no es de nadie. */
export const campoPropio = (x: Registro, clave: string): unknown =>
  Object.hasOwn(x, clave) ? x[clave] : undefined
