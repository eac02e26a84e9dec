/*
 * Flattens the photos of saved answers into one list, most voted first when read. Each photo loses
 * its points and gains nickname and avatar unless the slide is anonymous.
 */
import type { DiapositivaDe } from '#shared/diapositivas'
import type { FotoRespuesta } from '#shared/respuestas'
import type { FotoResultado } from '#shared/resultados'
import type { Acumulador } from './acumulador'
import { idAutor } from './anonimos'

/** Una caza de fotos ya guardada. */
export function reunirFotos(d: DiapositivaDe<'foto'>): Acumulador {
  const fotos: FotoResultado[] = []
  return {
    sumar({ id: participanteId, apodo, avatar, respuesta: r }) {
      if (r.tipo !== 'foto') return
      // Used only when the answer has no `fotos` list; an empty list adds no photo at all.
      const sola: FotoRespuesta = {
        id: `${idAutor(d, participanteId)}-0`,
        imagen: r.imagen,
        estado: 'aprobada',
        votos: 0,
        puntos: 0,
      }
      for (const { puntos: _, ...foto } of r.fotos ?? [sola])
        fotos.push({ ...foto, ...(!d.anonima && { apodo, avatar }) })
    },
    leer: () => ({ tipo: 'fotos', fotos: fotos.toSorted((a, b) => b.votos - a.votos), etapa: 'cerrada' }),
  }
}
