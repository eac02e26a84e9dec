import type { CSSProperties } from 'react'
import './palabras.css'

/** Dónde se puede pasar de línea: entre palabras, tras un guion y entre letras que no las separan. */
const CORTES = /\s+|(?<=[-–—/])|(?=[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}])/u

/** Lo que ocupa una letra, en partes de su cuerpo. */
function anchoLetra(letra: string) {
  if (/[iíjlI1.,:;!'’]/.test(letra)) return 0.32
  if (/[frtk]/.test(letra)) return 0.45
  if (/[mwMW]/.test(letra)) return 0.88
  if (/[\p{Lu}\d]/u.test(letra)) return 0.69
  return /[\p{Ll}\p{P}]/u.test(letra) ? 0.57 : 1.25
}

/** Lo que ocupa la palabra más larga de un texto, en partes de su letra. */
export const anchoPalabra = (texto: string) =>
  Math.max(1, ...texto.split(CORTES).map(p => [...p].reduce((ancho, letra) => ancho + anchoLetra(letra), 0)))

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

/** Antes de partir una palabra, el texto se escribe más pequeño. Ocupa el ancho que le den. */
export const PalabrasEnteras = ({ texto, junto = [texto], className = '' }: Props) => (
  <span
    className={`palabras-enteras ${className}`}
    data-emojis={soloEmojis(texto) || undefined}
    style={
      {
        '--palabra': anchoPalabra(texto).toFixed(2),
        '--mayor': Math.max(...junto.map(anchoPalabra)).toFixed(2),
      } as CSSProperties
    }
  >
    <span>{texto}</span>
  </span>
)
