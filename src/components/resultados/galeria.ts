/** Cuántas columnas merece una galería en una página: pocas, varias o muchas. */
export const cuantos = (n: number) => (n > 6 ? 'muchos' : n > 2 ? 'varios' : undefined)

/** Medidas en partes del ancho que hay. */
interface Sitio {
  alto: number
  /** Entre pieza y pieza. */
  aire?: number
  /** Lo que cada pieza añade a su proporción por debajo. */
  tira?: number
}

/** Las columnas con las que `n` piezas, `proporcion` veces más anchas que altas, se ven todas a la vez y lo más grandes posible. */
export function columnasPara(n: number, proporcion: number, { alto, aire = 0, tira = 0 }: Sitio): number {
  const lado = (columnas: number) => {
    const filas = Math.ceil(n / columnas)
    const aLoAncho = (1 - (columnas - 1) * aire) / columnas
    const aLoAlto = ((alto - (filas - 1) * aire) / filas - tira) * proporcion
    return Math.min(aLoAncho, aLoAlto)
  }
  let columnas = 1
  for (let c = 2; c <= n; c++) if (lado(c) > lado(columnas)) columnas = c
  return columnas
}
