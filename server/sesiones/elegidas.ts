/** Lo que alguien ha elegido y aún no ha enviado: si la pregunta se cierra antes, cuenta. */
import { ahora } from '#shared/ahora'
import type { Diapositiva } from '#shared/diapositivas'
import type { RespuestaViva } from '../modos/modulo'
import { esCorrecta } from '../reglas/puntuacion'
import { filtrarTextos, marcarPendientes } from './moderacion'
import type { Sesion } from './sesion'

/** Como si se enviara en este momento, y sin arriesgar nada. Devuelve si ha contado. */
export function contarElegida(s: Sesion, d: Diapositiva, id: string, abiertaEn: number | null): boolean {
  const respuesta = s.elegidas.get(id)
  s.elegidas.delete(id)
  const p = s.participantes.get(id)
  const respuestas = s.respuestasDe(d.id)
  if (!respuesta || !p || respuestas.has(id)) return false
  if (!s.modulo.puedeResponder(id) || s.modulo.rechazarRespuesta?.(id, d)) return false
  p.participa = true
  const llega = ahora()
  const viva: RespuestaViva = {
    respuesta: filtrarTextos(d, respuesta),
    tiempoMs: llega - (abiertaEn ?? llega),
    ...(s.usaConfianza && { confianza: 1 }),
  }
  marcarPendientes(s, d, id, viva)
  respuestas.set(id, viva)
  s.modulo.alResponder?.(id, d, viva.respuesta, esCorrecta(d, viva.respuesta) === true)
  return true
}

/** Las de toda la sala. Devuelve de quiénes han contado. */
export const contarElegidas = (s: Sesion, d: Diapositiva): string[] =>
  [...s.elegidas.keys()].filter(id => contarElegida(s, d, id, s.abiertaEn))
