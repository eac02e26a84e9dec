/*
 * Checks that 7 answers give 70 for 10 people, 100 for 5, 0 for none.
 */
import { expect, test } from 'vitest'
import { participacionDiapositiva } from './diapositiva'

test('la participación no pasa del total, ni existe sin gente', () => {
  expect([10, 5, 0].map(n => participacionDiapositiva({ respuestas: 7 }, n))).toEqual([70, 100, 0])
})
