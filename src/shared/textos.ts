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

/** Los que abren y cierran una frase, también en chino. Junto a una cifra dicen algo: «5!» no es «5». */
const ABREN = '¿¡ '
const CIERRAN = '.,!?。，！？ '

function sinAbrirNiCerrar(texto: string): string {
  const limpio = texto.trim()
  let [desde, hasta] = [0, limpio.length]
  while (desde < hasta && ABREN.includes(limpio.charAt(desde))) desde++
  while (desde < hasta && CIERRAN.includes(limpio.charAt(hasta - 1))) hasta--
  // Solo signos: son la respuesta.
  if (desde === hasta) return limpio
  const cifra = (i: number) => /\d/.test(limpio.charAt(i))
  return limpio.slice(cifra(desde) ? 0 : desde, cifra(hasta - 1) ? undefined : hasta)
}

/** Sin lo que ponen por su cuenta móviles y procesadores de textos: sus apóstrofos, sus guiones y el punto final. */
export const signosDeTeclado = (texto: string): string =>
  sinAbrirNiCerrar(texto.replace(/[‘’ʼ]/g, "'").replace(/[–—‑]/g, '-'))

/** Para comparar: minúsculas, sin tildes (pero con «ñ») y con los blancos justos. */
export function normalizarTexto(texto: string): string {
  // Casi todo lo que escribe una sala llena es así, y lo demás tarda cinco veces más.
  if (/^[ -~]*$/.test(texto)) return textoLimpio(texto.toLowerCase())
  const sueltas = limitarTildes(texto.toLowerCase()).normalize('NFD')
  return textoLimpio(sueltas.replaceAll('n\u0303', 'ñ').replace(/[\u0300-\u036f]/g, ''))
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
