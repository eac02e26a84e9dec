import { expect, test } from 'vitest'
import { mover, nacer } from './particulas'

test.each([
  [700, 75],
  [1400, 150],
  [2800, 210],
])('en un lienzo de %i píxeles nacen %i papeles', (ancho, cuantos) => {
  expect(nacer('confeti', ancho, 900)).toHaveLength(cuantos)
})

test.each([
  ['tenis', 0.72],
  ['futbol', 0.62],
  ['baloncesto', 0.55],
] as const)('una pelota de %s bota en el suelo con su parte de la fuerza', (estilo, bote) => {
  const [p] = nacer(estilo, 1400, 900)
  if (!p) throw new Error('Sin pelotas')
  Object.assign(p, { x: 700, y: 899 - p.t / 2, vx: 0, vy: 10 })
  mover(estilo, p, 1, 0, 1400, 900)
  expect(p.y + p.t / 2).toBeCloseTo(900)
  expect(p.vy).toBeCloseTo(-10.55 * bote)
})

test('en un lienzo el doble de alto, el confeti cae el doble de deprisa', () => {
  const [p] = nacer('confeti', 1400, 900)
  if (!p) throw new Error('Sin papeles')
  const caida = (alto: number) => {
    const papel = { ...p, y: 0 }
    mover('confeti', papel, 1, 0, 1400, alto)
    return papel.y
  }
  expect(caida(1800)).toBeCloseTo(2 * caida(900))
})

test('las pelotas no se salen del lienzo', () => {
  const pelotas = nacer('futbol', 1400, 900)
  for (let i = 0; i < 216; i++)
    for (const p of pelotas) {
      mover('futbol', p, 1, i * 16.7, 1400, 900)
      expect(p.y + p.t / 2).toBeLessThanOrEqual(900.001)
      expect(Math.abs(p.x - 700)).toBeLessThan(700)
    }
})
