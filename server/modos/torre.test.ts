import { expect, test } from 'vitest'
import { crearPartida } from './partida-de-prueba'
import { torre } from './torre'

test('la torre sube de dos en dos si se acierta pronto, y un fallo la tumba', () => {
  const { modo, jugar, abrir, podio, jugadores } = crearPartida(torre, 'a b c')
  jugar({ a: [true, 6], b: [true, 7] })
  expect(modo.estadoPublico()).toMatchObject({ alturas: { a: 2, b: 1, c: 0 }, derrumbes: [] })
  jugar({ a: [false, 1], b: [true, 7], c: [true, 1] })
  expect(modo.estadoPublico()).toMatchObject({
    alturas: { a: 0, b: 2, c: 2 },
    record: { a: 2, b: 2, c: 2 },
    derrumbes: ['a'],
  })
  abrir()
  expect(modo.estadoPublico()).toMatchObject({ alturas: { a: 0, b: 2, c: 2 }, derrumbes: [] })
  for (const id of 'ac') Object.assign(jugadores.get(id) ?? {}, { puntos: 9000 })
  expect(podio()).toBe('c b a')
})
