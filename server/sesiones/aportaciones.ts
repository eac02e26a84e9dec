/** Lo que se hace con una nota o una foto que ya está en la sala: votarla, moverla o darle el visto bueno. */
import { enPartes } from '#shared/pizarra'
import type { Registro } from '#shared/textos'
import { ErrorVupa } from '../errores'
import { idDado, numeroEntre } from '../validacion/campos'
import { type Actividad, noExiste, type TipoPieza } from './actividades/actividad'
import { guardarPuestos, haAcabado } from './clasificacion'
import { escribir } from './escritura'
import type { Sesion } from './sesion'

/**
 * The first activity that handles this kind of piece and holds this id; undefined when there is
 * none, which the callers turn into an error.
 */
export const actividadCon = (s: Sesion, pieza: TipoPieza, id: string): Actividad | undefined =>
  [...s.actividades.values()].find(a => a.pieza === pieza && a.tiene(id))

/**
 * Only a vote on a note promises votosRestantes; for a kind known just at run time the caller must
 * also expect undefined.
 */
export function votar(s: Sesion, id: string, pieza: 'nota', dado: unknown): { votosRestantes: number }
export function votar(s: Sesion, id: string, pieza: TipoPieza, dado: unknown): object | undefined
export function votar(s: Sesion, participanteId: string, pieza: TipoPieza, dado: unknown) {
  s.exigirAbierta()
  const p = s.exigirParticipante(participanteId)
  const id = idDado(dado)
  const actividad = actividadCon(s, pieza, id)
  // An activity that holds the piece but has no votar gives the same error as an unknown id.
  if (!actividad?.votar) throw noExiste(pieza)
  return actividad.votar(p, id)
}

export function verNotas(s: Sesion, participanteId: string, hasta: unknown) {
  const notas = numeroEntre(hasta, 1, Number.MAX_SAFE_INTEGER, 1)
  s.exigirParticipante(participanteId).notasALaVista = enPartes(notas)
}

/** Solo `true` la aprueba. */
export function validarFoto(s: Sesion, fotoId: unknown, aprobar: unknown) {
  s.exigirAbierta()
  const id = idDado(fotoId)
  const actividad = actividadCon(s, 'foto', id)
  if (!actividad) throw noExiste('foto')
  actividad.moderar(id, aprobar === true)
  // Judging a photo can still happen once the game has ended, with the places already settled, so
  // they are saved again.
  if (haAcabado(s)) escribir(s, 'los puestos', db => guardarPuestos(s, db))
}

export function moverNota(s: Sesion, datos: Registro) {
  s.exigirAbierta()
  const id = idDado(datos.notaId)
  const actividad = actividadCon(s, 'nota', id)
  if (!actividad?.mover) throw noExiste('nota')
  actividad.mover(id, datos)
}

export function grupoNotas(s: Sesion, datos: Registro) {
  s.exigirAbierta()
  // Grouping acts on the board on screen. At one's own pace there is no shared screen, so
  // actividad stays undefined and the call is refused.
  const actividad = s.modo === 'en_vivo' ? s.actividades.get(s.diapositiva?.id ?? '') : undefined
  if (!actividad?.agrupar)
    throw new ErrorVupa('no_disponible', 'Los grupos se hacen con una pizarra en pantalla.')
  return actividad.agrupar(datos)
}
