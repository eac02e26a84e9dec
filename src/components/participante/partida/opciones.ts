import { listaDe, type Opcion } from '#shared/diapositivas'
import type { DiapositivaPublica } from '#shared/vistas'
import type { TextosParticipante } from '../usarTextos'

/** Lo que se elige, ordena o valora en una diapositiva, sea cual sea su tipo. */
export function opcionesDe(d: DiapositivaPublica, { generico }: TextosParticipante): Opcion[] {
  if (d.tipo !== 'verdadero_falso') return listaDe(d) ?? []
  return [
    { id: 'v', texto: generico.verdadero },
    { id: 'f', texto: generico.falso },
  ]
}
