/*
 * Checks that typed codes and full card addresses reduce to the same code, and that a broken
 * percent escape is kept as written.
 */
import { expect, test } from 'vitest'
import { normalizarCodigoPista } from './codigoPista'

test.each([
  ['  CFMA-H2HN 39im ', 'cfmah2hn39im'],
  ['http://192.168.1.2:8000/pista/cfmah2hn39im/?a=1#b', 'cfmah2hn39im'],
  ['velmot.example/pista/cfma%2Dh2hn39im', 'cfmah2hn39im'],
  ['CFMA%', 'cfma%'],
  [' - - ', ''],
])('«%s» es el código «%s»', (escrito, codigo) => {
  expect(normalizarCodigoPista(escrito)).toBe(codigo)
})
