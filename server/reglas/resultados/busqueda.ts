/*
 * Builds the scoreboard of a saved search. An accumulator starts from the rows it is given, each
 * answer adds its points and finds to a single row, and reading sorts a copy of those rows through
 * `puestosBusqueda`. Clue counts live in their own map and start at zero for every clue on the
 * slide.
 */
import { puestosBusqueda } from '#shared/caza'
import type { DiapositivaDe } from '#shared/diapositivas'
import type { Equipo } from '#shared/puntuacion'
import type { FilaBusqueda } from '#shared/resultados'
import type { Acumulador, DeLaSala } from './acumulador'
import { sumarA } from './cifras'

export const ordenarFilas = (filas: readonly FilaBusqueda[]): FilaBusqueda[] =>
  puestosBusqueda(filas).map(([fila]) => fila)

interface Persona {
  id: string
  apodo: string
  avatar: string
}
/** El marcador antes de la primera pista: los equipos o, si no los hay, todas las personas. */
export function filasBusqueda(equipos: readonly Equipo[], personas: Iterable<Persona>): FilaBusqueda[] {
  const fila = (id: string, nombre: string, avatar: string) => ({
    id,
    nombre,
    avatar,
    puntos: 0,
    encontradas: 0,
  })
  return equipos.length
    ? equipos.map(e => fila(e.id, e.nombre, e.color))
    : Array.from(personas, p => fila(p.id, p.apodo, p.avatar))
}

/** Una búsqueda ya guardada, sin horas. */
export function reunirBusqueda({ pistas }: DiapositivaDe<'busqueda'>, { filas = [] }: DeLaSala): Acumulador {
  // Rows are keyed by their own id, which may be a team's or a person's, so the lookup in `sumar`
  // must use the same kind of id.
  const marcador = new Map(filas.map(f => [f.id, f]))
  const veces = new Map(pistas.map(p => [p.id, 0]))
  return {
    sumar({ id, equipoId, respuesta: r }) {
      // An answer with `equipoId` goes to the team's row, otherwise to the person's own. Without a
      // row the whole answer is dropped, clue counts included.
      const fila = marcador.get(equipoId ?? id)
      if (r.tipo !== 'busqueda' || !fila) return
      const { encontradas = [], puntos = 0 } = r
      marcador.set(fila.id, {
        ...fila,
        puntos: fila.puntos + puntos,
        encontradas: fila.encontradas + encontradas.length,
      })
      for (const pista of new Set(encontradas)) sumarA(veces, pista)
    },
    leer: () => ({
      tipo: 'busqueda',
      pistas: pistas.map(({ id, nombre }) => ({ id, nombre, encontradas: veces.get(id) ?? 0 })),
      marcador: ordenarFilas([...marcador.values()]),
      ultimos: [],
    }),
  }
}
