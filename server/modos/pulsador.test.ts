/*
 * Checks the buzzer mode: one person holds the turn at a time, a failure or a timeout shuts them
 * out of that question, and the first right answer settles it. The tests press through the mode's
 * own action and then look at the public state, the refusals and the number of pending timers. A
 * turn must never leave a timer running once it is over.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Respuesta } from '#shared/respuestas'
import { crearPartida, pregunta } from './partida-de-prueba'
import { pulsador } from './pulsador'

beforeEach(() => {
  // With the clock starting at 0, the end of a turn can be written as a plain number of
  // milliseconds.
  vi.useFakeTimers({ now: 0 })
})
afterEach(() => {
  // Real timers come back after each test so that the fake clock does not reach the next one.
  vi.useRealTimers()
})

const dice = (valor: boolean): Respuesta => ({ tipo: 'verdadero_falso', valor })

function empezar() {
  const partida = crearPartida(pulsador, 'ana leo eva', [pregunta('1', 2000), pregunta('2')])
  const d = partida.abrir()
  partida.preguntar(d)
  return { ...partida, d, pulsar: (id: string) => partida.modo.acciones?.pulsar?.(id, {}) }
}

test('responde quien pulsa; si falla, les toca a los demás, y acertar vale todos los puntos', () => {
  const { modo, d, abrir, preguntar, pulsar, responder, cerrar, jugadores } = empezar()
  expect(modo.rechazarRespuesta?.('ana', d)).toBe('Primero pulsa el botón para pedir el turno.')
  expect(pulsar('ana')).toEqual({ turnoTerminaEn: 10_000 })
  expect(() => pulsar('ana')).toThrow('¡Ya tienes el turno! Responde.')
  expect(() => pulsar('leo')).toThrow('Ya ha pulsado ANA.')
  expect(modo.rechazarRespuesta?.('leo', d)).toBe('No es tu turno: otra persona ha pulsado antes.')
  expect(modo.rechazarRespuesta?.('ana', d)).toBeNull()
  // Failing frees the turn without waiting for the clock, which is why leo can press next.
  responder(d, 'ana', dice(false), 5)
  expect(modo.esperaA?.('ana', d)).toBe(false)
  expect(() => pulsar('ana')).toThrow('Ya has fallado esta: ¡ahora les toca a los demás!')

  pulsar('leo')
  responder(d, 'leo', dice(true), 19)
  expect(modo.estadoPublico()).toMatchObject({ etapa: 'resuelto', turno: null, acertante: 'leo' })
  expect(modo.esperaA?.('eva', d)).toBe(false)
  expect(() => pulsar('eva')).toThrow('Esta pregunta ya está resuelta.')
  cerrar(d)
  // leo answered at 19 of 20 seconds and still gets all 2000: speed does not count here.
  expect([...jugadores.values()].map(j => j.puntos)).toEqual([0, 2000, 0])
  expect(vi.getTimerCount()).toBe(0)

  preguntar(abrir())
  pulsar('eva')
  modo.alVolverDiapositiva?.(0, d)
  // eva's turn on the second question is dropped, and the first one shows again who got it right
  // and who failed.
  expect(modo.estadoPublico()).toMatchObject({ turno: null, acertante: 'leo', bloqueados: ['ana'] })
})

test('el turno se pasa a los 10 segundos o cuando acaba el tiempo de esa persona', () => {
  const { modo, pulsar, sala } = empezar()
  sala.terminaEn = 14_000
  pulsar('ana')
  vi.advanceTimersByTime(10_000)
  expect(modo.estadoPublico()).toMatchObject({ etapa: 'armado', turno: null, bloqueados: ['ana'] })
  expect(sala.avisos).toBe(1)
  // At second 10 a full turn would last until 20,000, but this person's time ends at 14,000 and
  // cuts it short.
  expect(pulsar('leo')).toEqual({ turnoTerminaEn: 14_000 })
  vi.advanceTimersByTime(4000)
  expect(modo.estadoPublico()).toMatchObject({ bloqueados: ['ana', 'leo'] })
  expect(() => pulsar('eva')).toThrow('Ahora no se puede pulsar.')
})

test('un turno a medias no sigue en otra diapositiva, y al volver quien falló sigue fuera', () => {
  const { modo, d, pulsar, responder, abrir, preguntar } = empezar()
  pulsar('ana')
  responder(d, 'ana', dice(false), 1)
  pulsar('leo')
  abrir(1)
  expect(vi.getTimerCount()).toBe(0)
  preguntar(abrir(0))
  // ana stays out because she did answer and fail. leo's turn was interrupted, so he may press
  // again.
  expect(modo.estadoPublico()).toMatchObject({ etapa: 'armado', bloqueados: ['ana'] })
  pulsar('leo')
  modo.alVolverDiapositiva?.(1, d)
  expect(vi.getTimerCount()).toBe(0)
  expect(modo.estadoPublico()).toMatchObject({ etapa: 'resuelto' })
})

test('una encuesta no bloquea a quien ya la ha contestado', () => {
  const { modo, abrir, responder } = crearPartida(pulsador, 'ana', [pregunta('1', 0)])
  responder(abrir(0), 'ana', dice(true), 1)
  abrir(0)
  // A question without points has no right answer to miss, so having answered it shuts nobody out.
  expect(modo.estadoPublico()).toMatchObject({ etapa: 'resuelto', bloqueados: [] })
})

test('cerrar la sala para el reloj y deja el estado como estaba', () => {
  const { modo, pulsar } = empezar()
  pulsar('ana')
  const antes = modo.estadoPublico()
  modo.destruir?.()
  // Destroying twice must do no harm, and the turn stays in the public state although its timer is
  // gone.
  modo.destruir?.()
  expect(vi.getTimerCount()).toBe(0)
  expect(modo.estadoPublico()).toEqual(antes)
})
