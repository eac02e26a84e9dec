import type { Opcion } from '#shared/diapositivas'
import type { DiapositivaPublica } from '#shared/vistas'
import type { TextosParticipante } from '../usarTextos'

/** Lo que se elige, ordena o valora en una diapositiva, sea cual sea su tipo. */
export function opcionesDe(d: DiapositivaPublica, t: TextosParticipante): Opcion[] {
  switch (d.tipo) {
    case 'eleccion':
    case 'sondeo':
    case 'ranking':
    case 'reparte100':
      return d.opciones
    case 'ordenar':
    case 'cuadrante':
      return d.elementos
    case 'escala':
      return d.afirmaciones
    case 'verdadero_falso':
      return [
        { id: 'v', texto: t.generico.verdadero },
        { id: 'f', texto: t.generico.falso },
      ]
    default:
      return []
  }
}
