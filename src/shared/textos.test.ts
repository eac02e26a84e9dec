import { expect, test } from 'vitest'
import { cortar, normalizarTexto } from './textos'

test.each([
  ['  Ébro\n y  TAJO ', 'ebro y tajo'],
  ['Espan\u0303a, PIÑÓN', 'españa, piñon'],
])('%j se compara como %j', (texto, clave) => {
  expect(normalizarTexto(texto)).toBe(clave)
})

test('mil tildes sobre una letra no cuestan más que una', () => {
  const antes = performance.now()
  expect(normalizarTexto(`a${'\u0300\u0316'.repeat(200_000)}`)).toBe('a')
  expect(performance.now() - antes).toBeLessThan(1000)
})

test('un corte no deja medio emoji', () => {
  expect(cortar('ab🐸', 3)).toBe('ab')
  expect(cortar('ab🐸', 4)).toBe('ab🐸')
})
