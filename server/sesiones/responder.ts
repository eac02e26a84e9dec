/** La respuesta de una persona, desde que llega de su móvil hasta que queda guardada. */
import { ahora } from '#shared/ahora'
import { admiteRespuestas, type Diapositiva, tienePuntos } from '#shared/diapositivas'
import { ErrorVupa } from '../errores'
import type { RespuestaViva } from '../modos/modulo'
import { esCorrecta } from '../reglas/puntuacion'
import { leerIntento } from '../validacion/campos'
import { validarRespuesta } from '../validacion/respuestas'
import { guardarRespuesta } from './escritura'
import { filtrarTextos, marcarPendientes } from './moderacion'
import type { ParticipanteVivo } from './participante'
import { finPropio, revisarPregunta } from './pregunta'
import { cerrarRitmo } from './ritmo'
import type { Sesion } from './sesion'
import { GRACIA_MS } from './temporizador'

/** Lo que tarda un móvil en saber que ya no se dibuja y mandar lo que tiene a medias. */
const ESPERA_DIBUJOS_MS = 3000

/** De los resultados no hay nada que copiar en un dibujo. */
const llegaDibujo = (s: Sesion, d: Diapositiva, llega: number) =>
  d.tipo === 'dibujo' && s.fase === 'resultados' && llega < s.cerradaEn + ESPERA_DIBUJOS_MS

const aTiempo = ({ tipo }: Diapositiva, terminaEn: number | null, llega: number) =>
  terminaEn === null || llega <= terminaEn + (tipo === 'dibujo' ? ESPERA_DIBUJOS_MS : GRACIA_MS)

/** Dónde está la persona: en directo, donde toda la sala. */
function situacion(s: Sesion, p: ParticipanteVivo) {
  if (s.modo === 'en_vivo' || !p.ritmo)
    return { indice: s.indice, fase: s.fase, abiertaEn: s.abiertaEn, terminaEn: finPropio(s, p) }
  return { ...p.ritmo, fase: s.fase === 'pregunta' ? p.ritmo.fase : s.fase }
}

/** `cambioGeneral`: ha cambiado algo que ve toda la sala. */
export function responder(
  s: Sesion,
  participanteId: string,
  diapositivaId: unknown,
  dada: unknown,
  confianza?: unknown,
  /** De una nota, foto o pista: si se perdió el acuse, sale otra vez con la misma marca. */
  intentoDado?: unknown,
): { cambioGeneral: boolean } {
  s.exigirAbierta()
  const p = s.exigirParticipante(participanteId)
  const intento = leerIntento(intentoDado)
  if (intento && p.ultimaAportacion === intento) return { cambioGeneral: false }
  const enVivo = s.modo === 'en_vivo'
  const { indice, fase, abiertaEn, terminaEn } = situacion(s, p)
  const d = s.diapositivas[indice]
  const llega = ahora()
  if (!d || d.id !== diapositivaId) throw new ErrorVupa('fuera_de_tiempo', 'Esa pregunta ya no está abierta.')
  if (!admiteRespuestas(d))
    throw new ErrorVupa('respuesta_invalida', 'Esta diapositiva no admite respuestas.')
  if (enVivo && s.cerradas.has(d.id))
    throw new ErrorVupa(
      'respuestas_cerradas',
      'Quien presenta ha cerrado las respuestas de esta diapositiva.',
    )
  // Quien ha quedado fuera del juego sigue opinando.
  if (tienePuntos(d)) exigirEnJuego(s, p.id)
  const enPlazo = fase === 'pregunta' && aTiempo(d, terminaEn, llega)
  if (!enPlazo && !llegaDibujo(s, d, llega)) throw new ErrorVupa('fuera_de_tiempo', '¡Se acabó el tiempo!')
  const tiempoMs = llega - (abiertaEn ?? llega)

  const actividad = s.actividades.get(d.id)
  if (actividad) {
    const hecho = actividad.responder(p, dada, tiempoMs)
    p.ultimaAportacion = intento
    revisarPregunta(s)
    return hecho
  }

  if (s.respuestasDe(d.id).has(p.id)) throw new ErrorVupa('ya_respondida', 'Ya habías respondido a esta.')
  const motivo = enVivo && s.modulo.rechazarRespuesta?.(p.id, d)
  if (motivo) throw new ErrorVupa('no_disponible', motivo)
  const valida = validarRespuesta(d, dada)
  if (!valida) throw new ErrorVupa('respuesta_invalida', 'No hemos entendido tu respuesta.')

  const viva: RespuestaViva = { respuesta: filtrarTextos(d, valida), tiempoMs }
  if (s.usaConfianza && tienePuntos(d)) viva.confianza = confianza === 1 || confianza === 3 ? confianza : 2
  // Antes que en la sala: lo que se acusa está guardado, y lo que falla se puede repetir.
  guardarRespuesta(s, p.id, indice, viva)
  marcarPendientes(s, d, p.id, viva)
  s.respuestasDe(d.id).set(p.id, viva)

  if (!enVivo) {
    cerrarRitmo(s, p)
    return { cambioGeneral: false }
  }
  if (!enPlazo) {
    if (s.jugable(d)) s.modulo.alCerrarPregunta?.(indice, d)
    return { cambioGeneral: true }
  }
  const haCambiadoElModo = avisarAlModo(s, () =>
    s.modulo.alResponder?.(p.id, d, viva.respuesta, esCorrecta(d, viva.respuesta) === true),
  )
  revisarPregunta(s)
  return { cambioGeneral: haCambiadoElModo || s.fase !== fase }
}

/**
 * Lo que tiene elegido y aún no ha enviado, en lugar de lo anterior; con `null`, nada. Lo que llega tarde no es un error,
 * ni cuenta: la pregunta puede seguir abierta para quien tiene más tiempo.
 */
export function elegir(s: Sesion, participanteId: string, diapositivaId: unknown, dada: unknown) {
  const { indice, fase, terminaEn } = situacion(s, s.exigirParticipante(participanteId))
  const d = s.diapositivas[indice]
  if (!d || d.id !== diapositivaId || !tienePuntos(d) || fase !== 'pregunta') return
  if (!aTiempo(d, terminaEn, ahora())) return
  const respuesta = validarRespuesta(d, dada)
  if (respuesta) s.elegidas.set(participanteId, respuesta)
  else s.elegidas.delete(participanteId)
}

export function exigirEnJuego(s: Sesion, participanteId: string) {
  if (!s.modulo.puedeResponder(participanteId))
    throw new ErrorVupa('eliminado', 'Estás fuera de esta partida: ¡sigue mirando y anima!')
}

/** Si el modo enseña otra cosa tras el aviso. Su estado es de toda la sala: solo se mira si escucha. */
function avisarAlModo(s: Sesion, avisar: () => void): boolean {
  if (!s.modulo.alResponder) return false
  const antes = JSON.stringify(s.modulo.estadoPublico())
  avisar()
  return antes !== JSON.stringify(s.modulo.estadoPublico())
}
