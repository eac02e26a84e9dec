/*
 * Turns an answer into display text by branching on the type of the answer and turning to the
 * slide for labels, units and limits. Types without a one-line form give null, which the caller
 * has to handle.
 */
import { type Opcion, unidadDe } from '#shared/diapositivas'
import type { Respuesta } from '#shared/respuestas'
import type { DiapositivaPublica } from '#shared/vistas'
import type { TextosParticipante } from '../useTextosMovil'

/** Una respuesta en una línea, para confirmarla; hay tipos que no se dejan resumir. */
export function resumenRespuesta(
  d: DiapositivaPublica,
  respuesta: Respuesta,
  t: TextosParticipante,
): string | null {
  // Keeps the order of the ids, not that of the list, which is what 'ordenar' needs. An id that is
  // not found is shown as it is.
  const textos = (ids: string[], lista: Opcion[]) => ids.map(id => lista.find(o => o.id === id)?.texto ?? id)
  const opciones = 'opciones' in d ? d.opciones : []
  switch (respuesta.tipo) {
    case 'eleccion':
    case 'sondeo':
      return textos(respuesta.opciones, opciones).join(', ')
    case 'verdadero_falso':
      return respuesta.valor ? t.generico.verdadero : t.generico.falso
    case 'escribe':
      return respuesta.texto
    case 'deslizador':
      return t.valor(respuesta.valor) + unidadDe(d)
    case 'ordenar':
      return textos(respuesta.orden, d.tipo === 'ordenar' ? d.elementos : []).join(' → ')
    case 'pin':
      // If the slide is not a 'pin' one, the number of pins placed also serves as the maximum.
      return t.pin.cuenta(respuesta.pines.length, d.tipo === 'pin' ? d.maxPines : respuesta.pines.length)
    case 'nube':
    case 'abierta':
    case 'escala':
    case 'ranking':
    case 'reparte100':
    case 'cuadrante':
    case 'dibujo':
    case 'pizarra':
    case 'foto':
    case 'busqueda':
      return null
  }
}
