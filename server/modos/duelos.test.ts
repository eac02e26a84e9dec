/*
 * Plays whole knockout brackets through the test game and checks the pairs, the champion and the
 * podium, then tries decidirDuelo alone with made-up results. The pairs can be written out in full
 * because the draw is seeded from the players' ids. The bracket tests cover leaving, arriving
 * late, running out of questions and having one player or none.
 */
import { expect, test } from 'vitest'
import type { EstadoDe } from '#shared/juego'
import { decidirDuelo, duelos } from './duelos'
import type { ModuloJuego, ResultadoRonda } from './modulo'
import { crearPartida } from './partida-de-prueba'

const cuadro = (modo: ModuloJuego) =>
  (modo.estadoPublico() as EstadoDe<'duelos'>).cuadro.map(d => `${d.id} ${d.a}-${d.b} ${d.ganador}`)

test('cinco personas juegan tres rondas; quien se va pierde y quien llega tarde va detrás, por puntos', () => {
  const { modo, jugar, podio, entrar, jugadores } = crearPartida(duelos, 'p3 p1 p5 p2 p4')
  modo.iniciar()
  expect(cuadro(modo)).toEqual(['r1-1 p2-p3 null', 'r1-2 p5-p1 null', 'r1-3 p4-null p4'])
  entrar('p6', 50_000)
  entrar('p7', 60_000)
  jugadores.delete('p5')
  // p3 wins by answering sooner. p1 passes without answering because p5 has left, and p4 had no
  // rival.
  jugar({ p2: [true, 9], p3: [true, 3] })
  expect(cuadro(modo).slice(0, 2)).toEqual(['r1-1 p2-p3 p3', 'r1-2 p5-p1 p1'])
  expect(modo.estadoPublico()).toMatchObject({
    ronda: 2,
    rondas: 3,
    cuadro: [{ tiempoA: 9000, tiempoB: 3000 }, {}, {}, { id: 'r2-1' }, { id: 'r2-2', ganador: 'p4' }],
  })
  jugar({ p1: [true, 1] })
  // Both fail the final, so the quicker answer decides and p4 wins at 5 seconds against 6.
  jugar({ p4: [false, 5], p1: [false, 6] })
  expect(modo.estadoPublico()).toMatchObject({ campeon: 'p4' })
  expect(modo.terminado()).toBe(true)
  // The round reached counts before points: p7 and p6 never entered the bracket, so their 60,000
  // and 50,000 still leave them last.
  expect(podio()).toBe('p4 p1 p3 p2 p7 p6')
})

test('si se acaban las preguntas, gana quien más puntos tiene de los que seguían', () => {
  const { modo, jugar, jugadores } = crearPartida(duelos, 'a b c d e')
  modo.iniciar()
  jugar({})
  const { cuadro: duelosJugados } = modo.estadoPublico() as EstadoDe<'duelos'>
  const [uno, otro] = duelosJugados.filter(d => d.ronda === 2).map(d => d.a)
  // These 10 points do two jobs: they put this player ahead of the others still in, and they let
  // the game have a winner at all.
  Object.assign(jugadores.get(otro ?? '') ?? {}, { puntos: 10 })
  jugadores.delete(uno ?? '')
  modo.alTerminar()
  expect(modo.estadoPublico()).toMatchObject({ campeon: otro })
})

test.each([
  [1, true],
  [0, false],
])('con %i personas no hay cuadro', (cuantas, terminado) => {
  // Zero repeats give an empty string, which the test game reads as nobody.
  const { modo, jugar } = crearPartida(duelos, 'a'.repeat(cuantas))
  modo.iniciar()
  jugar({ a: [true, 1] })
  modo.alTerminar()
  expect(modo.estadoPublico()).toMatchObject({ cuadro: [], rondas: 0, campeon: cuantas ? 'a' : null })
  expect(modo.terminado()).toBe(terminado)
})

const r = (correcta: boolean, tiempoMs: number | null): ResultadoRonda => ({
  correcta,
  tiempoMs,
  respondio: tiempoMs !== null,
  puntosGanados: 0,
})
test.each([
  ['acertar gana a fallar antes', r(true, 9), r(false, 1), 'a'],
  ['entre aciertos, el primero', r(true, 9), r(true, 8), 'b'],
  ['entre fallos, también', r(false, 8), r(false, 9), 'a'],
  ['fallar gana a no responder', r(false, null), r(false, 9), 'b'],
  ['a igualdad, la moneda', r(true, 9), r(true, 9), 'b'],
])('%s', (_, a, b, ganador) => {
  const resultados = new Map([
    ['a', a],
    ['b', b],
  ])
  // The coin gives a the win only below 0.5, so exactly 0.5 falls to b in the last case.
  expect(decidirDuelo('a', 'b', resultados, () => 0.5)).toBe(ganador)
})
