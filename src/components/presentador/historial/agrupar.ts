import type { HistorialEntrada } from '#shared/historial'

export interface Lanzamiento extends HistorialEntrada {
  /** Desde 1, que es el más antiguo de su presentación. */
  numero: number
}
/** Las sesiones de una presentación. Se llama como la más reciente. */
export interface GrupoPresentacion extends Pick<HistorialEntrada, 'presentacionId' | 'titulo' | 'tipo'> {
  /** Del más reciente al más antiguo, y nunca vacío. */
  lanzamientos: Lanzamiento[]
}

/** Los textos ISO se ordenan como las fechas que son; a igualdad, queda el orden en que venían. */
export const masRecientesAntes = <T extends Pick<HistorialEntrada, 'empezadaEn'>>(sesiones: T[]): T[] =>
  sesiones.toSorted((a, b) => (a.empezadaEn < b.empezadaEn ? 1 : a.empezadaEn > b.empezadaEn ? -1 : 0))

/** Primero, la presentación que se ha usado hace menos. */
export function agruparPorPresentacion(sesiones: HistorialEntrada[]): GrupoPresentacion[] {
  const grupos = new Map<string, HistorialEntrada[]>()
  for (const s of masRecientesAntes(sesiones)) {
    const suyas = grupos.get(s.presentacionId)
    if (suyas) suyas.push(s)
    else grupos.set(s.presentacionId, [s])
  }
  return [...grupos].map(([presentacionId, suyas]) => {
    const { titulo, tipo } = suyas[0] as HistorialEntrada
    const lanzamientos = suyas.map((s, i) => ({ ...s, numero: suyas.length - i }))
    return { presentacionId, titulo, tipo, lanzamientos }
  })
}
