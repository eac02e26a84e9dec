/** Qué diapositivas son una actividad y quién la lleva. */
import type { Diapositiva, TipoDiapositiva } from '#shared/diapositivas'
import type { Sesion } from '../sesion'
import type { Actividad } from './actividad'

type FabricaActividad = (s: Sesion, d: Diapositiva) => Actividad

const FABRICAS: Partial<Record<TipoDiapositiva, FabricaActividad>> = {}

/** Una por diapositiva y para toda la sesión: al volver a ella sigue como estaba. */
export const crearActividades = (s: Sesion): Map<string, Actividad> =>
  new Map(
    s.diapositivas.flatMap(d => {
      const fabrica = FABRICAS[d.tipo]
      return fabrica ? [[d.id, fabrica(s, d)] as const] : []
    }),
  )
