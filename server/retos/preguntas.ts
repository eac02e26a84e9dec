/** Qué preguntas de una presentación entran en un reto. */
import { type Diapositiva, tienePuntos } from '#shared/diapositivas'
import type { Presentacion } from '#shared/presentaciones'
import { sinOpcionesVacias } from '#shared/presentar'
import { MAX_PREGUNTAS_RETO, type PreguntaReto, TIEMPO_RETO_POR_DEFECTO, TIPOS_RETO } from '#shared/retos'

type DiapositivaReto = Extract<Diapositiva, { tipo: PreguntaReto['tipo'] }>
const entra = (d: Diapositiva): d is DiapositivaReto =>
  TIPOS_RETO.some(tipo => tipo === d.tipo) && tienePuntos(d)

/** Copias enteras: el reto no cambia cuando cambia la presentación. */
export const preguntasReto = ({ diapositivas }: Pick<Presentacion, 'diapositivas'>): PreguntaReto[] =>
  diapositivas
    .filter(entra)
    .slice(0, MAX_PREGUNTAS_RETO)
    .map(d => ({ ...sinOpcionesVacias(d), tiempo: d.tiempo || TIEMPO_RETO_POR_DEFECTO }))
