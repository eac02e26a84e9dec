/*
 * Checks how pasted text is split into entries and how those entries are shared out among options,
 * with tables of cases run against the two pure functions.
 */
import { expect, test } from 'vitest'
import { entradasDe, repartir } from './texto'

test.each([
  ['una columna', 'Madrid\r\nParís\r\n', ['Madrid', 'París']],
  ['una fila', 'Madrid\tParís\t\tRoma', ['Madrid', 'París', 'Roma']],
  ['una lista de un documento', 'a)\tMadrid\n\n•\tParís\n3. Roma', ['Madrid', 'París', 'Roma']],
  ['una frase', ' -3 grados ', ['-3 grados']],
])('%s', (_, texto, entradas) => expect(entradasDe(texto)).toEqual(entradas))

// With room for 4 and a start at 1, ['x', '', 'y', ''] takes 'a' and 'b' around 'y', and 'c' is
// dropped.
test.each([
  ['en blanco', ['', '', ''], 0, ['a', 'b', 'c']],
  ['las que faltan se añaden', ['', ''], 0, ['a', 'b', 'c']],
  ['lo escrito no se pisa', ['x', '', 'y', ''], 1, ['x', 'a', 'y', 'b']],
  ['no caben todas', ['v', 'w', 'x', ''], 3, ['v', 'w', 'x', 'a']],
])('se reparte lo pegado: %s', (_, antes, i, despues) => {
  const lista = antes.map((texto, j) => ({ id: `${j}`, texto }))
  const repartida = repartir(lista, i, ['a', 'b', 'c'], 4)
  expect(repartida.map(o => o.texto)).toEqual(despues)
  // Added options need ids that clash with no other.
  expect(new Set(repartida.map(o => o.id)).size).toBe(repartida.length)
})
