import { expect, test } from 'vitest'
import { repartir } from './usePegarLista'

test.each<[que: string, lista: string[], i: number, pegado: string, queda: string[]]>([
  ['llena las que siguen en blanco', ['', '', ''], 0, 'a b', ['a', 'b', '']],
  ['añade las que faltan', ['', '', ''], 0, 'a b c d', ['a', 'b', 'c', 'd']],
  ['no pisa nada', ['x', '', 'y', ''], 1, 'a b c', ['x', 'a', 'y', 'b', 'c']],
  ['lo que no cabe va en la última', ['x', '', 'y'], 1, 'a b c d e', ['x', 'a', 'y', 'b', 'c d e']],
  [
    'con una sola libre, todo en ella',
    ['x', 'y', 'z', 'u', 'w'],
    4,
    'a b c d',
    ['x', 'y', 'z', 'u', 'a b c d'],
  ],
  ['con más de las que caben', ['x', 'y', '', 'z', 'u', 'w'], 2, 'a b', ['x', 'y', 'a b', 'z', 'u', 'w']],
])('una lista pegada en una opción: %s', (_, lista, i, pegado, queda) => {
  const opciones = lista.map((texto, j) => ({ id: `${j}`, texto }))
  const nueva = repartir(opciones, i, pegado.split(' '), 5)
  expect(nueva.map(o => o.texto)).toEqual(queda)
  expect(new Set(nueva.map(o => o.id)).size).toBe(queda.length)
})
