/**
 * Dónde va cada palabra de la nube: de la más repetida a la menos, en espiral desde el centro, en un tablero
 * de 1000 unidades de ancho y centrado en (0, 0). Si no caben todas, se prueba con letra menor.
 */
import type { Palabra } from '#shared/resultados'

const ANCHO = 1000
const LETRA_MINIMA = 26
const ESCALAS_NUBE = [1, 0.82, 0.66, 0.52, 0.4, 0.3, 0.21, 0.13, 0.06, 0]
const MAX_INTENTOS = 20_000

export interface PalabraColocada {
  x: number
  y: number
  /** Tamaño de la letra. */
  px: number
}
interface Caja {
  izquierda: number
  derecha: number
  arriba: number
  abajo: number
}
/** Ancho de un texto a un tamaño de letra, en las mismas unidades. */
export type Medir = (texto: string, px: number) => number

const seTocan = (a: Caja, b: Caja) =>
  a.izquierda < b.derecha && b.izquierda < a.derecha && a.arriba < b.abajo && b.arriba < a.abajo

/** Cuánto pesa una palabra entre la menos repetida (0) y la que más (1). */
export const pesoPalabra = (veces: number, min: number, max: number) =>
  max === min ? 1 : (veces - min) / (max - min)

/** Fija el color, la inclinación y el vaivén de una palabra de una vista a la siguiente. */
export function hashPalabra(texto: string) {
  let h = 0
  for (let i = 0; i < texto.length; i++) h = (Math.imul(31, h) + texto.charCodeAt(i)) >>> 0
  return h
}

/** El primer sitio libre de la espiral para una palabra de ese tamaño, o null. */
function buscarSitio(ancho: number, alto: number, altura: number, estirada: number, ocupadas: Caja[]) {
  // Quien estorbaba en el punto anterior suele estorbar también en este.
  let estorbo: Caja | undefined
  for (let i = 0, a = 0; i < MAX_INTENTOS; i++) {
    const radio = 2.2 * a
    const x = Math.cos(a) * radio * estirada
    const y = Math.sin(a) * radio * 0.9
    const caja = {
      izquierda: x - ancho / 2,
      derecha: x + ancho / 2,
      arriba: y - alto / 2,
      abajo: y + alto / 2,
    }
    const dentro =
      caja.izquierda >= -ANCHO / 2 &&
      caja.derecha <= ANCHO / 2 &&
      caja.arriba >= -altura / 2 &&
      caja.abajo <= altura / 2
    if (dentro) {
      if (!estorbo || !seTocan(caja, estorbo)) estorbo = ocupadas.find(o => seTocan(caja, o))
      if (!estorbo) return { x, y, caja }
    } else if (radio * estirada > 710 && radio * 0.9 > 0.71 * altura) return null
    a += Math.min(0.12, 8 / Math.max(1, radio * estirada))
  }
  return null
}

/** `palabras`, de más a menos repetidas; `altura`, la del tablero. */
export function colocarPalabras(palabras: Palabra[], altura: number, medir: Medir) {
  const max = palabras[0]?.veces ?? 0
  const min = palabras.at(-1)?.veces ?? 0
  const estirada = Math.max(1.4, ANCHO / Math.max(1, altura))
  let posiciones = new Map<string, PalabraColocada>()

  for (const escala of ESCALAS_NUBE) {
    const ultima = escala === 0
    const ocupadas: Caja[] = []
    posiciones = new Map()
    for (const { texto, veces } of palabras) {
      const tope = 980 / (1.12 * Math.max(0.01, medir(texto, 100) / 100))
      const deseado = LETRA_MINIMA + 106 * pesoPalabra(veces, min, max) ** 0.85 * escala
      const px = Math.max(Math.min(deseado, tope), Math.min(LETRA_MINIMA, tope))
      const margen = 8 + 0.06 * px
      const sitio = buscarSitio(
        medir(texto, px) + 2 * margen,
        1.22 * px + 2 * margen,
        altura,
        estirada,
        ocupadas,
      )
      if (sitio) {
        ocupadas.push(sitio.caja)
        posiciones.set(texto, { x: sitio.x, y: sitio.y, px })
      } else if (!ultima) break
    }
    if (posiciones.size === palabras.length) break
  }
  return { posiciones, ocultas: palabras.length - posiciones.size }
}
