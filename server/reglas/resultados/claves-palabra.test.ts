/*
 * Pins the key under which a cloud word is counted: case, accents, punctuation and most plural
 * endings go, while ñ, apostrophes, hyphens and Thai vowel marks stay.
 */
import { expect, test } from 'vitest'
import { claveNube } from './claves-palabra'

test.each([
  ['Luces', 'luz'],
  ['papeles', 'papel'],
  ['casas', 'casa'],
  ['lunes', 'lunes'],
  ['Autobuses', 'autobuse'],
  ['¡Niños felices!', 'niño feliz'],
  ["L'Àrbre-vert", "l'arbre-vert"],
  ['L’été', "l'ete"],
  ['medio—día', 'medio-dia'],
  ['a\u0301rboles', 'arbol'],
  ['¡สวัสดี!', 'สวัสดี'],
  ['•••', ''],
  ['a\u0301\u0323'.padEnd(100_000, '\u0301\u0323'), 'a'],
])('«%s» cuenta como «%s»', (palabra, clave) => {
  expect(claveNube(palabra)).toBe(clave)
})
