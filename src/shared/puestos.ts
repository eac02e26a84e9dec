/** Ordena una clasificación y da los puestos: los empatados comparten el primero de los suyos (1, 1, 3). */
export function clasificar<T>(
  lista: readonly T[],
  comparar: (a: T, b: T) => number,
): [elemento: T, puesto: number][] {
  const orden = [...lista].sort(comparar)
  let puesto = 1
  return orden.map((x, i) => {
    if (i > 0 && comparar(orden[i - 1] as T, x) !== 0) puesto = i + 1
    return [x, puesto]
  })
}

/** Por una clave, de menor a mayor. */
export const puestos = <T>(lista: readonly T[], clave: (x: T) => number) =>
  clasificar(lista, (a, b) => clave(a) - clave(b))

/** Donde deciden los puntos, sin ninguno no va nadie en cabeza: entonces no hay puestos. */
export const puestoPorPuntos = ({ posicion, puntos }: { posicion: number | null; puntos: number }) =>
  posicion === 1 && !puntos ? null : posicion
