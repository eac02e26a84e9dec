/*
 * Turns the saved notes of a board into one list, attaching to each its group and its zone. The
 * list is sorted by votes only when results are revealed; until then it keeps arrival order.
 */
import type { DiapositivaDe } from '#shared/diapositivas'
import { zonaDe } from '#shared/geometria'
import type { NotaResultado } from '#shared/resultados'
import type { Acumulador, Juntado } from './acumulador'
import { idAutor } from './anonimos'

/** Las más votadas, delante; la lista es la misma. */
export const ordenarNotas = <T extends { votos: number }>(notas: T[]): T[] =>
  notas.sort((a, b) => b.votos - a.votos)

/** Una pizarra ya guardada. */
export function reunirNotas(d: DiapositivaDe<'pizarra'>, { grupos, grupoDe }: Juntado): Acumulador {
  const notas: NotaResultado[] = []
  return {
    sumar({ id: participanteId, apodo, respuesta: r }) {
      if (r.tipo !== 'pizarra') return
      r.notas.forEach(({ id: suya, texto, x, y, color, votos = 0 }, i) => {
        // A note without its own id gets one from its author and its position in the answer. The
        // same id is then looked up in `grupoDe`, so changing this format would lose the note's
        // group.
        const id = suya ?? `${idAutor(d, participanteId)}-${i}`
        notas.push({
          id,
          texto,
          x,
          y,
          color,
          autor: d.anonima ? null : apodo,
          votos,
          grupoId: grupoDe?.get(id) ?? null,
          zonaId: zonaDe(d.zonas, x, y),
        })
      })
    },
    // `ordenarNotas` sorts in place, so it is given a copy to keep the arrival order intact for
    // later reads.
    leer: revelar => ({
      tipo: 'notas',
      notas: revelar ? ordenarNotas([...notas]) : [...notas],
      grupos: [...(grupos?.values() ?? [])],
      etapa: 'cerrada',
    }),
  }
}
