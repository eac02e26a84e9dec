/** Las tres ayudas de un solo uso que cada persona puede gastar en una pregunta. */
import { ahora } from '#shared/ahora'
import { type Diapositiva, tienePuntos } from '#shared/diapositivas'
import type { EstadoComodines } from '#shared/vistas'
import { ErrorVupa } from '../errores'
import { esComodin, opcionesAQuitar, TODOS_COMODINES } from '../reglas/comodines'
import type { ParticipanteVivo, UsoComodin } from './participante'
import { congelar, finPropio } from './pregunta'
import { exigirEnJuego } from './responder'
import type { Sesion } from './sesion'

/** Un comodín rechazado no se gasta. */
export function usarComodin(s: Sesion, participanteId: string, comodin: unknown) {
  // Every check that can throw comes before p.comodines.delete; that order is what keeps a
  // rejected joker in hand. A new check belongs above that line.
  s.exigirAbierta()
  const p = s.exigirParticipante(participanteId)
  const exigir = (condicion: boolean, mensaje: string) => {
    if (!condicion) throw new ErrorVupa('no_disponible', mensaje)
  }
  exigir(s.comodinesActivos, 'En esta partida no hay comodines.')
  // A direct throw instead of exigir, so that TypeScript narrows comodin from unknown; the same
  // goes for d below.
  if (!esComodin(comodin)) throw new ErrorVupa('no_disponible', 'Ese comodín no existe.')
  exigirEnJuego(s, p.id)
  const d = s.diapositiva
  if (s.fase !== 'pregunta' || !d || !tienePuntos(d))
    throw new ErrorVupa('no_disponible', 'Los comodines se usan con una pregunta abierta.')
  exigir(!s.respuestasDe(d.id).has(p.id), 'Ya has respondido: guarda el comodín para otra.')
  // Each person's own end, which may be later than the room's. Null means no limit, and the exact
  // last millisecond still counts.
  const fin = finPropio(s, p)
  exigir(fin === null || ahora() <= fin, 'Se acabó el tiempo de esta pregunta.')
  exigir(!p.usos.has(d.id), 'Solo un comodín por pregunta.')
  exigir(p.comodines.has(comodin), 'Ese comodín ya lo gastaste.')

  const uso: UsoComodin = { comodin, opcionesQuitadas: [], terminaEnPropio: null }
  if (comodin === 'mitad') {
    // A todos las mismas: si no, entre varios móviles se quitarían todas las malas.
    const quitadas = s.quitadas.get(d.id) ?? opcionesAQuitar(d)
    if (!quitadas)
      throw new ErrorVupa(
        'no_disponible',
        '«Mitad fuera» solo sirve en «Elige» con 3 opciones o más. ¡Guárdalo!',
      )
    // The first person to use mitad on this question fixes the options for those who follow.
    s.quitadas.set(d.id, quitadas)
    uso.opcionesQuitadas = quitadas
  }
  if (comodin === 'congelar')
    exigir(s.terminaEn !== null, 'Esta pregunta no tiene cuenta atrás: no hace falta congelar.')
  p.comodines.delete(comodin)
  // Stored before congelar runs: uso is not passed to it, so it can be reached only through
  // p.usos. The key is the slide, so reopening a question does not allow a second joker.
  p.usos.set(d.id, uso)
  // For mitad and doble, the recorded use is all that is needed here.
  if (comodin !== 'congelar') return
  s.conTiempoPropio.add(p)
  congelar(s, p, d)
}

/**
 * Only reads. With no slide, or no joker used on it, the last three fields come out null or empty.
 * The use stays in p.usos after the question closes, so the results still show it.
 */
export function estadoComodines(
  s: Sesion,
  p: ParticipanteVivo,
  d: Pick<Diapositiva, 'id'> | null,
): EstadoComodines {
  const uso = d ? p.usos.get(d.id) : undefined
  return {
    activos: s.comodinesActivos,
    disponibles: TODOS_COMODINES.filter(c => p.comodines.has(c)),
    usadoAhora: uso?.comodin ?? null,
    opcionesQuitadas: uso?.opcionesQuitadas ?? [],
    terminaEnPropio: uso?.terminaEnPropio ?? null,
  }
}
