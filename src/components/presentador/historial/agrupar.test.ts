/*
 * Checks that agruparPorPresentacion gathers sessions by presentation, numbers them by age and
 * titles the group after its latest one.
 */
import { expect, test } from 'vitest'
import type { HistorialEntrada } from '#shared/historial'
import { agruparPorPresentacion } from './agrupar'

/**
 * The day must have a single digit, since the zero before it is fixed.
 */
const sesion = (sesionId: string, presentacionId: string, dia: number, titulo = 'Clase') =>
  ({ sesionId, presentacionId, titulo, tipo: 'reto', empezadaEn: `2026-03-0${dia}` }) as HistorialEntrada

test('cada presentación lleva sus sesiones numeradas y el nombre de la última', () => {
  // The sessions of p are split by one of q and change title, so order of arrival alone does not
  // group them.
  const grupos = agruparPorPresentacion([
    sesion('a', 'p', 1, 'Antes'),
    sesion('b', 'q', 2),
    sesion('c', 'p', 3, 'Ahora'),
  ])
  expect(
    grupos.map(g => [g.presentacionId, g.titulo, ...g.lanzamientos.map(l => `${l.numero} ${l.sesionId}`)]),
  ).toEqual([
    ['p', 'Ahora', '2 c', '1 a'],
    ['q', 'Clase', '1 b'],
  ])
})
