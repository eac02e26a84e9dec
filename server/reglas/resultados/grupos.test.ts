/*
 * Pins which spelling represents a group and the order in which groups are read.
 */
import { expect, test } from 'vitest'
import { formaPreferida, Grupos } from './grupos'

test.each([
  ['la más usada', { sól: 1, sol: 2 }, 'sol'],
  ['a igualdad, la que lleva más tildes', { sol: 1, sól: 1 }, 'sól'],
  ['y si no, la primera que se vio', { Sol: 1, sol: 1 }, 'Sol'],
])('de varias formas de escribirlo se enseña %s', (_, formas, elegida) => {
  expect(formaPreferida(Object.entries(formas))).toBe(elegida)
})

test('primero lo más repetido y después por orden alfabético', () => {
  const grupos = new Grupos(formaPreferida)
  // The Spanish collator sorts ñ after n and before o, so the words seen once come out as nube,
  // ñu, pan whatever order they arrived in.
  for (const palabra of ['pan', 'ñu', 'nube', 'sol', 'sol']) grupos.sumar(palabra, palabra)
  expect(grupos.leer().map(g => `${g.fila.texto} ${g.fila.veces}`)).toEqual([
    'sol 2',
    'nube 1',
    'ñu 1',
    'pan 1',
  ])
})
