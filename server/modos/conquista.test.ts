/*
 * Checks how teams fill and steal a map of 6 by 4 squares, and who wins when it ends. Players are
 * dealt to the teams in turn, so by default a and c are mangos and b and d are mentas. The share
 * of a team that answers right, times four, gives its squares for the round.
 */
import { expect, test } from 'vitest'
import type { EstadoDe } from '#shared/juego'
import { conquista } from './conquista'
import type { ModuloJuego } from './modulo'
import { crearPartida, type Jugadas } from './partida-de-prueba'

/** Una letra por equipo, una fila tras otra. */
function mapa(modo: ModuloJuego) {
  const { casillas } = modo.estadoPublico() as EstadoDe<'conquista'>
  const letras = casillas
    .map(id => ({ mangos: 'A', mentas: 'B', uvas: 'C', cielos: 'D' })[id ?? ''] ?? '.')
    .join('')
  return letras.match(/.{6}/g)
}
const bien: Jugadas[string] = [true, 1]

test('cada equipo crece desde su esquina y, con el mapa lleno, roba al rival', () => {
  const { modo, jugar } = crearPartida(conquista, 'a b c d')
  jugar({ a: bien, b: bien, c: bien })
  // Mangos have 2 of 2 right and take four squares; mentas have 1 of 2 and take two, starting from
  // the opposite corner.
  expect(mapa(modo)).toEqual(['AAAA..', '......', '.....B', '.....B'])
  const todos = { a: bien, b: bien, c: bien, d: bien }
  jugar(todos)
  jugar(todos)
  expect(mapa(modo)).toEqual(['AAAAAA', 'AABBBB', 'AAAABB', '..BBBB'])
  jugar(todos)
  const { ultimos } = modo.estadoPublico() as EstadoDe<'conquista'>
  // Two squares were free: mangos take both and steal two, then mentas steal four. That leaves 12
  // each, hence no winner below.
  expect(ultimos.map(c => (c.robada ? 'roba' : 'toma')).join(' ')).toBe(
    'toma toma roba roba roba roba roba roba',
  )
  modo.alTerminar()
  expect(modo.estadoPublico()).toMatchObject({ ganador: null })
})

test('cada equipo sale de su esquina, y elige antes el que mejor acierta', () => {
  const { modo, jugar, abrir } = crearPartida(conquista, 'a b c d a2 b2 c2 d2', undefined, 4)
  jugar({ a: bien, b: bien, c: bien, d: bien })
  expect(mapa(modo)).toEqual(['AA..CC', '......', 'D....B', 'D....B'])
  jugar({ a: bien, d: bien, d2: bien })
  const { ultimos } = modo.estadoPublico() as EstadoDe<'conquista'>
  expect(ultimos.map(c => c.equipoId)).toEqual([...Array(4).fill('cielos'), 'mangos', 'mangos'])
  // Square 6 is the lowest free one touching their own, as it sits right above 12.
  expect(ultimos[0]).toEqual({ casilla: 6, equipoId: 'cielos', robada: false })
  abrir()
  expect(modo.estadoPublico()).toMatchObject({ ultimos: [] })
})

test('si se acaban las preguntas gana quien más casillas tiene, no más puntos', () => {
  const { modo, jugar, jugadores, podio, podioEquipos } = crearPartida(conquista, 'a b')
  jugar({ b: bien })
  Object.assign(jugadores.get('a') ?? {}, { puntos: 9000 })
  expect(modo.estadoPublico()).toMatchObject({ ganador: null })
  // Si se corta aquí, aún no ha ganado nadie.
  expect(podioEquipos()).toBe('mangos mentas')
  modo.alTerminar()
  expect(modo.estadoPublico()).toMatchObject({ ganador: 'mentas' })
  expect([podio(), podioEquipos()]).toEqual(['b a', 'mentas mangos'])
})

test('cada casilla se roba al que más tiene en ese momento', () => {
  const { modo, jugar } = crearPartida(conquista, 'a b c', undefined, 3)
  for (const quien of 'aaabbc') jugar({ [quien]: bien })
  // The corner of uvas was already taken, so they start at the first free square, 19.
  expect(mapa(modo)).toEqual(['AAAAAA', 'AAAAAA', 'BBBBBB', 'BCCCCB'])
  jugar({ c: bien })
  jugar({ c: bien })
  // The victim is recalculated after every theft: from 8 and 8, the losses alternate between
  // mangos and mentas, taking 4, 13, 5 and 12.
  expect(mapa(modo)).toEqual(['CCCCCC', 'AAAAAA', 'CCBBBB', 'BCCCCB'])
})

test('15 casillas ganan la partida', () => {
  const { modo, jugar, podio } = crearPartida(conquista, 'a b')
  // Winning needs more than 60 % of 24, that is 14.4: three rounds give 12 and the fourth 16.
  for (let ronda = 0; ronda < 4; ronda++) {
    expect(modo.terminado()).toBe(false)
    jugar({ b: bien })
  }
  expect(modo.estadoPublico()).toMatchObject({ ganador: 'mentas' })
  expect(modo.terminado()).toBe(true)
  expect(podio()).toBe('b a')
})
