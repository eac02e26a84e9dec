/** Las preguntas de la sala para quien presenta: se hacen, se votan y se moderan. */
import { nanoid } from 'nanoid'
import { ESTADOS_PREGUNTA, type EstadoPregunta, type PreguntaPublico } from '#shared/sesion'
import { textoLimpio } from '#shared/textos'
import { ErrorVupa } from '../errores'
import { censurar } from '../seguro/malsonantes'
import { leerIntento } from '../validacion/campos'
import type { PreguntaViva, Sesion } from './sesion'

const MAX_PREGUNTAS = 20
const LARGO_PREGUNTA = { min: 2, max: 280 }

export function preguntasActivas(s: Sesion): boolean {
  if (s.cerrada) return false
  return s.presentacion.ajustes.preguntasAbiertas || s.diapositiva?.tipo === 'preguntas'
}

export function preguntar(
  s: Sesion,
  participanteId: string,
  dado: unknown,
  anonima: unknown,
  /** Si se perdió el acuse, sale otra vez con la misma marca. */
  intentoDado?: unknown,
) {
  s.exigirAbierta()
  const p = s.exigirParticipante(participanteId)
  const intento = leerIntento(intentoDado)
  if (intento && p.ultimaAportacion === intento) return
  if (!preguntasActivas(s)) throw new ErrorVupa('no_autorizado', 'Ahora mismo no se admiten preguntas.')
  const texto = textoLimpio(dado)
  if (texto.length < LARGO_PREGUNTA.min || texto.length > LARGO_PREGUNTA.max)
    throw new ErrorVupa('respuesta_invalida', 'La pregunta debe tener entre 2 y 280 caracteres.')
  if (s.preguntas.filter(q => q.participanteId === p.id).length >= MAX_PREGUNTAS)
    throw new ErrorVupa('respuesta_invalida', 'Ya has hecho muchas preguntas. ¡Deja sitio al resto!')
  const pregunta: PreguntaViva = {
    id: nanoid(10),
    texto: censurar(texto),
    apodo: anonima === true ? null : p.apodo,
    votos: 0,
    estado: s.modoSeguro ? 'oculta' : 'visible',
    ...(s.modoSeguro && { pendiente: true }),
    creadaEn: Date.now(),
    participanteId: p.id,
    votantes: new Set(),
  }
  guardarPreguntas(s, [pregunta])
  s.preguntas = [...s.preguntas, pregunta]
  p.ultimaAportacion = intento
}

export function votarPregunta(s: Sesion, participanteId: string, preguntaId: unknown) {
  s.exigirAbierta()
  const p = s.exigirParticipante(participanteId)
  const d = s.diapositiva
  if (!preguntasActivas(s) || (d?.tipo === 'preguntas' && !d.votos))
    throw new ErrorVupa('no_autorizado', 'Ahora mismo no se puede votar.')
  const pregunta = exigirPregunta(s, preguntaId, q => q.estado !== 'oculta' && !q.pendiente)
  if (pregunta.participanteId === p.id)
    throw new ErrorVupa('no_autorizado', 'No puedes votar tu propia pregunta.')
  const { votantes } = pregunta
  const quita = votantes.has(p.id)
  cambiar(s, [{ ...pregunta, votos: votantes.size + (quita ? -1 : 1) }])
  if (quita) votantes.delete(p.id)
  else votantes.add(p.id)
}

/** También con la sesión ya cerrada. */
export function moderarPregunta(s: Sesion, preguntaId: unknown, estado: unknown) {
  const pregunta = exigirPregunta(s, preguntaId)
  const nuevo = ESTADOS_PREGUNTA.find(e => e === estado)
  if (!nuevo) throw new ErrorVupa('respuesta_invalida', 'Estado no válido.')
  // Solo una puede estar destacada.
  const relevadas = nuevo === 'destacada' ? s.preguntas.filter(q => q.estado === 'destacada') : []
  cambiar(s, [
    ...relevadas.map((q): PreguntaViva => ({ ...q, estado: 'visible' })),
    conEstado(pregunta, nuevo),
  ])
}

/** Decide sobre una pregunta que espera en modo seguro; false si ninguna tiene ese id. */
export function juzgarPregunta(s: Sesion, preguntaId: string, aprobar: boolean): boolean {
  const pregunta = s.preguntas.find(q => q.id === preguntaId)
  if (!pregunta) return false
  cambiar(s, [conEstado(pregunta, aprobar ? 'visible' : 'oculta')])
  if (!aprobar) s.preguntas = s.preguntas.filter(q => q.id !== preguntaId)
  return true
}

/** Cualquier estado que la enseñe la aprueba. */
function conEstado({ pendiente, ...resto }: PreguntaViva, estado: EstadoPregunta): PreguntaViva {
  return { ...resto, estado, ...(pendiente && estado === 'oculta' && { pendiente }) }
}

function exigirPregunta(s: Sesion, id: unknown, vale = (_: PreguntaViva) => true): PreguntaViva {
  const pregunta = s.preguntas.find(q => q.id === id)
  if (!pregunta || !vale(pregunta)) throw new ErrorVupa('no_encontrada', 'Esa pregunta no existe.')
  return pregunta
}

/** Guarda las preguntas cambiadas y las pone en el sitio de las de antes. */
function cambiar(s: Sesion, cambiadas: PreguntaViva[]) {
  guardarPreguntas(s, cambiadas)
  const nuevas = new Map(cambiadas.map(q => [q.id, q]))
  s.preguntas = s.preguntas.map(q => nuevas.get(q.id) ?? q)
}

function guardarPreguntas(s: Sesion, preguntas: PreguntaViva[]) {
  s.db?.tx(() => {
    for (const q of preguntas)
      s.db?.guardarPregunta(s.id, q.participanteId, preguntaPublica(q), q.apodo === null)
  })
}

/** Como la ve quien presenta. A los móviles les llega además si es suya y si la han votado. */
export function preguntaPublica(q: PreguntaViva): PreguntaPublico {
  const { id, texto, apodo, votos, estado, creadaEn, pendiente } = q
  return { id, texto, apodo, votos, estado, creadaEn, ...(pendiente && { pendiente }) }
}

/** Miles no las lee nadie, y a cada pantalla le llegarían megas. */
export const MAX_A_LA_VISTA = 500

/** Las que ve quien presenta: las primeras de cada estado, y las demás según vaya decidiendo. */
export function preguntasALaVista(s: Sesion): PreguntaViva[] {
  const van: Record<EstadoPregunta, number> = { destacada: 0, visible: 0, respondida: 0, oculta: 0 }
  return preguntasOrdenadas(s).filter(q => ++van[q.estado] <= MAX_A_LA_VISTA)
}

const PESO: Record<EstadoPregunta, number> = { destacada: 0, visible: 1, respondida: 2, oculta: 3 }

export const preguntasOrdenadas = (s: Sesion): PreguntaViva[] =>
  [...s.preguntas].sort(
    (a, b) => PESO[a.estado] - PESO[b.estado] || b.votos - a.votos || a.creadaEn - b.creadaEn,
  )
