/*
 * Checks how a list and typed text merge: split, lowercased, without repeats, or replaced by the
 * reason for refusing.
 */
import { expect, test } from 'vitest'
import { unirCorreos } from './correos'

/**
 * With nine, one more address still fits, while two more give `sobran`.
 */
const nueve = Array.from({ length: 9 }, (_, i) => `${i}@a.es`)

test.each([
  [[], ' \n', { correos: [] }],
  [[], 'Ana@a.es; leo@a.es,ana@A.ES', { correos: ['ana@a.es', 'leo@a.es'] }],
  [['ana@a.es'], 'leo@a.es ana@a.es', { correos: ['ana@a.es', 'leo@a.es'] }],
  [['ana@a.es'], 'leo@a.es leo@a', { invalido: 'leo@a' }],
  [nueve, '9@a.es', { correos: [...nueve, '9@a.es'] }],
  [nueve, '9@a.es, 10@a.es,', { sobran: true }],
])('a %j se añade «%s»', (lista, texto, resultado) => {
  expect(unirCorreos(lista, texto)).toEqual(resultado)
})
