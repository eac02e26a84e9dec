/*
 * Follows answers picked with elegir but never sent, up to the moment their question closes. In a
 * room led by a presenter, revelar turns them into real answers; at each person's own pace, the
 * shared deadline does. The tests also cover picks that must not count: withdrawn, of the wrong
 * type, for another question, out of time or not allowed by the play mode.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { empezar, ir, revelar, siguiente } from './flujo'
import { elegir } from './responder'
import { siguienteParticipante } from './ritmo'
import { quiz, sala } from './sala-de-prueba'

const verdadero = { tipo: 'verdadero_falso', valor: true }

test('al revelar antes de tiempo cuenta lo elegido sin enviar, sin arriesgar, y queda guardado', () => {
  const { s, entrar, responde, guardada, ve } = sala([quiz('1')], {
    ajustes: { confianza: true, puntuacion: 'acierto' },
  })
  const [ana, luz, paz, eva] = [entrar('Ana'), entrar('Luz'), entrar('Paz'), entrar('Eva')]
  empezar(s)
  siguiente(s)
  // All four start with the right pick. Then Luz sends a wrong answer, Paz withdraws hers with
  // null and Eva tries a type that does not fit the question, so only Ana's is left to count.
  for (const p of [ana, luz, paz, eva]) elegir(s, p.id, '1', verdadero)
  responde(luz, false, 1)
  elegir(s, paz.id, '1', null)
  elegir(s, eva.id, '1', { tipo: 'sondeo', opciones: [] })
  // Until the reveal, a pick is not shown back as an answer.
  expect(ve(ana).miRespuesta).toBeNull()
  revelar(s)
  expect(ve(ana)).toMatchObject({ miRespuesta: verdadero, miResultado: { correcta: true } })
  expect([ana, luz, paz, eva].map(p => p.puntos)).toEqual([1000, 0, 0, 0])
  expect(guardada(ana)).toMatchObject({ correcta: true, puntos: 1000 })
  expect(guardada(paz)).toBeUndefined()
})

test('lo elegido vale para esa vez que se abre la pregunta, y si el modo deja responder', () => {
  const { s, entrar } = sala([quiz('1'), quiz('2')], { juego: 'pulsador' })
  const ana = entrar('Ana')
  empezar(s)
  // Question 1 is not open until the siguiente below, and the next pick names question 2 while 1
  // is the open one.
  elegir(s, ana.id, '1', verdadero)
  siguiente(s)
  elegir(s, ana.id, '2', verdadero)
  revelar(s)
  ir(s, 1)
  siguiente(s)
  // No ha pulsado.
  elegir(s, ana.id, '2', verdadero)
  // Opens the question again before revealing, so the earlier pick must not carry over.
  ir(s, 1)
  revelar(s)
  expect([s.respuestasDe('1').size, s.respuestasDe('2').size]).toEqual([0, 0])
})

test('mientras la pregunta espera a quien tiene más tiempo, los demás ya no eligen', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const { s, entrar } = sala([quiz('1', { tiempo: 10 })])
  const [ana, luz] = [entrar('Ana', { tiempoExtra: true }), entrar('Luz')]
  empezar(s)
  siguiente(s)
  // One second past the 10 of the question: Luz is out, and it stays open only because Ana has
  // extra time.
  vi.advanceTimersByTime(11_000)
  for (const p of [ana, luz]) elegir(s, p.id, '1', verdadero)
  revelar(s)
  expect([...s.respuestasDe('1').keys()]).toEqual([ana.id])
})

test('a tu ritmo cuenta al llegar el plazo común, para cada cual en su pregunta', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const { s, entrar, responde, guardada } = sala([quiz('1', { tiempo: null }), quiz('2', { tiempo: null })], {
    modo: 'a_tu_ritmo',
    plazo: Date.now() + 60_000,
  })
  const [ana, luz, paz] = [entrar('Ana'), entrar('Luz'), entrar('Paz')]
  empezar(s)
  responde(luz, true)
  siguienteParticipante(s, luz.id)
  elegir(s, ana.id, '1', verdadero)
  elegir(s, luz.id, '2', verdadero)
  // Paz is still on question 1, so a pick for 2 does not count.
  elegir(s, paz.id, '2', verdadero)
  vi.advanceTimersByTime(60_000)
  // Luz's two hits are one sent and one only picked. The room goes straight to cerrada, without
  // waiting on the podium.
  expect([s.fase, ...[ana, luz, paz].map(p => p.aciertos)]).toEqual(['cerrada', 1, 2, 0])
  expect(guardada(ana)).toMatchObject({ correcta: true, puntos: ana.puntos })
})
