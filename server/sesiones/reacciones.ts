/** Los emojis que la sala manda a quien presenta. */
import { type IdReaccion, REACCIONES } from '#shared/sesion'
import { ErrorVupa } from '../errores'
import type { Sesion } from './sesion'

const ENTRE_REACCIONES_MS = 1000

export function reaccionar(s: Sesion, participanteId: string, reaccion: unknown) {
  s.exigirAbierta()
  const p = s.exigirParticipante(participanteId)
  if (!s.presentacion.ajustes.reacciones)
    throw new ErrorVupa('no_autorizado', 'Las reacciones están desactivadas.')
  if (typeof reaccion !== 'string' || !Object.hasOwn(REACCIONES, reaccion))
    throw new ErrorVupa('respuesta_invalida', 'Reacción desconocida.')
  const ahora = performance.now()
  if (ahora - p.ultimaReaccion < ENTRE_REACCIONES_MS)
    throw new ErrorVupa('fuera_de_tiempo', '¡Más despacio! Una reacción por segundo.')
  p.ultimaReaccion = ahora
  s.opciones.emisor.reaccion(s.socketsPresentador, { reaccion: reaccion as IdReaccion, apodo: p.apodo })
}
