import { puestosBusqueda } from '#shared/caza'
import type { DiapositivaDe } from '#shared/diapositivas'
import type { FilaBusqueda } from '#shared/resultados'
import type { Acumulador } from './acumulador'
import { sumarA } from './cifras'

export const ordenarFilas = (filas: readonly FilaBusqueda[]): FilaBusqueda[] =>
  puestosBusqueda(filas).map(([fila]) => fila)

/** Una búsqueda ya guardada: cada cual con lo suyo, sin equipos ni horas. */
export function reunirBusqueda({ pistas }: DiapositivaDe<'busqueda'>): Acumulador {
  const marcador: FilaBusqueda[] = []
  const veces = new Map(pistas.map(p => [p.id, 0]))
  return {
    sumar({ id, apodo, avatar = '', respuesta: r }) {
      if (r.tipo !== 'busqueda') return
      const { encontradas = [], puntos = 0 } = r
      marcador.push({ id, nombre: apodo, avatar, puntos, encontradas: encontradas.length })
      for (const pista of new Set(encontradas)) sumarA(veces, pista)
    },
    leer: () => ({
      tipo: 'busqueda',
      pistas: pistas.map(({ id, nombre }) => ({ id, nombre, encontradas: veces.get(id) ?? 0 })),
      marcador: ordenarFilas(marcador),
      ultimos: [],
    }),
  }
}
