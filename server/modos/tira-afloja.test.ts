import { expect, test } from 'vitest'
import { crearPartida, type Jugadas } from './partida-de-prueba'
import { tiraAfloja } from './tira-afloja'

test('la cuerda va hacia quien más acierta y antes, hasta un extremo', () => {
  // Van alternos: a, c y e tiran a la izquierda; b y d, a la derecha.
  const { modo, sala, jugar, abrir, podio } = crearPartida(tiraAfloja, 'a b c d e')
  const dosBien: Jugadas = { b: [true, 10], d: [true, 10], a: [false, 1] }
  jugar(dosBien)
  expect(modo.estadoPublico()).toMatchObject({ cuerda: 45, ultimoTiron: 45, ganador: null })
  jugar({})
  expect(modo.estadoPublico()).toHaveProperty('ultimoTiron', 0)
  jugar(dosBien)
  abrir()
  expect(modo.estadoPublico()).toMatchObject({ cuerda: 90, ultimoTiron: 0 })
  sala.indice = 0
  expect(modo.estadoPublico()).toMatchObject({ cuerda: 90, ultimoTiron: 45 })
  sala.indice = 3
  expect(modo.terminado()).toBe(false)
  jugar(dosBien)
  expect(modo.estadoPublico()).toMatchObject({ cuerda: 100, ganador: 'mentas' })
  expect(modo.terminado()).toBe(true)
  expect(podio()).toBe('b d a c e')
})

test('acertar tira más que ser rápido, y el ganador va delante aunque tenga menos puntos', () => {
  const { modo, jugar, jugadores, podio, podioEquipos } = crearPartida(tiraAfloja, 'a b')
  jugar({ a: [true, 0] })
  expect(modo.estadoPublico()).toMatchObject({ ultimoTiron: -50 })
  jugar({ a: [true, 10], b: [true, 0] })
  expect(modo.estadoPublico()).toMatchObject({ ultimoTiron: 5, cuerda: -45 })
  modo.alTerminar()
  expect(modo.estadoPublico()).toMatchObject({ ganador: 'mangos' })
  Object.assign(jugadores.get('b') ?? {}, { puntos: 9000 })
  expect([podio(), podioEquipos()]).toEqual(['a b', 'mangos mentas'])
})

test('con la cuerda en el centro no gana nadie', () => {
  const { modo } = crearPartida(tiraAfloja, 'a b')
  modo.alTerminar()
  expect(modo.estadoPublico()).toMatchObject({ cuerda: 0, ganador: null })
})
