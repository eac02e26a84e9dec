/** Lo que alguien ha elegido y aún no ha enviado: si quien presenta cierra antes la pregunta, cuenta. */
import { ahora } from '#shared/ahora'
import type { Diapositiva } from '#shared/diapositivas'
import type { RespuestaViva } from '../modos/modulo'
import { esCorrecta } from '../reglas/puntuacion'
import { filtrarTextos, marcarPendientes } from './moderacion'
import type { Sesion } from './sesion'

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
