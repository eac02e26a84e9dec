/*
 * Checks the podium steps built from a list of scores, first with places worked out by `puestos`,
 * then with places set by hand.
 */
import { expect, test } from 'vitest'
import { escalones } from './podio'
import { puestos } from './puestos'
import type { EntradaMarcador } from './puntuacion'

const fila = (puntos: number, posicion: number) => ({ puntos, posicion }) as EntradaMarcador

test.each([
  ['uno por puesto', [9, 8, 7, 6], '1:1 2:1 3:1'],
  ['dos ganan', [9, 9, 7, 6], '1:2 3:1'],
  ['ganan diez', Array(10).fill(9).concat(5), '1:10'],
  ['doce segundos', [9, ...Array(12).fill(8), 1], '1:1 2:12'],
  ['solo puntúa una persona', [9, 0, 0], '1:1'],
  ['nadie tiene puntos', [0, 0, 0], ''],
  ['no hay nadie', [], ''],
])('%s', (_, puntos, esperado) => {
  // Negating the points sorts the highest score first; 9, 9, 7, 6 gets places 1, 1, 3, 4, so there
  // is no step 2.
  const marcador = puestos(puntos, p => -p).map(([p, posicion]) => fila(p, posicion))
  expect(
    escalones(marcador)
      .map(e => `${e.puesto}:${e.quienes.length}`)
      .join(' '),
  ).toBe(esperado)
})

test('donde decide el juego, quien gana sube aunque no tenga puntos', () => {
  expect(escalones([fila(0, 1), fila(500, 2), fila(0, 3)]).map(e => e.puesto)).toEqual([1, 2])
})
