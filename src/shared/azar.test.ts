/*
 * Pins hash, generator and shuffle to exact outputs, so an arithmetic change that alters a seed's
 * draw fails here.
 */
import { expect, test } from 'vitest'
import { barajarCon, crearAzar, hashTexto } from './azar'

test('la misma semilla da siempre el mismo sorteo y deja la lista como estaba', () => {
  expect([hashTexto(''), hashTexto('a')]).toEqual([2166136261, 3826002220])
  expect(crearAzar(1)()).toBe(0.6270739405881613)
  const lista = [1, 2, 3, 4]
  expect(barajarCon(lista, crearAzar(7))).toEqual([3, 2, 4, 1])
  expect(lista).toEqual([1, 2, 3, 4])
})
