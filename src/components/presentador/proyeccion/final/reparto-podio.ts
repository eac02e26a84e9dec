/** Cuánto sitio tiene cada puesto en la pared. Todo mide partes del ancho del lienzo. */
import type { Escalon } from '#shared/podio'
import { columnasPara } from '@/components/resultados/galeria'

const ANCHO = 92
const HUECO = 1.6

export interface Sitio extends Escalon {
  /** De izquierda a derecha, desde 1. */
  columna: number
  ancho: number
  /** De su centro al de la pared. */
  x: number
}

/** Un escalón compartido es más ancho; el de quien gana, también. */
function parte({ puesto, quienes: { length: n } }: Escalon, solo: boolean) {
  if (puesto === 1) return n > 1 ? 2 : solo ? 1.5 : 1.16
  return [solo ? 1 : 0, 1, 1.25][n] ?? 1.5
}

/**
 * De izquierda a derecha. El segundo está a la izquierda y el tercero a la derecha; si dos ganan, no hay segundo y el
 * tercero se pone en su lado. Quien gana sin nadie más está en el centro, entre los dos escalones que quedan libres; si
 * solo lo está el del tercero, los otros dos se reparten su sitio.
 */
export function sitios(suben: Escalon[]): Sitio[] {
  const solo = suben.length === 1
  const en = (puesto: number) => suben.find(e => e.puesto === puesto)
  const libre = (puesto: number): Escalon => ({ puesto, quienes: [] })
  const orden = solo
    ? [libre(2), en(1), libre(3)]
    : en(2)
      ? [en(2), en(1), en(3) ?? libre(3)]
      : [en(3), en(1)]
  const hay = orden.filter(e => e !== undefined)
  const partes = hay.map(e => parte(e, solo))
  const huecos = HUECO * (partes.filter(p => p > 0).length - 1)
  const unidad = (ANCHO - huecos) / partes.reduce((a, b) => a + b, 0)
  let izquierda = -ANCHO / 2
  return hay.map((e, i) => {
    const ancho = unidad * (partes[i] ?? 0)
    const x = izquierda + ancho / 2
    izquierda += ancho + HUECO
    return { ...e, columna: i + 1, ancho, x }
  })
}

/** Las filas de una grada, mientras caben los nombres; después, solo las caras. La que no se llena está detrás. `uno` es la cifra del puesto. */
const GRADAS = [
  { hasta: 4, filas: 1, cara: 19, letra: 4, paso: 34, uno: 12 },
  { hasta: 10, filas: 2, cara: 10.6, letra: 2.7, paso: 18.6, uno: 7 },
  { hasta: 18, filas: 3, cara: 8.5, letra: 2.1, paso: 12.8, uno: 4.4 },
  { hasta: 24, filas: 4, cara: 6.6, letra: 2.1, paso: 9.9, uno: 4.4 },
  { hasta: 30, filas: 5, cara: 4.9, letra: 2.1, paso: 8.1, uno: 4.4 },
]
/** Lo que ocupan a lo alto las que no llevan nombre. */
const ALTO_CARAS = 38

function soloCaras(n: number) {
  const columnas = columnasPara(n, 1 / 1.4, { alto: ALTO_CARAS / 91 })
  const filas = Math.ceil(n / columnas)
  const paso = ALTO_CARAS / filas
  return { filas, cara: Math.min(91 / columnas, paso / 1.4), letra: 0, paso, uno: 7 }
}

export function grada<T>(quienes: T[]) {
  const n = quienes.length
  const { filas, ...medidas } = GRADAS.find(g => n <= g.hasta) ?? soloCaras(n)
  const columnas = Math.ceil(n / filas)
  const faltan = columnas * filas - n
  const enFilas = Array.from({ length: filas }, (_, i) =>
    quienes.slice(Math.max(0, i * columnas - faltan), (i + 1) * columnas - faltan),
  )
  return { ...medidas, columnas, filas: enFilas }
}

/** Cada columna, lo que pide; si no caben todas, se estrechan las más anchas. */
export function repartirAncho(piden: number[], total: number): number[] {
  let queda = total
  let tope = Number.POSITIVE_INFINITY
  for (const [i, pide] of piden.toSorted((a, b) => a - b).entries()) {
    tope = queda / (piden.length - i)
    if (pide > tope) return piden.map(p => Math.min(p, tope))
    queda -= pide
  }
  return piden.map(p => p + queda / piden.length)
}
