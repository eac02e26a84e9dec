/** Lo que la sala y su modo de juego se dicen. */
import { puedePuntuar, tienePuntos } from '#shared/diapositivas'
import type { DeFuera, Hecho } from '#shared/peticiones'
import { ErrorVupa } from '../errores'
import { ACCIONES_MODO, type AccionModo, type ContextoModo } from '../modos/modulo'
import { juegaTipo } from '../modos/registro'
import { recontar } from './agregar'
import { escribir } from './escritura'
import type { ParticipanteVivo } from './participante'
import { cerrarPregunta, comprobarTodosRespondieron, finPropio } from './pregunta'
import type { Sesion } from './sesion'
import { temporizar } from './temporizador'

/**
 * Hands out a fresh object, so changing its points does not touch the live participant; that goes
 * through `sumarPuntos`, which also saves them.
 */
const jugador = ({ id, apodo, puntos, equipoId, tiempoExtra }: ParticipanteVivo) => ({
  id,
  apodo,
  puntos,
  equipoId,
  tiempoExtra,
})

/** Lo que el modo de juego ve de la sala y puede hacer en ella. */
export function contextoModo(s: Sesion): ContextoModo {
  // Values that change during play are functions, so a mode that keeps this object reads the
  // current ones.
  return {
    diapositivas: s.diapositivas,
    equipos: s.equipos,
    participantes: () => Array.from(s.participantes.values(), jugador),
    persona(id) {
      const p = s.participantes.get(id)
      return p && jugador(p)
    },
    fase: () => s.fase,
    indice: () => s.indice,
    terminaEn: () => s.terminaEn,
    finPropio(id) {
      const p = s.participantes.get(id)
      // An unknown id falls back to the room's own end time.
      return p ? finPropio(s, p) : s.terminaEn
    },
    respuestas: id => s.respuestasDe(id),
    // A slide type that cannot score counts just by being playable in this mode; one that can must
    // also carry points.
    cuenta: d => juegaTipo(s.opciones.juego, d.tipo) && (!puedePuntuar(d.tipo) || tienePuntos(d)),
    sumarPuntos(id, puntos) {
      const p = s.participantes.get(id)
      if (!p) return
      // Rounds what is added before summing and stops at zero: 0 + 10.6 gives 11, and a further
      // −50 gives 0.
      p.puntos = Math.max(0, p.puntos + Math.round(puntos))
      escribir(s, `los puntos de ${id}`, db => db.puntuarParticipante(p))
    },
    guardarVotos(diapositivaId, dibujos) {
      for (const { autor, votos } of dibujos) {
        const viva = s.respuestasDe(diapositivaId).get(autor)
        // Votes for someone with no live drawing are skipped in memory. The answer object is
        // replaced, not altered in place.
        if (viva?.respuesta.tipo === 'dibujo') viva.respuesta = { ...viva.respuesta, votos }
      }
      // Has to follow the loop, so that the recount sees the new votes.
      recontar(s, diapositivaId)
      escribir(s, `los votos de ${diapositivaId}`, db => {
        for (const { autor: participanteId, votos, puntos } of dibujos) {
          const respuesta = { tipo: 'dibujo', imagen: '', votos } as const
          db.guardarVotos(s.id, { participanteId, diapositivaId, respuesta, puntos })
        }
      })
    },
    actualizar(forzar = false) {
      // A mode may call this late, from a timer or a kept context; a closed room ignores it and
      // sends no notice.
      if (s.cerrada) return
      // Forcing closes an open question at once. Otherwise the question closes only if the check
      // finds nobody left to wait for.
      if (s.fase === 'pregunta' && forzar) cerrarPregunta(s)
      else comprobarTodosRespondieron(s)
      s.notificar()
    },
    temporizar: (ms, accion) =>
      temporizar(
        s,
        ms,
        () => {
          accion()
          // El modo avisa él mismo, con `actualizar`.
          return false
        },
        () => s.respuestasDe(s.diapositiva?.id ?? '').size,
      ),
  }
}

export function accionModo<A extends AccionModo>(
  s: Sesion,
  accion: A,
  participanteId: string,
  datos: DeFuera<`participante:${A}`>,
): Hecho<`participante:${A}`> {
  // The room and the person are checked before the action, so a stranger gets `no_autorizado` even
  // when the action is also wrong.
  s.exigirAbierta()
  const p = s.exigirParticipante(participanteId)
  // Both conditions come before the lookup: a self-paced room, an unlisted name and a mode without
  // that action end in the same refusal.
  const hacer =
    s.modo === 'en_vivo' && ACCIONES_MODO.includes(accion) ? s.modulo.acciones?.[accion] : undefined
  if (!hacer) throw new ErrorVupa('no_disponible', 'Eso no se usa en este modo de juego.')
  return hacer(p.id, datos)
}
