import { expect, test } from 'vitest'
import type { IdInsignia } from '#shared/modos'
import { anadirInsignia, insigniasDeRonda, tienePleno } from './insignias'

test('las insignias de una pregunta, por orden de llegada y el rayo al final', () => {
  const datos = new Map([
    ['ana', { correcta: true, tiempoMs: 900, racha: 5, cambio: 3 }],
    ['leo', { correcta: true, tiempoMs: 900, racha: 3, cambio: 2 }],
    ['eva', { correcta: false, tiempoMs: 10, racha: 0, cambio: -4 }],
  ])
  expect(insigniasDeRonda(datos)).toEqual([
    ['ana', 'racha_3'],
    ['ana', 'racha_5'],
    ['ana', 'remontada'],
    ['leo', 'racha_3'],
    ['ana', 'rayo'],
  ])
})

test('un pleno es acertarlas todas, y alguna tiene que haber', () => {
  expect([tienePleno([]), tienePleno([true, true]), tienePleno([true, false])]).toEqual([false, true, false])
})

test('nadie tiene dos veces la misma insignia', () => {
  const suyas: IdInsignia[] = ['rayo']
  expect([anadirInsignia(suyas, 'rayo'), anadirInsignia(suyas, 'pleno'), suyas]).toEqual([
    false,
    true,
    ['rayo', 'pleno'],
  ])
})
