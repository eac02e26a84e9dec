import { expect, test } from 'vitest'
import { contarLetras, cortar, normalizarTexto } from './textos'

test.each([
  ['  Ébro\n y  TAJO ', 'ebro y tajo'],
  ['Espan\u0303a, PIÑÓN', 'españa, piñon'],
])('%j se compara como %j', (texto, clave) => {
  expect(normalizarTexto(texto)).toBe(clave)
})

test('mil tildes sobre una letra no cuestan más que una', () => {
  const antes = process.cpuUsage()
  expect(normalizarTexto(`a${'\u0300\u0316'.repeat(200_000)}`)).toBe('a')
  expect(process.cpuUsage(antes).user).toBeLessThan(1_000_000)
})

test('un corte no deja medio emoji', () => {
  expect(cortar('ab🐸', 3)).toBe('ab')
  expect(cortar('ab🐸', 4)).toBe('ab🐸')
})

test('las letras se cuentan con sus emojis, y de las que sobran solo se sabe que sobran', () => {
  expect(contarLetras('ña🐸', 3)).toBe(3)
  expect(contarLetras('🐸'.repeat(1000), 3)).toBe(4)
})
