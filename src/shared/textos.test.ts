/*
 * Pins the edge cases of text handling: accents, emoji cuts, capped counts and outer punctuation.
 */
import { expect, test } from 'vitest'
import { contarLetras, cortar, normalizarTexto, signosDeTeclado } from './textos'

test.each([
  ['  Ébro\n y  TAJO ', 'ebro y tajo'],
  ['Espan\u0303a, PIÑÓN', 'españa, piñon'],
])('%j se compara como %j', (texto, clave) => {
  expect(normalizarTexto(texto)).toBe(clave)
})

test('mil tildes sobre una letra no cuestan más que una', () => {
  const antes = process.cpuUsage()
  // The 400,000 marks are cut to four before `normalize` runs, which keeps the cost proportional.
  expect(normalizarTexto(`a${'\u0300\u0316'.repeat(200_000)}`)).toBe('a')
  expect(process.cpuUsage(antes).user).toBeLessThan(1_000_000)
})

test('un corte no deja medio emoji', () => {
  // The frog takes two UTF-16 units, so a cut at 3 would keep half.
  expect(cortar('ab🐸', 3)).toBe('ab')
  expect(cortar('ab🐸', 4)).toBe('ab🐸')
})

test('las letras se cuentan con sus emojis, y de las que sobran solo se sabe que sobran', () => {
  expect(contarLetras('ña🐸', 3)).toBe(3)
  // Only 2*3+1 = 7 units are read: three frogs and a half, counted as 4.
  expect(contarLetras('🐸'.repeat(1000), 3)).toBe(4)
})

// A sign touching a digit stays: «¿5 km?» loses only its «?».
test.each([
  ['Cervantes.', 'Cervantes'],
  ['¿Miguel de Cervantes?! ', 'Miguel de Cervantes'],
  ['塞万提斯。', '塞万提斯'],
  ['EE. UU.', 'EE. UU'],
  ['5!', '5!'],
  ['¿5 km?', '¿5 km'],
  ['?', '?'],
  ['.'.repeat(300_000), '.'.repeat(300_000)],
])('el teclado pone %j donde se quiso decir %j', (texto, dicho) => {
  expect(signosDeTeclado(texto)).toBe(dicho)
})
