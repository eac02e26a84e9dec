/*
 * Checks which presentations `seleccionar` shows for each mix of tab, folder, mood and search, and
 * how `contarPorCarpeta` counts them. Each row only states what differs from a neutral set of
 * inputs.
 */
import { expect, test } from 'vitest'
import type { Carpeta } from '#shared/carpetas'
import type { ResumenPresentacion } from '#shared/presentaciones'
import { contarPorCarpeta, seleccionar } from './seleccion'

const p = (id: string, otros: Partial<ResumenPresentacion> = {}) =>
  ({ id, titulo: `Título ${id}`, ambiente: 'fiesta', ...otros }) as ResumenPresentacion
/**
 * Covers own and shared presentations, each both loose and inside a folder.
 */
const lista = [
  p('a'),
  p('b', { ambiente: 'pro' }),
  p('guardada'),
  p('de-pablo', { compartidaConmigo: 'ver' }),
  p('de-pablo-guardada', { compartidaConmigo: 'editar' }),
]
const datos = {
  carpetas: [{ id: 'c1' }, { id: 'c2' }] as Carpeta[],
  ubicacion: { guardada: 'c1', 'de-pablo-guardada': 'c1' },
}

test.each([
  [{}, ['a', 'b']],
  [{ ambiente: 'pro' }, ['b']],
  [{ elegida: 'compartidas' }, ['de-pablo']],
  [{ elegida: 'compartidas', lista: lista.slice(0, 3) }, ['a', 'b']],
  [{ carpeta: 'c1', elegida: 'compartidas' }, ['guardada', 'de-pablo-guardada']],
  [{ carpeta: 'c2' }, []],
  // Una búsqueda mira en todas partes, esté donde esté la pestaña
  [{ buscar: 'PABLO', carpeta: 'c2' }, ['de-pablo', 'de-pablo-guardada']],
  [{ buscar: 'titulo', elegida: 'compartidas' }, lista.map(({ id }) => id)],
])('con %j se ven %j', (cambios, ids) => {
  // The row is spread last so that it overrides the defaults, even the list: without shared
  // presentations, the «compartidas» tab falls back to «mias».
  const { vistas } = seleccionar({
    lista,
    datos,
    buscar: '',
    carpeta: null,
    elegida: 'mias',
    ambiente: 'todas',
    ...(cambios as object),
  })
  expect(vistas.map(({ id }) => id)).toEqual(ids)
})

test('cada carpeta cuenta lo que se ve en ella', () => {
  // The empty folder c2 gets no entry, rather than a zero.
  expect([...contarPorCarpeta(lista, datos)]).toEqual([['c1', 2]])
})
