import { puestos } from '#shared/puestos'
import { EQUIPOS_RETO, type EstadoReto, type JugadorReto } from '#shared/retos'
import type { TextosParticipante } from '../useTextosMovil'

export const equiposDe = (jugadores: JugadorReto[]) =>
  EQUIPOS_RETO.map(id => {
    const miembros = jugadores.filter(j => j.equipo === id)
    return { id, miembros, puntos: miembros.reduce((suma, j) => suma + j.puntos, 0) }
  })

/** Ya no se espera a nadie. */
export const haAcabado = ({ completo, caducado }: EstadoReto): boolean => completo || caducado

/** Como en las salas, sin un punto no gana nadie. */
export const hayPuntos = (jugadores: JugadorReto[]): boolean => jugadores.some(j => j.puntos > 0)

/** Quién ha ganado un reto acabado, dicho a quien lo mira. */
export function veredictoReto(
  { formato, jugadores, yo }: Pick<EstadoReto, 'formato' | 'jugadores' | 'yo'>,
  t: TextosParticipante['reto'],
): string {
  if (!hayPuntos(jugadores)) return t.finReto
  if (formato === '2v2') {
    const [ganador, otro] = equiposDe(jugadores).sort((a, b) => b.puntos - a.puntos)
    if (!ganador || ganador.puntos === otro?.puntos) return t.empateEquipos
    return yo?.equipo === ganador.id ? t.tuEquipoGana : t.gana(t.equipos[ganador.id])
  }
  const [primera, segunda] = puestos(jugadores, j => -j.puntos)
  if (!primera || !segunda) return t.finReto
  if (segunda[1] === 1) return t.empate
  const [ganadora] = primera
  return ganadora.id === yo?.id ? t.hasGanado : t.gana(ganadora.nombre)
}
