/** Quienes están igual miden lo mismo y salen todos: cada cual en su fila o, si no caben, juntos en una. */
import { contar } from '@/components/resultados/cifras'

/** Hasta aquí, cada cual con su cara y su nombre. */
export const A_LA_VISTA = 5

export interface Fila<T> {
  puesto: number
  /** Más de una, si es una fila para todas. */
  quienes: [T, ...T[]]
}

export const nombreFila = ({ quienes }: Fila<{ apodo: string }>) =>
  quienes.length > 1 ? contar(quienes.length, 'persona') : quienes[0].apodo

/** Las primeras filas de una clasificación con sus puestos. */
export function filasPorPuesto<T>(clasificados: [T, number][], caben = A_LA_VISTA): Fila<T>[] {
  const filas: Fila<T>[] = []
  for (const [, puesto] of clasificados) {
    const libres = caben - filas.length
    if (!libres) break
    if (filas.at(-1)?.puesto === puesto) continue
    const quienes = clasificados.flatMap(([x, p]) => (p === puesto ? [x] : [])) as Fila<T>['quienes']
    if (quienes.length > libres) filas.push({ puesto, quienes })
    else filas.push(...quienes.map((x): Fila<T> => ({ puesto, quienes: [x] })))
  }
  return filas
}

/** Entre cara y cara de un corro, en partes de una. */
const AIRE = 1.1

/**
 * El corro de `n` caras a la derecha de un punto, entre dos radios, y hasta `abre` radianes a cada lado: en las vueltas
 * que hagan falta, tan grandes como quepan.
 */
export function corro(n: number, [dentro, fuera]: [number, number], max: number, abre: number) {
  for (let cara = max; ; cara *= 0.98) {
    const vueltas = Math.max(1, Math.floor((fuera - dentro) / (AIRE * cara)))
    const radios = Array.from(
      { length: vueltas },
      (_, v) => (dentro + fuera) / 2 + (v - (vueltas - 1) / 2) * AIRE * cara,
    )
    const caben = radios.map(r => Math.floor((2 * abre * r) / (AIRE * cara)))
    const total = caben.reduce((a, b) => a + b)
    if (total < n) continue
    // Cada vuelta lleva su parte: ninguna queda a medias.
    let faltan = n
    let sitio = total
    const sitios = radios.flatMap((radio, v) => {
      const suyas = Math.round((faltan * (caben[v] ?? 0)) / sitio)
      faltan -= suyas
      sitio -= caben[v] ?? 0
      return Array.from({ length: suyas }, (_, i) => {
        const angulo = (2 * abre * (i + 0.5)) / suyas - abre
        return { x: radio * Math.cos(angulo), y: radio * Math.sin(angulo) }
      })
    })
    return { cara, sitios }
  }
}
