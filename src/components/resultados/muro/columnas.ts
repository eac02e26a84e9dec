/** En qué columna del muro va cada respuesta: la que menos ocupa cuando llega. */
import type { TextoResultado } from '#shared/resultados'
import { largoTexto } from '../tema'

export interface TextoNumerado extends TextoResultado {
  /** El número con que llegó: da el color del papel. */
  i: number
}

/** Cuántas letras caben en una línea, y lo que ocupa. */
const LINEAS = { breve: [8, 1.6], normal: [17, 1], larga: [23, 0.9] } as const

/** Lo que ocupa más o menos, en líneas de las normales. */
function altoDe({ texto, apodo }: TextoResultado) {
  const [caben, alto] = LINEAS[largoTexto(texto) ?? 'normal']
  let [lineas, letras] = [1, 0]
  for (const { length } of texto.split(/\s+/)) {
    if (letras && letras + length >= caben) [lineas, letras] = [lineas + 1, 0]
    letras += length + 1
  }
  // Una palabra más larga que la línea encoge el texto entero.
  const cabe = Math.min(1, caben / Math.max(...texto.split(/\s+/).map(p => p.length)))
  return lineas * alto * cabe + (apodo ? 0.9 : 0) + 1.6
}

/** Las últimas, repartidas. Se cuenta desde la primera: así ninguna cambia de sitio ni de color cuando llegan otras. */
export function enColumnas(textos: TextoResultado[], cuantas: number, ultimas: number): TextoNumerado[][] {
  const columnas = Array.from({ length: cuantas }, (): TextoNumerado[] => [])
  const altos = columnas.map(() => 0)
  for (const [i, texto] of textos.entries()) {
    const c = altos.indexOf(Math.min(...altos))
    altos[c] = (altos[c] ?? 0) + altoDe(texto)
    if (i >= textos.length - ultimas) columnas[c]?.push({ ...texto, i })
  }
  return columnas
}
