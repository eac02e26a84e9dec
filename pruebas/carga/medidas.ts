/** Lo que mide el banco de carga y cómo lo cuenta. */
export interface Medida {
  que: string
  valor: number
  /** Hasta aquí está bien. */
  limite: number
  unidad: 'ms' | 'MB' | 'KB' | 's' | 'veces'
}

/** El valor por debajo del cual queda esa parte de la lista. */
export const percentil = (lista: number[], parte: number) =>
  lista.toSorted((a, b) => a - b)[Math.ceil(lista.length * parte) - 1] ?? 0

export const cumple = ({ valor, limite }: Medida) => valor <= limite

/** Imprime la tabla y dice si todo cumple. */
export function imprimirMedidas(medidas: Medida[]): boolean {
  const cifra = (n: number, unidad: string) =>
    `${n.toLocaleString('en', { maximumFractionDigits: n < 10 ? 1 : 0, useGrouping: false })} ${unidad}`
  const filas = medidas.map(m => [
    m.que,
    cifra(m.valor, m.unidad),
    cifra(m.limite, m.unidad),
    cumple(m) ? '' : '✗ fuera de objetivo',
  ])
  const tabla = [['qué', 'medido', 'objetivo', ''], ...filas]
  const ancho = (i: number) => Math.max(...tabla.map(f => f[i]?.length ?? 0))
  for (const [que = '', valor = '', limite = '', nota = ''] of tabla)
    console.log(`${que.padEnd(ancho(0))}  ${valor.padStart(ancho(1))}  ${limite.padStart(ancho(2))}  ${nota}`)
  return medidas.every(cumple)
}
