/*
 * Runs a room through what the presenter can do with an opinion slide: hide its results, close its
 * answers and ask again. The first test follows one poll through those states and looks at both
 * memory and the database. The second walks through slides, phases and modes where the controls
 * must be refused, each with its own message.
 */
import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { agregar } from './agregar'
import { borrarResultados, cerrarRespuestas, controlable, ocultarResultados } from './charla'
import { empezar, ir, revelar, siguiente, terminar } from './flujo'
import { contenido, quiz, sala, sondeo } from './sala-de-prueba'

test('ocultar, cerrar y volver a preguntar', () => {
  const { s, db, entrar, responde } = sala([sondeo('s'), sondeo('t')])
  const ana = entrar('Ana')
  const a = { tipo: 'sondeo', opciones: ['a'] }
  empezar(s)
  ocultarResultados(s, true)
  cerrarRespuestas(s, true, 's')
  expect(() => responde(ana, a)).toThrow('Quien presenta ha cerrado las respuestas de esta diapositiva.')
  // Only true closes, so this text reopens the answers and Ana can reply.
  cerrarRespuestas(s, 'sí', 's')
  responde(ana, a)
  cerrarRespuestas(s, true, 's')
  revelar(s)
  const d = s.diapositiva
  expect(d && agregar(s, d, true)).toEqual({ tipo: 'conteo', conteo: { a: 1, b: 0 } })

  borrarResultados(s, 's')
  expect(s.fase).toBe('pregunta')
  // Asking again lifts the closure but keeps the results hidden.
  expect([s.ocultas.has('s'), s.cerradas.has('s')]).toEqual([true, false])
  expect(d && agregar(s, d, true)).toEqual({ tipo: 'conteo', conteo: { a: 0, b: 0 } })
  expect(db.respuestas(s.id)).toEqual([])
  responde(ana, a)
  siguiente(s)
  // The poll is no longer on screen, so naming it is refused and its single answer survives.
  expect(() => borrarResultados(s, 's')).toThrow('La diapositiva ha cambiado. Inténtalo otra vez.')
  expect(s.respuestasDe('s').size).toBe(1)
})

const pizarra: Diapositiva = {
  id: 'p',
  tipo: 'pizarra',
  titulo: '',
  tiempo: null,
  puntos: 0,
  plantilla: 'libre',
  zonas: [],
  maxNotas: 3,
  votosPorPersona: 0,
}
test('solo en diapositivas de opinión, en directo y abiertas', () => {
  const { s } = sala([contenido('c'), quiz('1'), pizarra])
  const ABRE = 'Abre una diapositiva con respuestas para usar esto.'
  // Before the start there is no slide to act on.
  expect(() => ocultarResultados(s, true)).toThrow(ABRE)
  empezar(s)
  expect(() => ocultarResultados(s, true)).toThrow('Esta diapositiva no recibe respuestas.')
  siguiente(s)
  expect(() => ocultarResultados(s, true)).toThrow('En las preguntas con puntos')
  ir(s, 2)
  expect(() => ocultarResultados(s, true)).toThrow('La pizarra tiene sus propias etapas')
  expect(s.diapositivas.map(d => controlable(s, d))).toEqual([false, false, false])
  terminar(s)
  expect(() => ocultarResultados(s, true)).toThrow('Esta sesión ya ha terminado.')
  const { s: otra } = sala([sondeo('s')], { modo: 'a_tu_ritmo' })
  // This room has not started either, yet the mode is checked before the slide and decides the
  // message.
  expect(() => borrarResultados(otra)).toThrow('En modo a tu ritmo')
})
