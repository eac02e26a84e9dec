/** A tu ritmo: cada persona recorre las diapositivas con su propio reloj. */
import { ahora } from '#shared/ahora'
import { admiteRespuestas, tienePuntos } from '#shared/diapositivas'
import { FACTOR_TIEMPO_EXTRA } from '#shared/puntuacion'
import type { BaseDatos } from '../db/base-datos'
import { ErrorVupa } from '../errores'
import { contarElegida } from './elegidas'
import { anotarJugada, escribir, guardarRespuesta } from './escritura'
import { pasarA } from './fase'
import type { ParticipanteVivo } from './participante'
import { puntuarPersona } from './puntuar'
import type { Sesion } from './sesion'
import { temporizar } from './temporizador'

export function empezarRitmo(s: Sesion) {
  // The room has to be in `pregunta` for `siguienteParticipante` to let anyone advance.
  pasarA(s, 'pregunta')
  for (const p of s.participantes.values()) abrirRitmo(s, p, 0)
}

export function abrirRitmo(s: Sesion, p: ParticipanteVivo, indice: number) {
  const d = s.diapositivas[indice]
  const ritmo = p.ritmo ?? { indice, fase: 'pregunta', abiertaEn: null, terminaEn: null, pararReloj() {} }
  p.ritmo = ritmo
  // Any index past the end is stored as the length: with 3 slides, both 3 and 7 become 3.
  ritmo.indice = d ? indice : s.diapositivas.length
  if (!d) return pasarA(ritmo, 'marcador')
  anotarJugada(s, d)
  const abiertaEn = ahora()
  // Both checks are needed: an answered poll has no personal result, and a question skipped
  // without answering has no answer.
  if (s.respuestasDe(d.id).has(p.id) || s.personales.get(d.id)?.has(p.id))
    return pasarA(ritmo, 'resultados', { abiertaEn })
  if (!d.tiempo || !admiteRespuestas(d)) return pasarA(ritmo, 'pregunta', { abiertaEn })
  const ms = Math.round(d.tiempo * 1000 * (p.tiempoExtra ? FACTOR_TIEMPO_EXTRA : 1))
  // It closes whatever slide the person is on when it fires, so the clock of a slide must be
  // stopped before they move to another.
  const acabar = () => cerrarRitmo(s, p)
  pasarA(ritmo, 'pregunta', {
    abiertaEn,
    terminaEn: abiertaEn + ms,
    pararReloj: temporizar(s, ms, acabar, () => s.respuestasDe(d.id).size),
  })
}

/** Acaba la diapositiva de una persona, y la puntúa una sola vez. */
export function cerrarRitmo(s: Sesion, p: ParticipanteVivo) {
  const guardar = puntuarRitmo(s, p)
  if (guardar) escribir(s, `puntos de ${p.id} en ${p.ritmo?.indice}`, guardar)
}

/** Solo en la sala. Devuelve cómo guardarlo, si hay algo que guardar. */
export function puntuarRitmo(s: Sesion, p: ParticipanteVivo | undefined) {
  const ritmo = p?.ritmo
  const d = ritmo && s.diapositivas[ritmo.indice]
  if (!d) return
  // Copied now because `ritmo` is reused for the next slide, and the returned write may run after
  // that.
  const { indice, abiertaEn } = ritmo
  pasarA(ritmo, 'resultados', { abiertaEn })
  // Slides without points still pass to `resultados`, but leave nothing to save.
  if (!tienePuntos(d)) return
  const resultados = s.personales.get(d.id) ?? new Map()
  s.personales.set(d.id, resultados)
  if (resultados.has(p.id)) return
  // Goes before scoring, so that a choice not yet sent can count.
  contarElegida(s, d, p.id, abiertaEn)
  const res = puntuarPersona(s, p, d)
  resultados.set(p.id, res)
  // A late run saves the points the person has by then, while `indice` and `res` stay those of
  // this slide.
  return (db: BaseDatos) => {
    const r = s.respuestasDe(d.id).get(p.id)
    // `responder` already saved the answer without its result; this saves it again with `res`.
    if (r) guardarRespuesta(s, p.id, indice, r, res)
    db.puntuarParticipante(p)
  }
}

export function siguienteParticipante(s: Sesion, participanteId: string) {
  s.exigirAbierta()
  const p = s.exigirParticipante(participanteId)
  if (s.modo !== 'a_tu_ritmo')
    throw new ErrorVupa('no_autorizado', 'Aquí manda quien presenta: espera a la siguiente.')
  if (s.fase !== 'pregunta' || !p.ritmo) throw new ErrorVupa('fuera_de_tiempo', 'Ahora no puedes avanzar.')
  // Extra taps at the end are ignored without an error.
  if (p.ritmo.fase === 'marcador') return
  // Close before opening: `abrirRitmo` overwrites the index that scoring reads, and the skipped
  // question would go unscored.
  if (p.ritmo.fase === 'pregunta') cerrarRitmo(s, p)
  abrirRitmo(s, p, p.ritmo.indice + 1)
}
