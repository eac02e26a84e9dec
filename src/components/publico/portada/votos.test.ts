/*
 * Checks the landing card's votes by stepping from the start and comparing round and counts.
 */
import { expect, test } from 'vitest'
import { AL_EMPEZAR, COMPLETA, siguiente, votosEn } from './votos'

// A round lasts 33 tics, from 0 to 32, so tic 33 opens the next and 99 returns to the first.
test.each([
  [0, 0, [0, 0, 0, 0]],
  [1, 0, [1, 0, 0, 1]],
  [20, 0, [14, 9, 6, 11]],
  [32, 0, [14, 9, 6, 11]],
  [33, 1, [0, 0, 0, 0]],
  [98, 2, [12, 7, 9, 14]],
  [99, 0, [0, 0, 0, 0]],
])('tras %i tics, la tanda %i va por %j', (tics, tanda, votos) => {
  let momento = AL_EMPEZAR
  for (let i = 0; i < tics; i++) momento = siguiente(momento)
  expect([momento.tanda, votosEn(momento).votos]).toEqual([tanda, votos])
})

test('quieta, la tarjeta está completa', () => {
  expect(votosEn(COMPLETA)).toEqual({ votos: [14, 9, 6, 11], mayor: 14 })
})
