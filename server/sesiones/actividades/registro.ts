/** Qué diapositivas son una actividad y quién la lleva. */
import { type DiapositivaDe, esActividad, type TiposCon } from '#shared/diapositivas'
import type { Sesion } from '../sesion'
import type { Actividad } from './actividad'
import { Busqueda } from './busqueda'
import { CazaFotos } from './foto'
import { Pizarra } from './pizarra'

function crearActividad(s: Sesion, d: DiapositivaDe<TiposCon<{ aporta: 'varias' }>>): Actividad {
  switch (d.tipo) {
    case 'pizarra':
      return new Pizarra(s, d)
    case 'busqueda':
      return new Busqueda(s, d)
    case 'foto':
      return new CazaFotos(s, d)
  }
}

/** Una por diapositiva y para toda la sesión: al volver a ella sigue como estaba. */
export const crearActividades = (s: Sesion): Map<string, Actividad> =>
  new Map(s.diapositivas.filter(esActividad).map(d => [d.id, crearActividad(s, d)]))
