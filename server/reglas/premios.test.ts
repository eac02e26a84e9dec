/*
 * Checks how many options «Mitad fuera» removes, what «Doble o nada» doubles and which badges a
 * question earns. Slides and results are built inline, so no case depends on another.
 */
import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import type { IdInsignia } from '#shared/modos'
import { aplicarDoble, esComodin, opcionesAQuitar } from './comodines'
import { anadirInsignia, insigniasDeRonda, tienePleno } from './insignias'

test.each([
  [4, 1, 1],
  [6, 1, 2],
  [3, 2, null],
  [2, 1, null],
])('«Mitad fuera» con %i opciones y %i buenas quita %s', (total, buenas, quitadas) => {
  const ids = Array.from({ length: total }, (_, i) => `${i}`)
  const d: Diapositiva = {
    id: 'd',
    titulo: '',
    tiempo: 20,
    puntos: 1000,
    tipo: 'eleccion',
    opciones: ids.map(id => ({ id, texto: id })),
    correctas: ids.slice(0, buenas),
    multiple: buenas > 1,
  }
  const fuera = opcionesAQuitar(d)
  expect(fuera?.length ?? null).toBe(quitadas)
  // With nothing to remove, 'nada' stands in, because arrayContaining([]) matches any array and
  // would fail the negated check.
  expect(d.correctas).not.toEqual(expect.arrayContaining(fuera ?? ['nada']))
})

test('«Doble o nada» no dobla la racha ni lo perdido', () => {
  const res = { correcta: true, puntosGanados: 1075, racha: 3, bonusRacha: 200 }
  // The streak bonus stays out of the doubling: (1075 - 200) × 2 + 200 = 1950.
  expect(aplicarDoble(res).puntosGanados).toBe(1950)
  const fallo = { correcta: false, puntosGanados: -200, racha: 0, bonusRacha: 0 }
  expect(aplicarDoble(fallo)).toBe(fallo)
  expect([esComodin('doble'), esComodin('constructor'), esComodin(1)]).toEqual([true, false, false])
})

test('las insignias de una pregunta, por orden de llegada y el rayo al final', () => {
  // Ana and Leo tie at 900 ms, so the earlier entry gets the rayo; Eva is faster but wrong.
  const datos = new Map([
    ['ana', { correcta: true, tiempoMs: 900, racha: 5, cambio: 3 }],
    ['leo', { correcta: true, tiempoMs: 900, racha: 1, cambio: 2 }],
    ['eva', { correcta: false, tiempoMs: 10, racha: 0, cambio: -4 }],
  ])
  expect(insigniasDeRonda(datos)).toEqual([
    ['ana', 'racha_3'],
    ['ana', 'racha_5'],
    ['ana', 'remontada'],
    ['ana', 'rayo'],
  ])
  expect([tienePleno([]), tienePleno([true, true]), tienePleno([true, false])]).toEqual([false, true, false])
  const suyas: IdInsignia[] = ['rayo']
  // The array holds a reference to suyas, so its third element already shows the badge added by
  // the second call.
  expect([anadirInsignia(suyas, 'rayo'), anadirInsignia(suyas, 'pleno'), suyas]).toEqual([
    false,
    true,
    ['rayo', 'pleno'],
  ])
})
