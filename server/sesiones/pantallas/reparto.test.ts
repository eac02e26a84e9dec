import { expect, onTestFinished, test, vi } from 'vitest'
import { Reparto } from './reparto'

test.each([
  [20, 180, 20],
  [300, 1000, 300],
  [2000, 2000, 2000],
])(
  'tras un reparto de %i ms se descansan %i, y %i si la sala sigue adelante',
  (coste, descanso, conPrisa) => {
    vi.useFakeTimers({ toFake: ['performance'] })
    onTestFinished(() => void vi.useRealTimers())
    const reparto = new Reparto('general')
    reparto.pedir('ana')
    reparto.avanzar(() => {
      vi.advanceTimersByTime(coste)
      return true
    }, true)
    reparto.pedir('ana')
    expect(reparto.toca - performance.now()).toBeCloseTo(descanso)
    reparto.apurar()
    expect(reparto.toca - performance.now()).toBeCloseTo(conPrisa)
  },
)
