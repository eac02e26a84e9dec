/*
 * Checks the two team modes, the rope and the map, by playing full rounds in the test game.
 * Players are dealt to teams in turn as they arrive, so the order of the letters in each call
 * fixes who plays for whom. The expected ropes and maps follow from how many members of each team
 * answer correctly.
 */
import { expect, test } from 'vitest'
import type { EstadoDe } from '#shared/juego'
import { conquista } from './conquista'
import type { ModuloJuego } from './modulo'
import { crearPartida, type Jugadas } from './partida-de-prueba'
import { tiraAfloja } from './tira-afloja'

test('la cuerda va hacia quien más acierta y antes, hasta un extremo', () => {
  // Van alternos: a, c y e tiran a la izquierda; b y d, a la derecha.
  const { modo, jugar, podio } = crearPartida(tiraAfloja, 'a b c d e')
  // Everyone on the right answers well at 10 of the 20 seconds, which moves the rope 45 each time.
  const dosBien: Jugadas = { b: [true, 10], d: [true, 10], a: [false, 1] }
  jugar(dosBien)
  expect(modo.estadoPublico()).toMatchObject({ cuerda: 45, ultimoTiron: 45, ganador: null })
  // A round without answers sets the last pull to 0 but leaves the rope at 45.
  jugar({})
  expect(modo.estadoPublico()).toHaveProperty('ultimoTiron', 0)
  jugar(dosBien)
  expect(modo.terminado()).toBe(false)
  // 45, 90 and then 135, which stops at the end of the rope, 100.
  jugar(dosBien)
  expect(modo.estadoPublico()).toMatchObject({ cuerda: 100, ganador: 'mentas' })
  expect(modo.terminado()).toBe(true)
  expect(podio()).toBe('b d a c e')
})

test('con la cuerda en el centro no gana nadie', () => {
  const { modo } = crearPartida(tiraAfloja, 'a b')
  modo.alTerminar()
  expect(modo.estadoPublico()).toMatchObject({ cuerda: 0, ganador: null })
})

/** Una letra por equipo, una fila tras otra. */
function mapa(modo: ModuloJuego) {
  const { casillas } = modo.estadoPublico() as EstadoDe<'conquista'>
  const letras = casillas.map(id => ({ mangos: 'A', mentas: 'B', uvas: 'C' })[id ?? ''] ?? '.').join('')
  // The 24 squares are cut into four rows of six; a dot is a square without an owner.
  return letras.match(/.{6}/g)
}
const bien: Jugadas[string] = [true, 1]

test('cada equipo crece desde su esquina y, con el mapa lleno, roba al rival', () => {
  const { modo, jugar } = crearPartida(conquista, 'a b c d')
  // Both members of the first team are right and it gains 4 squares; only one of the second team's
  // two is, and it gains 2.
  jugar({ a: bien, b: bien, c: bien })
  expect(mapa(modo)).toEqual(['AAAA..', '......', '.....B', '.....B'])
  const todos = { a: bien, b: bien, c: bien, d: bien }
  jugar(todos)
  jugar(todos)
  // That is 12 squares against 10, so two are free. Of the eight moves in the next round, two take
  // a square and six steal one.
  expect(mapa(modo)).toEqual(['AAAAAA', 'AABBBB', 'AAAABB', '..BBBB'])
  jugar(todos)
  const { ultimos } = modo.estadoPublico() as EstadoDe<'conquista'>
  expect(ultimos.map(c => (c.robada ? 'roba' : 'toma')).join(' ')).toBe(
    'toma toma roba roba roba roba roba roba',
  )
  modo.alTerminar()
  expect(modo.estadoPublico()).toMatchObject({ ganador: null })
})

test('cada casilla se roba al que más tiene en ese momento', () => {
  const { modo, jugar } = crearPartida(conquista, 'a b c', undefined, 3)
  // One player per team, so each right answer is worth 4 squares: 12, 8 and 4 fill the map.
  for (const quien of 'aaabbc') jugar({ [quien]: bien })
  expect(mapa(modo)).toEqual(['AAAAAA', 'AAAAAA', 'BBBBBB', 'BCCCCB'])
  jugar({ c: bien })
  jugar({ c: bien })
  // The first four come from A, which drops from 12 to 8 and ties with B. The next four are
  // shared, leaving both with 6.
  expect(mapa(modo)).toEqual(['CCCCCC', 'AAAAAA', 'CCBBBB', 'BCCCCB'])
})

test('15 casillas ganan la partida', () => {
  const { modo, jugar, podio } = crearPartida(conquista, 'a b')
  // Four squares a round: 12 after three rounds is not enough, and the fourth passes 15.
  for (let ronda = 0; ronda < 4; ronda++) {
    expect(modo.terminado()).toBe(false)
    jugar({ b: bien })
  }
  expect(modo.estadoPublico()).toMatchObject({ ganador: 'mentas' })
  expect(modo.terminado()).toBe(true)
  expect(podio()).toBe('b a')
})
