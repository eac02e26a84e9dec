import { expect, test } from 'vitest'
import type { EstadoDe } from '#shared/juego'
import { conquista } from './conquista'
import type { ModuloJuego } from './modulo'
import { crearPartida, type Jugadas } from './partida-de-prueba'

/** Una letra por equipo, una fila tras otra. */
function mapa(modo: ModuloJuego) {
  const { casillas } = modo.estadoPublico() as EstadoDe<'conquista'>
  const letras = casillas.map(id => ({ mangos: 'A', mentas: 'B', uvas: 'C' })[id ?? ''] ?? '.').join('')
  return letras.match(/.{6}/g)
}
const bien: Jugadas[string] = [true, 1]

test('cada equipo crece desde su esquina y, con el mapa lleno, roba al rival', () => {
  const { modo, jugar } = crearPartida(conquista, 'a b c d')
  jugar({ a: bien, b: bien, c: bien })
  expect(mapa(modo)).toEqual(['AAAA..', '......', '.....B', '.....B'])
  const todos = { a: bien, b: bien, c: bien, d: bien }
  jugar(todos)
  jugar(todos)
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
  for (const quien of 'aaabbc') jugar({ [quien]: bien })
  expect(mapa(modo)).toEqual(['AAAAAA', 'AAAAAA', 'BBBBBB', 'BCCCCB'])
  jugar({ c: bien })
  jugar({ c: bien })
  expect(mapa(modo)).toEqual(['CCCCCC', 'AAAAAA', 'CCBBBB', 'BCCCCB'])
})

test('15 casillas ganan la partida', () => {
  const { modo, jugar, podio } = crearPartida(conquista, 'a b')
  for (let ronda = 0; ronda < 4; ronda++) {
    expect(modo.terminado()).toBe(false)
    jugar({ b: bien })
  }
  expect(modo.estadoPublico()).toMatchObject({ ganador: 'mentas' })
  expect(modo.terminado()).toBe(true)
  expect(podio()).toBe('b a')
})
