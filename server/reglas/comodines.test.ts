import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { aplicarDoble, esComodin, opcionesAQuitar } from './comodines'

test.each([
  [3, 1, 1],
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
  expect(fuera?.filter(id => d.correctas.includes(id)) ?? []).toEqual([])
})

test('«Doble o nada» no dobla la racha ni lo perdido', () => {
  const res = { correcta: true, puntosGanados: 1075, racha: 3, bonusRacha: 200 }
  expect(aplicarDoble(res).puntosGanados).toBe(1950)
  const fallo = { correcta: false, puntosGanados: -200, racha: 0, bonusRacha: 0 }
  expect(aplicarDoble(fallo)).toBe(fallo)
})

test('solo los comodines del catálogo lo son', () => {
  expect([esComodin('doble'), esComodin('constructor'), esComodin(1)]).toEqual([true, false, false])
})
