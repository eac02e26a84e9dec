/** Cuentas, medias y porcentajes, con los decimales que se enseñan. */

/** Suma a una de las cuentas abiertas; lo que no tiene cuenta se pierde. */
export function sumarA(cuentas: Map<string, number>, id: string, cuanto = 1) {
  const antes = cuentas.get(id)
  if (antes !== undefined) cuentas.set(id, antes + cuanto)
}

/** El `+ 0` quita el cero negativo. */
export const redondearA = (n: number, decimales: number): number =>
  Math.round(n * 10 ** decimales) / 10 ** decimales + 0

/** A 2 decimales. */
export const redondear = (n: number): number => redondearA(n, 2)

/** A 1 decimal. */
export const r1 = (n: number): number => Math.round(n * 10) / 10

export const media = (suma: number, cuantos: number): number => (cuantos ? redondear(suma / cuantos) : 0)

/** Con 1 decimal; 0 de nada. */
export const porcentaje = (parte: number, total: number): number =>
  total ? Math.round((parte / total) * 1000) / 10 : 0
