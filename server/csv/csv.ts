/** Los archivos CSV que se descargan: se abren bien en una hoja de cálculo, y nada de lo escrito en ellos se ejecuta. */

export function celda(x: number | string): string {
  if (typeof x === 'number') return `${x}`
  // Así empiezan las fórmulas.
  const texto = /^[=+\-@\t\r]/.test(x) ? `'${x}` : x
  return /[";,\n\r]/.test(texto) ? `"${texto.replaceAll('"', '""')}"` : texto
}

/** Con la marca que le dice a la hoja de cálculo que las tildes van en UTF-8. */
export const aCsv = (filas: (number | string)[][]): string =>
  `\uFEFF${filas.map(fila => `${fila.map(celda).join(';')}\r\n`).join('')}`
