import type { CSSProperties } from 'react'

/**
 * En el lienzo, las piezas de una galería son tan grandes como quepan todas a la vez.
 * `alto` es el de una pieza entre su ancho; `hueco`, lo mismo del sitio que hay.
 */
export function medidasGaleria(n: number, alto: number, hueco: number) {
  let partes = 2
  while (partes < 10 && (Math.ceil(n / partes) * alto) / partes > hueco) partes++
  return { '--partes': partes, '--columnas': Math.min(n, partes) } as CSSProperties
}
