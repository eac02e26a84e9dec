import { expect, test } from 'vitest'
import { crearPartida } from './partida-de-prueba'
import { supervivencia } from './supervivencia'

test('en supervivencia cae quien falla, salvo que fallen todos', () => {
  const { modo, jugar, podio, entrar } = crearPartida(supervivencia, 'a b c d')
  jugar({ a: [false, 1] })
  expect(modo.estadoPublico()).toMatchObject({ vivos: ['a', 'b', 'c', 'd'], rescateEnIndice: 0 })
  jugar({ a: [true, 1], b: [true, 1], c: [true, 1] })
  expect([modo.puedeResponder('d'), modo.puedeResponder('a'), modo.terminado()]).toEqual([false, true, false])
  entrar('e')
  jugar({ a: [false, 1], b: [true, 1], c: [true, 1] })
  jugar({ b: [false, 1], c: [true, 1] })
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
  modo.alTerminar()
  expect(modo.estadoPublico()).toMatchObject({ ganadores: ['a', 'b'] })
  expect(podio()).toBe('b a')
  jugadores.delete('b')
  modo.alExpulsar?.('b')
  expect(modo.estadoPublico()).toMatchObject({ ganadores: ['a'] })
})
