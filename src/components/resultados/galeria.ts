import type { CSSProperties } from 'react'

/** Las que caben en el lienzo con su pie. */
const MULTITUD = 30

/**
 * Cuántas columnas tiene una galería de `n` piezas: en una página, según el ancho de la ventana; en el lienzo, las que
 * las dejen ver todas a la vez y tan grandes como se pueda.
 * `alto` es el de una pieza entre su ancho; `hueco`, lo mismo del sitio que hay, que ocupa `ancho` partes del lienzo.
 */
export function medidasGaleria(n: number, alto: number, hueco: number, ancho = 92) {
  const lado = (columnas: number) => Math.min(1 / columnas, hueco / alto / Math.ceil(n / columnas))
  let columnas = 1
  for (let c = 2; c <= n; c++) if (lado(c) > lado(columnas)) columnas = c
  return {
    'data-cuantos': n > 6 ? 'muchos' : n > 2 ? 'varios' : undefined,
    'data-multitud': n > MULTITUD || undefined,
    style: {
      '--columnas': columnas,
      '--lado': `${lado(columnas) * ancho}cqw`,
      '--alto-pieza': `${alto * ancho}cqw`,
    } as CSSProperties,
  }
}
