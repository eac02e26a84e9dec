/**
 * Dónde va cada palabra de la nube: de la más repetida a la menos, en espiral desde el centro, en un tablero
 * de 1000 unidades de ancho y centrado en (0, 0). Si no caben todas, se prueba con letra menor.
 */
import type { Punto } from '#shared/geometria'
import type { Palabra } from '#shared/resultados'
import { suma } from './cifras'
import { numeroDeTexto } from './numeroDeTexto'

const ANCHO = 1000
const LETRA_MINIMA = 26
/** La letra de las menos repetidas y cuánto crecen las demás. Con pocas palabras, también aquellas son grandes. */
const TAMANOS_NUBE = [
  [48, 1],
  [36, 1],
  ...[1, 0.82, 0.66, 0.52, 0.4, 0.3, 0.21, 0.13, 0.06, 0].map(escala => [LETRA_MINIMA, escala] as const),
] as const
/** Con menos no se ve cuál se repite más: antes falta una parte de las que cabrían iguales. */
const SE_NOTA = 0.21
const BASTANTES = 0.66
const MAX_INTENTOS = 20_000

interface PalabraColocada {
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
export const hashPalabra = (texto: string) => numeroDeTexto(texto)

/** Los puntos donde se prueba cada palabra, del centro hasta donde ya no cabe ninguna. */
function trazarEspiral(altura: number): Punto[] {
  const estirada = Math.max(1.4, ANCHO / Math.max(1, altura))
  const puntos: Punto[] = []
  for (let a = 0; puntos.length < MAX_INTENTOS; ) {
    const radio = 2.2 * a
    if (radio * estirada > 710 && radio * 0.9 > 0.71 * altura) break
    puntos.push({ x: Math.cos(a) * radio * estirada, y: Math.sin(a) * radio * 0.9 })
    a += Math.min(0.12, 8 / Math.max(1, radio * estirada))
  }
  return puntos
}

/** El primer sitio libre para una palabra de ese tamaño. */
function buscarSitio(espiral: Punto[], ancho: number, alto: number, altura: number, ocupadas: Caja[]) {
  const [topeX, topeY] = [(ANCHO - ancho) / 2, (altura - alto) / 2]
  // Quien estorbaba en el punto anterior suele estorbar también en este.
  let estorbo: Caja | undefined
  for (const { x, y } of espiral) {
    if (Math.abs(x) > topeX || Math.abs(y) > topeY) continue
    const caja = {
      izquierda: x - ancho / 2,
      derecha: x + ancho / 2,
      arriba: y - alto / 2,
      abajo: y + alto / 2,
    }
    if (!estorbo || !seTocan(caja, estorbo)) estorbo = ocupadas.find(o => seTocan(caja, o))
    if (!estorbo) return { x, y, caja }
  }
  return null
}

/** `palabras`, de más a menos repetidas; `altura`, la del tablero. */
export function colocarPalabras(palabras: Palabra[], altura: number, medir: Medir) {
  const max = palabras[0]?.veces ?? 0
  const min = palabras.at(-1)?.veces ?? 0
  const espiral = trazarEspiral(altura)

  /** Las que caben con esa letra. Si no se quieren unas pocas, se deja en cuanto falta una. */
  function colocar(minima: number, escala: number, algunas = false) {
    const posiciones = new Map<string, PalabraColocada>()
    const medidas = palabras.map(({ texto, veces }) => {
      const tope = 980 / (1.12 * Math.max(0.01, medir(texto, 100) / 100))
      const deseado = minima + 106 * pesoPalabra(veces, min, max) ** 0.85 * escala
      const px = Math.max(Math.min(deseado, tope), Math.min(minima, tope))
      const margen = 8 + 0.06 * px
      return { texto, px, ancho: medir(texto, px) + 2 * margen, alto: 1.22 * px + 2 * margen }
    })
    // Si juntas ocupan más que el tablero, ni se intenta.
    if (!algunas && suma(medidas.map(m => m.ancho * m.alto)) > ANCHO * altura) return posiciones

    const ocupadas: Caja[] = []
    let sinSitio = { ancho: Infinity, alto: Infinity }
    for (const { texto, px, ancho, alto } of medidas) {
      // Donde no cupo otra menor, esta tampoco.
      if (ancho >= sinSitio.ancho && alto >= sinSitio.alto) continue
      const sitio = buscarSitio(espiral, ancho, alto, altura, ocupadas)
      if (sitio) {
        ocupadas.push(sitio.caja)
        posiciones.set(texto, { x: sitio.x, y: sitio.y, px })
      } else if (algunas) sinSitio = { ancho, alto }
      else break
    }
    return posiciones
  }

  const empate = max === min
  for (const [minima, escala] of TAMANOS_NUBE) {
    if (escala < SE_NOTA && !empate) break
    const posiciones = colocar(minima, escala)
    if (posiciones.size === palabras.length) return { posiciones, ocultas: 0 }
  }
  const iguales = colocar(LETRA_MINIMA, 0, true)
  const desiguales = empate ? [] : [0.4, SE_NOTA].map(escala => colocar(LETRA_MINIMA, escala, true))
  const posiciones = desiguales.find(p => p.size >= BASTANTES * iguales.size) ?? iguales
  return { posiciones, ocultas: palabras.length - posiciones.size }
}
