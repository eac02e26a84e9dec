import type { CSSProperties } from 'react'
import './palabras.css'

/** Dónde se puede pasar de línea: entre palabras, tras un guion y entre letras que no las separan. */
export const CORTES = /\s+|(?<=[-–—/])|(?=[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}])/u

/** Lo que ocupa una letra, en partes de su cuerpo. */
function anchoLetra(letra: string) {
  if (/[iíjlI1.,:;!'’\s]/.test(letra)) return 0.32
  if (/[frtk]/.test(letra)) return 0.45
  if (letra === 'W') return 0.96
  if (/[mwM]/.test(letra)) return 0.88
  if (/[\p{Lu}\d]/u.test(letra)) return 0.69
  return /[\p{Ll}\p{P}]/u.test(letra) ? 0.57 : 1.25
}

/** Lo que ocupa un texto en una línea, en partes de su letra. */
export const anchoTexto = (texto: string) =>
  Math.max(
    1,
    [...texto].reduce((ancho, letra) => ancho + anchoLetra(letra), 0),
  )
/** Y la más larga de sus palabras. */
export const anchoPalabra = (texto: string) => Math.max(...texto.split(CORTES).map(anchoTexto))

const letras = new Intl.Segmenter('es')

/** Tres emojis o menos se miran como una imagen: no hay nada que leer. */
export function soloEmojis(texto: string) {
  const signos = [...letras.segment(texto.replace(/\s/g, ''))].map(s => s.segment)
  const emoji = /\p{Extended_Pictographic}|\p{Regional_Indicator}/u
  return signos.length > 0 && signos.length <= 3 && signos.every(s => emoji.test(s))
}

interface Props {
  texto: string
  /** Los que tiene al lado: se escriben igual de grandes, si ninguno obliga a mucho. */
  junto?: string[]
  className?: string
}

/** Lo que tiene que caber en una línea, en él y en el mayor de los que tiene al lado. */
const medidas = ({ texto, junto = [texto] }: Props, medir: (texto: string) => number) =>
  ({
    '--entero': medir(texto).toFixed(2),
    '--mayor': Math.max(...junto.map(medir)).toFixed(2),
  }) as CSSProperties

/** Antes de partir una palabra, el texto se escribe más pequeño. Ocupa el ancho que le den. */
export const PalabrasEnteras = ({ texto, junto, className = '' }: Props) => (
  <span
    className={`palabras-enteras ${className}`}
    data-emojis={soloEmojis(texto) || undefined}
    style={medidas({ texto, junto }, anchoPalabra)}
  >
    <span>{texto}</span>
  </span>
)

/** Un nombre en una línea: se escribe más pequeño antes que cortarse. */
export const EnUnaLinea = ({ texto, junto, className = '' }: Props) => (
  <span className={`palabras-enteras una-linea ${className}`} style={medidas({ texto, junto }, anchoTexto)}>
    <span>{texto}</span>
  </span>
)
