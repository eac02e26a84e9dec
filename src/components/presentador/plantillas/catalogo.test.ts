/*
 * Checks the fallback entry for templates outside the catalogue and the sorting of known and
 * unknown ids.
 */
import { expect, test } from 'vitest'
import type { ResumenPresentacion } from '#shared/presentaciones'
import { fichaDePlantilla, ordenarPlantillas, PLANTILLAS_INICIO } from './catalogo'

/**
 * The cast lets a test give only the fields that the catalogue functions read.
 */
const plantilla = (id: string, otros: Partial<ResumenPresentacion> = {}) =>
  ({ id, titulo: 'La mía', tipo: 'reto', ...otros }) as ResumenPresentacion

// The colours follow from the id's hash modulo six: 'a' gives 97, remainder 1, and 'abc' gives
// 96354, remainder 0.
test.each([
  ['abc', 'mango-claro'],
  ['a', 'menta-claro'],
])('la plantilla propia «%s» es de color %s, enseña su título y no cuenta más', (id, fondo) => {
  expect(fichaDePlantilla(plantilla(id))).toEqual({
    categorias: [],
    muestra: 'La mía',
    tipo: 'eleccion',
    fondo,
  })
})

test('las conocidas van en su orden y las demás detrás, como llegaron', () => {
  const ids = (lista: ResumenPresentacion[]) => lista.map(p => p.id)
  const lista = ['z', 'plantilla-retro', 'a', 'plantilla-repaso'].map(id => plantilla(id))
  // 'z' stays before 'a' because unknown ids tie and aren't sorted alphabetically.
  expect(ids(ordenarPlantillas(lista))).toEqual(['plantilla-repaso', 'plantilla-retro', 'z', 'a'])
  expect(ids(ordenarPlantillas(lista, PLANTILLAS_INICIO.toReversed()))).toEqual([
    'plantilla-retro',
    'plantilla-repaso',
    'z',
    'a',
  ])
})
