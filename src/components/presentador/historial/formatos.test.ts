/*
 * Pins down how durations and percentages are worded, including the unfinished session, both sides
 * of the half minute and missing values.
 */
import { expect, test } from 'vitest'
import { duracion, textoPorcentaje } from './formatos'

const INICIO = '2026-03-01T10:00:00.000Z'

// The third case is 59.6 minutes, which must round to 60 before the hours are split off. In the
// last one the end precedes the start and gives 0.
test.each([
  [null, 'Sin terminar'],
  ['2026-03-01T10:00:29.000Z', '0\u00A0min'],
  ['2026-03-01T10:00:30.000Z', '1\u00A0min'],
  ['2026-03-01T10:59:36.000Z', '1\u00A0h 0\u00A0min'],
  ['2026-03-01T12:05:00.000Z', '2\u00A0h 5\u00A0min'],
  ['2026-03-01T09:00:00.000Z', '0\u00A0min'],
])('de %s dura «%s»', (fin, texto) => expect(duracion(INICIO, fin)).toBe(texto))

test('los porcentajes van sin decimales', () => {
  expect([62.5, 0, null, undefined].map(textoPorcentaje)).toEqual(['63\u00A0%', '0\u00A0%', '—', '—'])
})
