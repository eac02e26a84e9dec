/*
 * Checks nickname cleaning, the key that decides when two nicknames count as the same, and that
 * generation still finds free ones under that key.
 */
import { expect, test } from 'vitest'
import { claveApodo, generarApodo, limpiarApodo } from './apodos'

test.each([
  ['Ana\tLuz', 'AnaLuz'],
  ['  Ana   Luz ', 'Ana Luz'],
  ['A\u200Bn\u00ADa', 'Ana'],
  ['👩\u200D🚀', '👩\u200D🚀'],
  [`Z${'\u0316'.repeat(19)}`, `Z${'\u0316'.repeat(4)}`],
])('%j queda como %j', (apodo, limpio) => expect(limpiarApodo(apodo)).toBe(limpio))

// The joiner between the two emojis survives cleaning but not the key, so both forms collide.
test.each([
  ['Peña', 'Pena'],
  ['\u0410na', 'ANA'],
  ['👩\u200D🚀', '👩🚀'],
  ['Ａna', 'ana'],
])('%s y %s son el mismo', (a, b) => expect(claveApodo(a)).toBe(claveApodo(b)))

/** Un animal y un color que caben en un apodo. */
const COMBINACIONES = 2358

test('siempre queda un apodo libre', () => {
  const claves = new Set<string>()
  const apodos = Array.from({ length: 2500 }, () => {
    const apodo = generarApodo(claves)
    claves.add(claveApodo(apodo))
    return apodo
  })
  expect(claves.size).toBe(2500)
  // No digits until every plain combination is taken, since repeated failed draws fall back to a
  // full search.
  expect(apodos.slice(0, COMBINACIONES).filter(a => /\d/.test(a))).toEqual([])
  expect(apodos.slice(COMBINACIONES).every(a => /^.{1,16} \d+$/.test(a))).toBe(true)
})
