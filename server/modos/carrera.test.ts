/*
 * Checks the race through whole rounds: the goal, the order of arrival, shared places and the end
 * of the game. Plays give whether the answer is right and how long it took; faster answers earn
 * more, which decides the order among those who cross in the same reveal.
 */
import { expect, test } from 'vitest'
import { type EstadoDe, estaDecidido, lugarEnMeta } from '#shared/juego'
import { carrera } from './carrera'
import { crearPartida, pregunta } from './partida-de-prueba'

test('la carrera acaba cuando llegan tres, y el podio sigue el orden de llegada', () => {
  const diapositivas = [pregunta('1'), pregunta('2', 2000), pregunta('3')]
  const { modo, jugar, podio, jugadores } = crearPartida(carrera, 'a b c d e', diapositivas)
  modo.iniciar()
  jugar({ a: [true, 0], b: [true, 0] })
  // The goal is 40 % of the 4000 points in play, 1600, so 1000 points are 0.625 of the way.
  expect(modo.estadoPublico()).toMatchObject({ meta: 1600, avance: { a: 0.625, c: 0 }, llegados: [] })
  jugar({ a: [true, 20], c: [true, 0], b: [true, 10] })
  expect(modo.estadoPublico()).toMatchObject({ avance: { b: 1 }, llegados: ['b', 'a', 'c'] })
  expect(modo.terminado()).toBe(true)
  expect([...(modo.insignias?.() ?? [])]).toEqual([['b', 'primero_meta']])
  Object.assign(jugadores.get('d') ?? {}, { puntos: 8000 })
  Object.assign(jugadores.get('e') ?? {}, { puntos: 9000 })
  // Neither d nor e has been through a reveal since getting those points, so they stay behind the
  // three arrivals and are sorted by points between themselves.
  expect(podio()).toBe('b a c e d')
})

test('quienes llegan a la vez y con los mismos puntos comparten el lugar', () => {
  const { modo, jugar, jugadores } = crearPartida(carrera, 'a b c d', [pregunta('1'), pregunta('2')])
  jugar({ a: [true, 0], b: [true, 5], c: [true, 0] })
  const lugares = () =>
    ['a', 'b', 'c', 'd'].map(id => lugarEnMeta(modo.estadoPublico() as EstadoDe<'carrera'>, id))
  // The tie takes places 1 and 1, so the next is 3; 0 means not arrived.
  expect(lugares()).toEqual([1, 3, 1, 0])
  expect([...(modo.insignias?.() ?? [])].map(([id]) => id)).toEqual(['a', 'c'])
  // Si echan a quienes ganaban, gana quien llegó después.
  for (const id of ['a', 'c']) jugadores.delete(id)
  expect(lugares()).toEqual([0, 1, 0, 0])
})

test('sin preguntas con puntos la meta es 1, y a solas basta con llegar', () => {
  const nadie = crearPartida(carrera, '', [])
  expect(nadie.modo.estadoPublico()).toMatchObject({ meta: 1 })
  // With nobody playing, zero arrivals must not count as everyone having finished.
  expect([nadie.modo.terminado(), estaDecidido(nadie.modo.estadoPublico())]).toEqual([false, false])
  const { modo, jugar } = crearPartida(carrera, 'a', [pregunta('1')])
  jugar({ a: [true, 0] })
  expect([modo.terminado(), estaDecidido(modo.estadoPublico())]).toEqual([true, true])
})
