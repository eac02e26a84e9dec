/*
 * Plays the race, survival and tower modes round by round through the same simulated game,
 * comparing public state, badges and podium. Players left out of a round count as not having
 * answered, which matters in survival, where silence eliminates just like a wrong answer. Rounds
 * build on the previous ones, so their order within a test can't change.
 */
import { expect, test } from 'vitest'
import { carrera } from './carrera'
import { crearPartida, pregunta } from './partida-de-prueba'
import { supervivencia } from './supervivencia'
import { torre } from './torre'

test('la carrera acaba cuando llegan tres, y el podio sigue el orden de llegada', () => {
  const diapositivas = [pregunta('1'), pregunta('2', 2000), pregunta('3')]
  const { modo, jugar, podio, jugadores } = crearPartida(carrera, 'a b c d e', diapositivas)
  modo.iniciar()
  jugar({ a: [true, 0], b: [true, 0] })
  expect(modo.estadoPublico()).toMatchObject({ meta: 1600, avance: { a: 0.625, c: 0 }, llegados: [] })
  jugar({ a: [true, 20], c: [true, 0], b: [true, 10] })
  expect(modo.estadoPublico()).toMatchObject({ avance: { b: 1 }, llegados: ['b', 'a', 'c'] })
  expect(modo.terminado()).toBe(true)
  expect([...(modo.insignias?.() ?? [])]).toEqual([['b', 'primero_meta']])
  // Equal points on purpose: with place and points tied, d and e keep their order on the podium.
  for (const id of 'de') Object.assign(jugadores.get(id) ?? {}, { puntos: 9000 })
  expect(podio()).toBe('b a c d e')
})

test('sin preguntas con puntos la meta es 1, y a solas basta con llegar', () => {
  const nadie = crearPartida(carrera, '', [])
  expect(nadie.modo.estadoPublico()).toMatchObject({ meta: 1 })
  expect(nadie.modo.terminado()).toBe(false)
  const { modo, jugar } = crearPartida(carrera, 'a', [pregunta('1')])
  jugar({ a: [true, 0] })
  expect(modo.terminado()).toBe(true)
})

test('en supervivencia cae quien falla, salvo que fallen todos', () => {
  const { modo, jugar, podio, entrar } = crearPartida(supervivencia, 'a b c d')
  jugar({ a: [false, 1] })
  // Nobody was right, so all four stay in and the rescue records the index of that question.
  expect(modo.estadoPublico()).toMatchObject({ vivos: ['a', 'b', 'c', 'd'], rescateEnIndice: 0 })
  jugar({ a: [true, 1], b: [true, 1], c: [true, 1] })
  expect([modo.puedeResponder('d'), modo.puedeResponder('a'), modo.terminado()]).toEqual([false, true, false])
  // Joins alive after two questions, then falls in the next by not answering.
  entrar('e')
  jugar({ a: [false, 1], b: [true, 1], c: [true, 1] })
  jugar({ b: [false, 1], c: [true, 1] })
  // An exact comparison: the eliminated are listed by the question where they fell, and the first
  // rescue is still recorded at the end.
  expect(modo.estadoPublico()).toEqual({
    modo: 'supervivencia',
    vivos: ['c'],
    eliminados: [
      { participanteId: 'd', indice: 1 },
      { participanteId: 'a', indice: 2 },
      { participanteId: 'e', indice: 2 },
      { participanteId: 'b', indice: 3 },
    ],
    rescateEnIndice: 0,
    ganadores: ['c'],
  })
  expect(modo.terminado()).toBe(true)
  expect([...(modo.insignias?.() ?? [])]).toEqual([['c', 'superviviente']])
  // Whoever lasted longer goes first; a and e fell on the same question, with a ahead.
  expect(podio()).toBe('c b a e d')
})

test('sin nadie en pie no hay rescate', () => {
  const { modo, jugar } = crearPartida(supervivencia, '')
  jugar({})
  expect(modo.estadoPublico()).toMatchObject({ rescateEnIndice: null, ganadores: null })
})

test('si nadie cae, ganan todos los que siguen en pie', () => {
  const { modo, podio, jugadores } = crearPartida(supervivencia, 'a b')
  Object.assign(jugadores.get('b') ?? {}, { puntos: 1 })
  // Ends the game with no question played, so both are still standing and points only order the
  // podium.
  modo.alTerminar()
  expect(modo.estadoPublico()).toMatchObject({ ganadores: ['a', 'b'] })
  expect(podio()).toBe('b a')
})

test('la torre sube de dos en dos si se acierta pronto, y un fallo la tumba', () => {
  const { modo, jugar, podio } = crearPartida(torre, 'a b c')
  // The limit lies between these two times: 6 still climbs two floors, 7 climbs one.
  jugar({ a: [true, 6], b: [true, 7] })
  expect(modo.estadoPublico()).toMatchObject({ alturas: { a: 2, b: 1, c: 0 }, derrumbes: [] })
  jugar({ a: [false, 1], b: [true, 7], c: [true, 1] })
  expect(modo.estadoPublico()).toMatchObject({
    alturas: { a: 0, b: 2, c: 2 },
    record: { a: 2, b: 2, c: 2 },
    derrumbes: ['a'],
  })
  // All three share a record of 2, but a now stands at 0 and comes last.
  expect(podio()).toBe('b c a')
})
