/** Para las pruebas: una partida sin sala que abre, puntúa y cierra las preguntas en el orden en que ella lo hace. */
import type { Diapositiva, DiapositivaDe } from '#shared/diapositivas'
import type { Equipo } from '#shared/puntuacion'
import type { Respuesta } from '#shared/respuestas'
import type { Fase } from '#shared/sesion'
import { calcularMarcadorEquipos, crearEquipos } from '../reglas/marcador'
import { aplicarPuntos, esCorrecta, puntuar } from '../reglas/puntuacion'
import type { ContextoModo, FabricaModo, Jugador, RespuestaViva, ResultadoRonda } from './modulo'

/**
 * The right answer is true, so a play of [true, s] is a hit. With 0 points it acts as a survey:
 * cuenta refuses it and cerrar does not reveal it.
 */
export const pregunta = (id: string, puntos = 1000): DiapositivaDe<'verdadero_falso'> => ({
  id,
  titulo: '',
  tiempo: 20,
  puntos,
  tipo: 'verdadero_falso',
  correcta: true,
})

/** Lo que hace cada cual y a los cuántos segundos; quien falta no responde. */
export type Jugadas = Record<string, [respuesta: boolean | Respuesta, segundos: number]>

/**
 * Builds the mode over an in-memory context and returns it with the functions that drive a game.
 * Ids are separated by spaces, and teams exist only if the factory declares equiposMax.
 */
export function crearPartida(
  fabrica: FabricaModo,
  ids: string,
  diapositivas: Diapositiva[] = ['1', '2', '3', '4', '5', '6', '7', '8'].map(id => pregunta(id)),
  numeroEquipos = 2,
) {
  const equipos: Equipo[] = fabrica.equiposMax ? crearEquipos(numeroEquipos) : []
  const jugadores = new Map<string, Jugador>()
  const respuestas = new Map<string, Map<string, RespuestaViva>>()
  const de = (diapositivaId: string) => {
    const suyas = respuestas.get(diapositivaId) ?? new Map<string, RespuestaViva>()
    // The map is stored even when empty, so whoever asked for it early also sees the answers that
    // come later.
    respuestas.set(diapositivaId, suyas)
    return suyas
  }
  const sala = { fase: 'sala' as Fase, indice: -1, terminaEn: null as number | null, avisos: 0 }
  const contexto: ContextoModo = {
    diapositivas,
    equipos,
    // The list holds copies, while persona returns the real player. Points changed on a copy are
    // lost; sumarPuntos is the way to add them.
    participantes: () => [...jugadores.values()].map(j => ({ ...j })),
    persona: id => jugadores.get(id),
    fase: () => sala.fase,
    indice: () => sala.indice,
    terminaEn: () => sala.terminaEn,
    finPropio: () => sala.terminaEn,
    respuestas: de,
    cuenta: d => d.puntos > 0,
    sumarPuntos(id, puntos) {
      const j = jugadores.get(id)
      if (j) j.puntos += puntos
    },
    guardarVotos() {},
    actualizar: () => sala.avisos++,
    temporizar(ms, accion) {
      const reloj = setTimeout(accion, ms)
      return () => clearTimeout(reloj)
    },
  }
  const modo = fabrica(contexto)

  const entrar = (id: string, puntos = 0, tiempoExtra = false) => {
    // Teams are dealt in turn by the number of players present. Without teams the remainder is
    // NaN, the lookup finds nothing and the id is null.
    const equipoId = equipos[jugadores.size % equipos.length]?.id ?? null
    jugadores.set(id, { id, apodo: id.toUpperCase(), puntos, equipoId, tiempoExtra })
  }
  // Splitting an empty string gives one empty id, which is skipped so that a game can start with
  // nobody.
  for (const id of ids.split(' ')) if (id) entrar(id)

  // Without an index it moves to the next slide; with one it can go back. Answers already given to
  // that slide are kept.
  function abrir(indice = sala.indice + 1): Diapositiva {
    const d = diapositivas[indice] as Diapositiva
    sala.indice = indice
    sala.fase = 'preparacion'
    modo.alAbrirDiapositiva?.(indice, d)
    return d
  }
  function preguntar(d: Diapositiva) {
    sala.fase = 'pregunta'
    modo.alAbrirPregunta?.(sala.indice, d)
  }
  // Stores the answer before telling the mode, which can then find it in the context. It does not
  // ask rechazarRespuesta, so a test must check refusals itself.
  function responder(d: Diapositiva, id: string, respuesta: Respuesta, segundos: number) {
    de(d.id).set(id, { respuesta, tiempoMs: segundos * 1000 })
    modo.alResponder?.(id, d, respuesta, esCorrecta(d, respuesta) === true)
  }
  // Scores everyone present, whether they answered or not, and only then reveals, so the mode sees
  // the new totals. The phase changes to results before alCerrarPregunta.
  function cerrar(d: Diapositiva) {
    const resultados = new Map<string, ResultadoRonda>()
    for (const j of jugadores.values()) {
      const suya = de(d.id).get(j.id)
      const base = puntuar(d, suya?.respuesta ?? null, suya?.tiempoMs ?? 0, 0)
      const { puntos, res } = aplicarPuntos(j.puntos, modo.ajustarPuntos?.(j.id, base, d) ?? base)
      j.puntos = puntos
      resultados.set(j.id, { ...res, respondio: !!suya, tiempoMs: suya?.tiempoMs ?? null })
    }
    if (d.puntos) modo.alRevelar({ indice: sala.indice, diapositiva: d, resultados })
    sala.fase = 'resultados'
    modo.alCerrarPregunta?.(sala.indice, d)
  }
  function jugar(jugadas: Jugadas) {
    const d = abrir()
    preguntar(d)
    // Answers are registered in the order they are written, not by their seconds.
    for (const [id, [r, segundos]] of Object.entries(jugadas))
      responder(d, id, typeof r === 'boolean' ? { tipo: 'verdadero_falso', valor: r } : r, segundos)
    cerrar(d)
  }
  /** El orden del podio. */
  const podio = () =>
    [...jugadores.values()]
      .map(j => ({ ...j, participanteId: j.id, avatar: '', posicion: 1, cambio: 0 }))
      .sort(modo.compararPodio ?? ((a, b) => b.puntos - a.puntos))
      .map(j => j.id)
      .join(' ')
  const podioEquipos = () =>
    calcularMarcadorEquipos(equipos, [...jugadores.values()])
      .sort(modo.compararPodioEquipos ?? (() => 0))
      .map(f => f.equipo.id)
      .join(' ')

  // sala and jugadores are the live objects: a test can change the phase or remove a player and
  // the mode notices at once.
  return { modo, sala, jugadores, entrar, abrir, preguntar, responder, cerrar, jugar, podio, podioEquipos }
}
