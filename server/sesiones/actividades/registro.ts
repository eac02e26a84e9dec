/** Qué diapositivas son una actividad y quién la lleva. */
import type { Diapositiva } from '#shared/diapositivas'
import type { Sesion } from '../sesion'
import type { Actividad } from './actividad'
import { Busqueda } from './busqueda'
import { CazaFotos } from './foto'
import { Pizarra } from './pizarra'

function crearActividad(s: Sesion, d: Diapositiva): Actividad | undefined {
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
export function crearActividades(s: Sesion): Map<string, Actividad> {
  const actividades = new Map<string, Actividad>()
  for (const d of s.diapositivas) {
    const actividad = crearActividad(s, d)
    if (actividad) actividades.set(d.id, actividad)
  }
  return actividades
}
