/*
 * Runs the account export through the real route with two people, so that ownership, sharing and
 * sessions cross. Ana owns two presentations, one of them a template, and can edit one of Leo's,
 * which must stay out of her file.
 */
import { expect, test } from 'vitest'
import { presentacion, sesion } from '../db/datos-de-prueba'
import { abrirServidor } from './servidor-de-prueba'

test('una cuenta se lleva lo suyo, y nada de lo que otros le comparten', async () => {
  const { db, persona } = await abrirServidor()
  const ana = await persona('ana')
  const leo = await persona('leo')
  db.guardarPresentacion(presentacion('uno'), ana.id)
  db.guardarPresentacion(presentacion('dos', { plantilla: true, plantillaPropia: true }), ana.id)
  db.guardarPresentacion(presentacion('ajena'), leo.id)
  db.compartir('ajena', ana.id, 'editar')
  // Leo presentó lo de Ana: la sesión es de los dos.
  db.crearSesion(sesion('s', { presentacionId: 'uno', propietario: leo.id }))

  const { cuerpo, cabeceras } = await ana.pedir('GET', '/api/cuenta/exportar')
  expect(cabeceras['content-disposition']).toMatch(
    /^attachment; filename="velmot-mis-datos-\d{4}-\d\d-\d\d\.json"$/,
  )
  // toEqual on the keys also fixes their order, so adding, removing or moving a field in the
  // export fails here.
  expect(Object.keys(cuerpo)).toEqual([
    'formato',
    'version',
    'exportadoEn',
    'cuenta',
    'presentaciones',
    'sesiones',
  ])
  expect(cuerpo).toMatchObject({
    formato: 'vupa-cuenta',
    version: 1,
    cuenta: { id: ana.id, correo: ana.correo },
  })
  expect(cuerpo.presentaciones).toEqual(['uno', 'dos'].map(id => db.obtenerPresentacion(id)))
  expect(cuerpo.sesiones).toEqual([...db.historial({ sesionId: 's' })])
  expect(JSON.stringify(cuerpo)).not.toContain('scrypt')

  const deLeo = (await leo.pedir('GET', '/api/cuenta/exportar')).cuerpo
  // The same session appears in both exports: Ana's because the presentation is hers, Leo's
  // because he ran it.
  expect(deLeo.sesiones).toEqual(cuerpo.sesiones)
  expect(await ana.pedir('POST', '/api/presentaciones/importar', cuerpo)).toMatchObject({ estado: 400 })
})
