/**
 * El filtro de palabras malsonantes, en español y en inglés. Resiste los disfraces de siempre: letras repetidas,
 * cifras por letras, tildes y palabras deletreadas.
 */
import { limitarTildes, normalizarTexto } from '#shared/textos'
import { DE_APODO, EXACTAS, RAICES } from './palabras'

const CENSURA = '•••'
const SUSTITUCIONES: Record<string, string> = {
  0: 'o',
  1: 'i',
  3: 'e',
  4: 'a',
  5: 's',
  7: 't',
  '@': 'a',
  $: 's',
}

const LETRA = String.raw`[\p{L}\p{Nd}@$]\p{M}*`
const PALABRA = new RegExp(`(?:${LETRA})+`, 'gu')
/** Tres letras o más, cada una suelta; con tope, para que un texto enorme no desborde la pila. */
const DELETREO = new RegExp(
  String.raw`(?<![\p{L}\p{M}\p{Nd}@$])${LETRA}(?:[\s._\-*·•|/\\+~,:;'"\x60^=]+${LETRA}(?![\p{L}\p{M}\p{Nd}@$])){2,9999}`,
  'gu',
)

/** Letras de la «a» a la «z» y «ñ». */
function soloLetras(palabra: string): string {
  const letras = palabra.toLowerCase().replace(/[013457@$]/g, c => SUSTITUCIONES[c] as string)
  return /^[a-z]*$/.test(letras) ? letras : normalizarTexto(letras).replace(/[^a-zñ]/g, '')
}
/** Ninguna dos veces seguidas. */
const normalizarFiltro = (palabra: string): string => soloLetras(palabra).replace(/(.)\1+/g, '$1')

const exactas = new Set(EXACTAS.map(normalizarFiltro))
const raices = RAICES.map(normalizarFiltro)

function esMalsonante(palabra: string): boolean {
  if (palabra.length < 3) return false
  const limpia = normalizarFiltro(palabra)
  return exactas.has(limpia) || raices.some(r => limpia.startsWith(r))
}

/** Basta buscar dentro de las letras juntas: un tramo cualquiera de ellas es un trozo de ese texto. */
function deletreaMalsonante(tramo: string): boolean {
  const juntas = normalizarFiltro(tramo)
  return [...exactas, ...raices].some(p => juntas.includes(p))
}

export const contieneMalsonante = (texto: string): boolean =>
  (texto.match(PALABRA) ?? []).some(esMalsonante) || (texto.match(DELETREO) ?? []).some(deletreaMalsonante)

/** «pollla» es «polla», pero «pola» no. */
const DE_APODO_ALARGADAS = new RegExp(
  `^(?:${DE_APODO.map(p => soloLetras(p).replace(/(.)\1*/g, '$&+')).join('|')})(?:e?s+)?$`,
)

/** Quitadas sus letras, lo que queda no es ninguna palabra. */
const DE_OTRO_ALFABETO = /(?!\p{Script=Latin})\p{L}/u

/** Más severo que con una respuesta: un apodo está toda la partida en la pantalla grande. */
export const apodoMalsonante = (apodo: string): boolean =>
  contieneMalsonante(apodo) ||
  [...(apodo.match(PALABRA) ?? []), ...(apodo.match(DELETREO) ?? [])].some(
    p => DE_APODO_ALARGADAS.test(soloLetras(p)) && !DE_OTRO_ALFABETO.test(p),
  )

/** El texto como se enseña a la sala: con «•••» en el sitio de cada palabra malsonante y sin torres de tildes. */
export const censurar = (texto: string): string =>
  limitarTildes(texto)
    .replace(DELETREO, tramo => (deletreaMalsonante(tramo) ? CENSURA : tramo))
    .replace(PALABRA, palabra => (esMalsonante(palabra) ? CENSURA : palabra))
