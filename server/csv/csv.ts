/** Los archivos CSV que se descargan: se abren bien en una hoja de cálculo, y nada de lo escrito en ellos se ejecuta. */

/** Como empieza una fórmula. También vale a todo lo ancho, como se escribe en japonés, o detrás de algo que no se ve. */
const FORMULA = /^(?:[\t\r]|[\s\p{C}\p{DI}]*[=+\-@＝＋－＠])/u

export function celda(x: number | string): string {
  if (typeof x === 'number') return `${x}`
  const texto = FORMULA.test(x) ? `'${x}` : x
  return /[";,\n\r]/.test(texto) ? `"${texto.replaceAll('"', '""')}"` : texto
}

export const filaCsv = (celdas: (number | string)[]): string => `${celdas.map(celda).join(';')}\r\n`

/** Con la marca que le dice a la hoja de cálculo que las tildes van en UTF-8. */
export const aCsv = (filas: (number | string)[][]): string => `\uFEFF${filas.map(filaCsv).join('')}`
