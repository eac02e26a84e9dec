/*
 * Checks the countdown under a faked clock, and the change to minutes at 100 seconds.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { escribirSegundos, segundosRestantes } from './reloj'

afterEach(() => void vi.useRealTimers())

test.each([
  ['9,2 s', 9200, 10],
  ['9 s justos', 9000, 9],
  ['un plazo pasado', -1, 0],
])('faltan %s, aunque este aparato vaya 30 s adelantado', (_caso, falta, segundos) => {
  vi.useFakeTimers({ now: 1_000_000 })
  const servidor = 970_000
  expect(segundosRestantes(servidor + falta, servidor, Date.now())).toBe(segundos)
  vi.advanceTimersByTime(5000)
  // Taking off the 5 s gives back the arrival time. With 9200 ms to go, 4200 remain, which round
  // up to 5.
  expect(segundosRestantes(servidor + falta, servidor, Date.now() - 5000)).toBe(Math.max(0, segundos - 5))
})

test('sin plazo no hay cuenta atrás', () => {
  expect(segundosRestantes(null, 1, 1)).toBeNull()
})

test.each([
  [99, '99'],
  [100, '1:40'],
  [7199, '119:59'],
])('%i segundos se escriben «%s»', (segundos, escritos) => expect(escribirSegundos(segundos)).toBe(escritos))
