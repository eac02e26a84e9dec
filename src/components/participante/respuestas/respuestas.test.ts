/*
 * Checks the pure helpers behind four kinds of answer: snapping a slider value to its step,
 * sharing out points, scaling a position on a plane, and finding the pin under a finger. No
 * component is rendered.
 */
import { expect, test } from 'vitest'
import { escalaDe } from './RespuestaCuadrante'
import { ajustarAPaso } from './RespuestaDeslizador'
import { pinBajoDedo } from './RespuestaPin'
import { repartir } from './RespuestaReparto'

// Steps count from the minimum, not from zero: from 1 in steps of 3 the stops are 1, 4, 7 and 10,
// so 5 lands on 4. The first row expects 0.1 + 0.2 to lose its floating-point tail.
test.each([
  [0.2 + 0.1, 0, 1, 0.1, 0.3],
  [1.1, 0, 1, 0.1, 1],
  [-1, 0, 1, 0.1, 0],
  [50, 0, 100, 1, 50],
  [3e-7, 0, 1, 1e-7, 3e-7],
  [5, 1, 10, 3, 4],
  [6.5, 0.5, 10, 1, 6.5],
])('%d en la escala de %d a %d de %d en %d es %d', (valor, min, max, paso, esperado) =>
  expect(ajustarAPaso(valor, min, max, paso)).toBe(esperado),
)

// With 80 already on a, asking 50 for b leaves 20. NaN and -5 count as 0, and 4.6 rounds to 5.
test('repartir nunca pasa del total', () => {
  let reparto = { a: 0, b: 0 } as Record<string, number>
  reparto = repartir(reparto, 'a', 80, 100)
  reparto = repartir(reparto, 'b', 50, 100)
  expect(reparto).toEqual({ a: 80, b: 20 })
  expect([Number.NaN, -5, 4.6].map(x => repartir(reparto, 'a', x, 100).a)).toEqual([0, 0, 5])
})

test.each([
  [0, 10, 0.3746, 3.7],
  [0, 0.25, 1, 0.25],
  [5, 5, 0.5, 10],
])('en un plano de %d a %d, la parte %d vale %d', (min, max, parte, valor) =>
  expect(escalaDe({ min, max }).valor(parte)).toBe(valor),
)

test('el dedo toca el pin más cercano, y de dos iguales el de encima', () => {
  const [a, b] = [
    { x: 0.4, y: 0.5 },
    { x: 0.6, y: 0.5 },
  ]
  // The repeated b stands for two stacked pins, where the last index, 2, must win. At a width of
  // 1000, x 0.5 lies 100 pixels from each pin, too far to hit, hence -1.
  const bajo = (x: number, ancho = 100) => pinBajoDedo([a, b, b], { x, y: 0.5 }, ancho, 100)
  expect([bajo(0.41), bajo(0.6), bajo(0.5, 1000)]).toEqual([0, 2, -1])
})
