/*
 * Follows folders and custom themes through the API on a server without accounts, where everything
 * belongs to whoever asks. The folder test is one long story: each step relies on the folders and
 * presentations left by the previous ones, so its steps cannot be reordered. The other two cover
 * the life of a theme and the maximum number of each kind.
 */
import { expect, test } from 'vitest'
import { MAX_CARPETAS } from '#shared/carpetas'
import { MAX_TEMAS_PROPIOS } from '#shared/temas'
import { presentacion } from '../db/datos-de-prueba'
import { abrirServidor } from './servidor-de-prueba'

test('las carpetas se crean al final, se mueven y guardan presentaciones', async () => {
  const { pedir, db } = await abrirServidor({ sinAuth: true })
  const crear = async (datos: object) => (await pedir('POST', '/api/carpetas', datos)).cuerpo
  const a = await crear({ nombre: '  1.º   de\tESO ', color: 'mango' })
  // The position sent on creation is ignored: B asks for 0 and still lands after the first folder,
  // at 1.
  const b = await crear({ nombre: 'B', orden: 0 })
  const c = await crear({ nombre: 'C' })
  expect([a, b.orden]).toEqual([
    expect.objectContaining({ nombre: '1.º de ESO', color: 'mango', orden: 0 }),
    1,
  ])

  const orden = async () =>
    (await pedir('GET', '/api/carpetas')).cuerpo.carpetas.map((x: { id: string; orden: number }) => [
      x.id,
      x.orden,
    ])
  // Moving C from 2 to 0 pushes the others to 1 and 2. Deleting the first folder then leaves a
  // gap: B keeps 2 and is not renumbered.
  const movida = (await pedir('PATCH', `/api/carpetas/${c.id}`, { orden: 0 })).cuerpo
  expect(movida).toEqual({ ...c, orden: 0 })
  await pedir('DELETE', `/api/carpetas/${a.id}`)
  expect(await orden()).toEqual([
    [c.id, 0],
    [b.id, 2],
  ])

  db.guardarPresentacion(presentacion('p'))
  const archivar = (id: string, carpetaId?: unknown) =>
    pedir('PATCH', `/api/presentaciones/${id}/carpeta`, { carpetaId })
  expect((await archivar('p', b.id)).cuerpo).toEqual({ ok: true, carpetaId: b.id })
  // A presentation is in one folder at a time, so filing it again moves it.
  expect((await archivar('p', c.id)).cuerpo).toEqual({ ok: true, carpetaId: c.id })
  expect((await pedir('GET', '/api/carpetas')).cuerpo).toMatchObject({
    carpetas: [{ numPresentaciones: 1 }, { numPresentaciones: 0 }],
    ubicacion: { p: c.id },
  })
  const nueva = (await pedir('POST', `/api/presentaciones?carpeta=${b.id}`, {})).cuerpo
  const copia = (await pedir('POST', '/api/presentaciones/p/duplicar')).cuerpo
  // A folder that is gone does not stop the creation: the presentation is stored with no folder,
  // and so is missing from `ubicacion`.
  const suelta = await pedir('POST', `/api/presentaciones?carpeta=${a.id}`, {}) // ya no existe
  expect([suelta.estado, (await pedir('GET', '/api/carpetas')).cuerpo.ubicacion]).toEqual([
    201,
    { p: c.id, [copia.id]: c.id, [nueva.id]: b.id },
  ])
  expect((await archivar('p', '')).cuerpo).toEqual({ ok: true, carpetaId: null })
  expect((await archivar('plantilla-repaso', c.id)).estado).toBe(404)
  // Leaving the field out is an error, not a way of taking the presentation out of its folder.
  expect((await archivar('p')).estado).toBe(400)
  expect((await archivar('p', a.id)).cuerpo.mensaje).toBe('No encontramos esa carpeta.')
})

test('un tema propio se guarda, cambia a trozos y se borra', async () => {
  const { pedir } = await abrirServidor({ sinAuth: true })
  const { estado, cuerpo: tema } = await pedir('POST', '/api/temas', { nombre: ' Mío ', marca: {} })
  expect([estado, tema.nombre, tema.marca, tema.id.length]).toEqual([201, 'Mío', {}, 10])
  const ruta = `/api/temas/${tema.id}`
  const marca = { colorFondo: '#ffffff' }
  // Each PATCH sends one field and the other keeps its value; the colour comes back in lower case.
  expect((await pedir('PATCH', ruta, { marca: { colorFondo: '#FFFFFF' } })).cuerpo).toMatchObject({
    nombre: 'Mío',
    marca,
    creadoEn: tema.creadoEn,
  })
  expect((await pedir('PATCH', ruta, { nombre: 'Otro' })).cuerpo).toMatchObject({ nombre: 'Otro', marca })
  expect((await pedir('GET', '/api/temas')).cuerpo).toHaveLength(1)
  expect((await pedir('DELETE', ruta)).cuerpo).toEqual({ ok: true })
  expect(await pedir('DELETE', ruta)).toMatchObject({ estado: 404, cuerpo: { error: 'no_encontrado' } })
})

test.each([
  ['temas', { nombre: 'a', marca: {} }, MAX_TEMAS_PROPIOS, 'demasiados'],
  ['carpetas', { nombre: 'a' }, MAX_CARPETAS, 'demasiadas'],
])('caben hasta tantas: %s', async (ruta, datos, maximo, error) => {
  const { pedir } = await abrirServidor({ sinAuth: true })
  // Every one up to the maximum must be accepted, so a limit that is one too low fails here.
  for (let i = 0; i < maximo; i++) expect((await pedir('POST', `/api/${ruta}`, datos)).estado).toBe(201)
  // Se mira antes que los datos.
  expect((await pedir('POST', `/api/${ruta}`, {})).cuerpo.error).toBe(error)
})
