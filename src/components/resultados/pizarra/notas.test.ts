/*
 * Checks the enlargement factor worked out for sets of notes, given their positions, their texts
 * and a template's default zones.
 */
import { expect, test } from 'vitest'
import { zonasPorDefecto } from '#shared/pizarra'
import { aumentoNotas } from './notas'

/**
 * Same height for all, so only the horizontal gap and the text vary.
 */
const en = (x: number, texto = 'Café') => ({ x, y: 0.5, texto })
const LARGA = 'Que lo organice cada vez un departamento'

test.each([
  ['tres separadas', [en(0.2), en(0.5), en(0.8)], 'libre', 2],
  ['en zonas más bajas, menos', [en(0.2), en(0.5), en(0.8)], 'dafo', 1.25],
  ['y las largas, nada', [en(0.2, LARGA)], 'dafo', 1],
  ['las que casi se tocan, como siempre', [en(0.2), en(0.5), en(0.66)], 'libre', 1],
  ['una encima de otra, también', [en(0.2), en(0.2)], 'libre', 1],
] as const)('las notas crecen lo que pueden: %s', (_, notas, plantilla, aumento) => {
  // The rows are readonly tuples, hence the copy into a fresh array.
  expect(aumentoNotas([...notas], zonasPorDefecto(plantilla))).toBe(aumento)
})
