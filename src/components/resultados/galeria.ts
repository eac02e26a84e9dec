import type { CSSProperties } from 'react'

/**
 * Cuántas columnas tiene una galería de `n` piezas: en una página, según el ancho de la ventana; en el lienzo, las
 * justas para que quepan todas a la vez y tan grandes como se pueda.
 * `alto` es el de una pieza entre su ancho; `hueco`, lo mismo del sitio que hay.
 */
export function medidasGaleria(n: number, alto: number, hueco: number) {
  let partes = 2
  while (partes < 10 && (Math.ceil(n / partes) * alto) / partes > hueco) partes++
  return {
    'data-cuantos': n > 6 ? 'muchos' : n > 2 ? 'varios' : undefined,
    style: { '--partes': partes, '--columnas': Math.min(n, partes) } as CSSProperties,
  }
}
