/*
 * Checks the two steps of pasting a list: `repartir`, which shares the texts among the entries,
 * and `leerLista`, which splits the clipboard text into clean lines.
 */
import { expect, test } from 'vitest'
import { leerLista, repartir } from './usePegarLista'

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
  // The maximum is 5 in all cases. For x, blank, y with five texts pasted at 1, there is one free
  // entry and room for two more, so a and b get their own and "c d e" share the last.
  const nueva = repartir(opciones, i, pegado.split(' '), 5)
  expect(nueva.map(o => o.texto)).toEqual(queda)
  // Entries that are added need ids of their own, different from the existing ones.
  expect(new Set(nueva.map(o => o.id)).size).toBe(queda.length)
})

// Bullets go only if every line that counts has one: a bare "dos" keeps the dash on "uno".
test.each<[pegada: string, queda: string[]]>([
  ['sen(x)\ncos(x)\ntan(x)', ['sen(x)', 'cos(x)', 'tan(x)']],
  ['a) sen(x)\nb) cos(x) (x)', ['sen(x)', 'cos(x)']],
  ['A. Einstein\nB. Russell\nM. Curie', ['A. Einstein', 'B. Russell', 'M. Curie']],
  ['a) uno\r\n\r\nb) dos (x)', ['uno', 'dos']],
  ['- uno\n• [x] dos\n– tres [X]', ['uno', 'dos', 'tres']],
  ['1. uno\n*2) dos\n(x) 3.- tres', ['uno', 'dos', 'tres']],
  ['* uno\n*dos\n(x) tres', ['uno', 'dos', 'tres']],
  ['•\tuno\n•\tdos\n•\t\n', ['uno', 'dos']],
  ['A)\nB)\nC)', ['A)', 'B)', 'C)']],
  ['- uno\ndos\n2.5', ['- uno', 'dos', '2.5']],
  ['1. a\n2. b\n3. c\n4. d\n5. e\n6. f\n7. g', ['a', 'b', 'c', 'd', 'e', 'f', '7. g']],
])('de la lista %j se pegan sus textos', (pegada, queda) => {
  expect(leerLista(pegada)).toEqual(queda)
})
