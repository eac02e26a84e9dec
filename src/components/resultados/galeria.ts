/** Cuántas columnas merece una galería en una página: pocas, varias o muchas. */
export const cuantos = (n: number) => (n > 6 ? 'muchos' : n > 2 ? 'varios' : undefined)

/** La rejilla en que `n` piezas se ven todas a la vez y lo más grandes posible; `medir` dice lo que mide una. */
export function rejillaPara(n: number, medir: (columnas: number, filas: number) => number) {
  let mejor = { columnas: 1, lado: 0 }
  for (let filas = 1; filas <= n; filas++) {
    const columnas = Math.ceil(n / filas)
    const lado = medir(columnas, filas)
    if (lado > mejor.lado) mejor = { columnas, lado }
  }
  return mejor
}

/** Sus columnas, con piezas `proporcion` veces más anchas que altas y una `tira` debajo; las medidas, en partes del ancho que hay. */
export const columnasPara = (
  n: number,
  proporcion: number,
  { alto, aire = 0, tira = 0 }: { alto: number; aire?: number; tira?: number },
) =>
  rejillaPara(n, (columnas, filas) => {
    const aLoAlto = ((alto - (filas - 1) * aire) / filas - tira) * proporcion
    return Math.min((1 - (columnas - 1) * aire) / columnas, aLoAlto)
  }).columnas
