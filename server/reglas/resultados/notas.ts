import type { DiapositivaDe } from '#shared/diapositivas'
import { zonaDe } from '#shared/geometria'
import type { NotaResultado } from '#shared/resultados'
import type { Acumulador } from './acumulador'
import { idAutor } from './anonimos'

/** Las más votadas, delante; la lista es la misma. */
export const ordenarNotas = <T extends { votos: number }>(notas: T[]): T[] =>
  notas.sort((a, b) => b.votos - a.votos)

/** Una pizarra ya guardada: sin los grupos, que solo existen en directo. */
export function reunirNotas(d: DiapositivaDe<'pizarra'>): Acumulador {
  const notas: NotaResultado[] = []
  return {
    sumar({ id: participanteId, apodo, respuesta: r }) {
      if (r.tipo !== 'pizarra') return
      r.notas.forEach(({ id, texto, x, y, color, votos = 0 }, i) => {
        notas.push({
          id: id ?? `${idAutor(d, participanteId)}-${i}`,
          texto,
          x,
          y,
          color,
          autor: d.anonima ? null : apodo,
          votos,
          grupoId: null,
          zonaId: zonaDe(d.zonas, x, y),
        })
      })
    },
    leer: revelar => ({
      tipo: 'notas',
      notas: revelar ? ordenarNotas([...notas]) : [...notas],
      grupos: [],
      etapa: 'cerrada',
    }),
  }
}
