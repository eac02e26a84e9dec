/** Medias y porcentajes, con los decimales que se enseñan. */

/** A 2 decimales. El `+ 0` quita el cero negativo. */
export const redondear = (n: number): number => Math.round(n * 100) / 100 + 0

/** A 1 decimal. */
export const r1 = (n: number): number => Math.round(n * 10) / 10

export const media = (suma: number, cuantos: number): number => (cuantos ? redondear(suma / cuantos) : 0)

/** Con 1 decimal; 0 de nada. */
export const porcentaje = (parte: number, total: number): number =>
  total ? Math.round((parte / total) * 1000) / 10 : 0
