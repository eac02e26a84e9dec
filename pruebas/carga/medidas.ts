/** Lo que mide el banco de carga y cómo lo cuenta. */
import type { Gasto } from './sonda'

export interface Medida {
  que: string
  /** Las de la sala, si es de una sala sola. */
  personas?: number
  valor: number
  /** Hasta aquí está bien; sin él, solo se cuenta. */
  limite?: number
  unidad: 'ms' | 'MB' | 'KB' | 's' | 'veces' | 'archivos'
}

/** El valor por debajo del cual queda esa parte de la lista. */
export const percentil = (lista: number[], parte: number) =>
  lista.toSorted((a, b) => a - b)[Math.ceil(lista.length * parte) - 1] ?? 0

/** El objetivo para salas de hasta mil personas, y para las de más, si hay. */
export const objetivo = (personas: number, hastaMil: number, mas?: number) =>
  personas > 1000 ? mas : hastaMil
const cumple = ({ valor, limite = Infinity }: Medida) => valor <= limite

const cifra = (n: number, unidad: string) =>
  `${n.toLocaleString('en', { maximumFractionDigits: n < 10 ? 1 : 0, useGrouping: false })} ${unidad}`

/** Una fila por cosa medida y una columna por tamaño de sala. */
function filas(medidas: Medida[]): string[][] {
  const salas = [...new Set(medidas.map(m => m.personas))]
  const cabecera = ['', 'objetivo', ...salas.map(n => (n ? `${n} personas` : 'medido'))]
  return [
    cabecera,
    ...[...new Set(medidas.map(m => m.que))].map(que => {
      const suyas = salas.map(n => medidas.find(m => m.que === que && m.personas === n))
      const limites = suyas.flatMap(m => (m?.limite === undefined ? [] : cifra(m.limite, m.unidad)))
      const celda = (m: Medida | undefined) => m && `${cumple(m) ? '' : '✗ '}${cifra(m.valor, m.unidad)}`
      return [que, [...new Set(limites)].join(' · '), ...suyas.map(m => celda(m) ?? '')]
    }),
  ]
}

/** Imprime la tabla y dice si todo cumple. */
export function imprimirMedidas(medidas: Medida[]): boolean {
  const partes = [medidas.filter(m => !m.personas), medidas.filter(m => m.personas)].filter(p => p.length)
  const tabla = partes.flatMap(filas)
  const ancho = (i: number) => Math.max(...tabla.map(f => f[i]?.length ?? 0))
  for (const [que = '', ...resto] of tabla)
    console.log([que.padEnd(ancho(0)), ...resto.map((x, i) => x.padStart(ancho(i + 1)))].join('  '))
  const fallan = medidas.filter(m => !cumple(m)).length
  console.log(fallan ? `\n✗ ${fallan} fuera de objetivo` : '\nTodo cumple.')
  return !fallan
}

/** Mientras se mide: de dónde sale cada cifra de la tabla. */
export function contarGasto(que: string, { pausaMs, memoriaMB, cpuMs }: Gasto, acuses: number[] = []) {
  const acuse = acuses.length ? `acuse ${cifra(percentil(acuses, 0.95), 'ms')}, ` : ''
  const gasto = `pausa ${cifra(pausaMs, 'ms')}, procesador ${cifra(cpuMs, 'ms')}, ${cifra(memoriaMB, 'MB')}`
  console.error(`${que}: ${acuse}${gasto}`)
}
