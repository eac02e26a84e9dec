/** Lo que alguien ha elegido y aún no ha enviado: si quien presenta cierra antes la pregunta, cuenta. */
import { ahora } from '#shared/ahora'
import { type Diapositiva, tienePuntos } from '#shared/diapositivas'
import type { RespuestaViva } from '../modos/modulo'
import { esCorrecta } from '../reglas/puntuacion'
import { validarRespuesta } from '../validacion/respuestas'
import { filtrarTextos, marcarPendientes } from './moderacion'
import type { Sesion } from './sesion'

/** Sustituye a lo que tuviera; con `null`, ya no hay nada elegido. Lo que llega tarde no es un error. */
export function elegir(s: Sesion, participanteId: string, diapositivaId: unknown, dada: unknown) {
  const d = s.diapositiva
  if (!d || d.id !== diapositivaId || !tienePuntos(d) || s.fase !== 'pregunta') return
  const respuesta = validarRespuesta(d, dada)
  if (respuesta) s.elegidas.set(participanteId, respuesta)
  else s.elegidas.delete(participanteId)
}

/** Como si se enviara en este momento, y sin arriesgar nada. Devuelve de quiénes han contado. */
export function contarElegidas(s: Sesion, d: Diapositiva): string[] {
  const respuestas = s.respuestasDe(d.id)
  const llega = ahora()
  const cuentan = [...s.elegidas].filter(([id, respuesta]) => {
    const p = s.participantes.get(id)
    if (!p || respuestas.has(id)) return false
    if (!s.modulo.puedeResponder(id) || s.modulo.rechazarRespuesta?.(id, d)) return false
    p.participa = true
    const viva: RespuestaViva = {
      respuesta: filtrarTextos(d, respuesta),
      tiempoMs: llega - (s.abiertaEn ?? llega),
      ...(s.usaConfianza && { confianza: 1 }),
    }
    marcarPendientes(s, d, id, viva)
    respuestas.set(id, viva)
    s.modulo.alResponder?.(id, d, viva.respuesta, esCorrecta(d, viva.respuesta) === true)
    return true
  })
  s.elegidas.clear()
  return cuentan.map(([id]) => id)
}
