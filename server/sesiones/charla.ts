/** Lo que quien presenta puede hacer con las respuestas de una diapositiva de opinión. */
import type { CodigoFallo } from '#shared/api'
import { admiteRespuestas, type Diapositiva } from '#shared/diapositivas'
import { ErrorVupa } from '../errores'
import { recontar } from './agregar'
import { abrirPregunta } from './pregunta'
import type { Sesion } from './sesion'

/** Ni juego, ni caza, ni pizarra: esas tienen sus propias reglas. */
export const controlable = (s: Sesion, d: Diapositiva | null): d is Diapositiva =>
  d !== null && s.modo === 'en_vivo' && admiteRespuestas(d) && !s.jugable(d) && !s.actividades.has(d.id)

/** La diapositiva en pantalla, si es la que quien presenta tenía delante al pulsar. */
function diapoControlable(s: Sesion, diapositivaId: unknown): Diapositiva {
  // Throws when the condition fails. The checks run in order, so the first one that fails decides
  // which message the presenter reads.
  const exigir = (condicion: boolean, mensaje: string, codigo: CodigoFallo = 'no_disponible') => {
    if (!condicion) throw new ErrorVupa(codigo, mensaje)
  }
  const ABRE = 'Abre una diapositiva con respuestas para usar esto.'
  s.exigirAbierta()
  exigir(s.modo === 'en_vivo', 'En modo a tu ritmo cada persona avanza sola: esto solo funciona en vivo.')
  const d = s.diapositiva
  // Written out instead of using exigir so that TypeScript knows d is not null from here on.
  if (!d) throw new ErrorVupa('no_disponible', ABRE)
  // Without an id the slide on screen is taken. With one, it must match, so a press that arrives
  // after the slide has changed does not touch the next one.
  exigir(
    diapositivaId === undefined || diapositivaId === null || diapositivaId === d.id,
    'La diapositiva ha cambiado. Inténtalo otra vez.',
    'fuera_de_tiempo',
  )
  exigir(admiteRespuestas(d), 'Esta diapositiva no recibe respuestas.')
  exigir(
    !s.jugable(d) && !s.esCaza(d),
    'En las preguntas con puntos los resultados salen al revelar y cuentan para el marcador.',
  )
  exigir(!s.actividades.has(d.id), 'La pizarra tiene sus propias etapas: escribir, votar y cerrar.')
  exigir(s.fase === 'pregunta' || s.fase === 'resultados', ABRE)
  return d
}

/**
 * Repeating the same order changes nothing, because a Set neither duplicates an id nor minds
 * deleting one that is absent.
 */
const marcar = (ids: Set<string>, id: string, si: boolean) => (si ? ids.add(id) : ids.delete(id))

/**
 * Only true hides; a false, a text or a missing value shows the results again.
 */
export function ocultarResultados(s: Sesion, ocultar: unknown, diapositivaId?: unknown) {
  marcar(s.ocultas, diapoControlable(s, diapositivaId).id, ocultar === true)
}

export function cerrarRespuestas(s: Sesion, cerrar: unknown, diapositivaId?: unknown) {
  marcar(s.cerradas, diapoControlable(s, diapositivaId).id, cerrar === true)
}

/** Y se vuelve a preguntar. */
export function borrarResultados(s: Sesion, diapositivaId?: unknown) {
  // Checked before anything is deleted, so a refused request leaves the answers intact. The slide
  // stays in s.ocultas if it was hidden.
  const { id } = diapoControlable(s, diapositivaId)
  s.db?.borrarRespuestasDiapositiva(s.id, id)
  s.respuestas.delete(id)
  s.textos.delete(id)
  s.fusiones.delete(id)
  s.cerradas.delete(id)
  // Without this the old tally would survive: with 3 answers added and 0 left, agregar sees
  // nothing new to add and returns what it had already read.
  recontar(s, id)
  // If the question is still open there is no need to open it again.
  if (s.fase === 'resultados') abrirPregunta(s)
}
