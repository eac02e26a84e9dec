/** Los números que llegan de fuera: o se aceptan, o se arreglan sin preguntar. */

export const esFinito = (x: unknown): x is number => typeof x === 'number' && Number.isFinite(x)

export const estaEntre = (x: unknown, min: number, max: number): x is number =>
  esFinito(x) && x >= min && x <= max

/** El más cercano a `x` que cabe; sumar 0 quita el signo a -0, que no sobrevive al JSON. */
export const acotar = (x: number, min: number, max: number): number => Math.min(max, Math.max(min, x)) + 0

export const enteroEntre = (x: unknown, min: number, max: number, siNo: number): number =>
  acotar(Math.round(esFinito(x) ? x : siNo), min, max)
