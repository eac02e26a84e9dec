/*
 * Fixes the rounding and the written form of figures, mostly in the Spanish format that cifras
 * exports by default.
 */
import { expect, test } from 'vitest'
import { cifrasEn, contar, formatearNumero, formatearValor, porcentaje } from './cifras'

// 1 of 8 is 12.5 and rounds up to 13; a total of 0 gives 0 instead of a division by zero.
test.each([
  [1, 8, 13],
  [2, 3, 67],
  [5, 0, 0],
  [0, 7, 0],
])('%i de %i es el %i %%', (parte, total, resultado) => expect(porcentaje(parte, total)).toBe(resultado))

test.each([
  [2.5, '2,5'],
  [3.04, '3'],
  [0.25, '0,3'],
  [-0.04, '0'],
  [12345, '12.345'],
])('%d se escribe «%s»', (n, texto) => expect(formatearNumero(n)).toBe(texto))

test.each([
  [0.25, '0,25'],
  [3.14, '3,14'],
  [0.1 + 0.2, '0,3'],
  [20000, '20.000'],
])('el valor %d se escribe «%s»', (n, texto) => expect(formatearValor(n)).toBe(texto))

// Four digits must carry no grouping mark, though 20000 above does.
test.each(['es-ES', 'en-GB', 'fr-FR', 'pt-PT', 'zh-CN'])('un año es un año en «%s»', locale =>
  expect(cifrasEn(locale).formatearValor(1969)).toBe('1969'),
)

test('lo que se cuenta se escribe como cualquier cifra', () =>
  expect([0, 1, 12345].map(n => contar(n, 'punto'))).toEqual(['0 puntos', '1 punto', '12.345 puntos']))
