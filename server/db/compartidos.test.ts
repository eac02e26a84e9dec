import { afterEach, expect, test, vi } from 'vitest'
import { abrirBaseDatos } from './base-datos'
import { cuenta, presentacion } from './datos-de-prueba'

afterEach(() => vi.useRealTimers())

test('nadie llena la biblioteca de otra persona con las suyas', () => {
  const db = abrirBaseDatos(':memory:')
  for (const id of ['ana', 'luz', 'eva']) db.crearUsuario(cuenta(id))
  const compartir = (n: number, dueno: string) => {
    db.guardarPresentacion(presentacion(`${dueno}${n}`), dueno)
    db.compartir(`${dueno}${n}`, 'luz', 'ver')
  }
  for (let n = 0; n < 500; n++) compartir(n, 'eva')
  expect(() => compartir(500, 'eva')).toThrow('Ya compartes muchas presentaciones con esa persona.')
  db.compartir('eva0', 'luz', 'editar')
  compartir(0, 'ana')
})

test('compartir dos veces cambia el papel, no la fecha', () => {
  vi.useFakeTimers({ now: new Date('2026-03-01') })
  const db = abrirBaseDatos(':memory:')
  for (const id of ['ana', 'luz', 'eva']) db.crearUsuario(cuenta(id))
  db.guardarPresentacion(presentacion('p'), 'ana')
  db.compartir('p', 'luz', 'ver')
  vi.setSystemTime(new Date('2026-03-02'))
  db.compartir('p', 'eva', 'ver')
  db.compartir('p', 'luz', 'editar')
  const comun = { presentacionId: 'p' }
  expect(db.compartidos('p')).toEqual([
    { ...comun, usuarioId: 'luz', nombre: 'luz', correo: 'luz@correo.es', rol: 'editar' },
    { ...comun, usuarioId: 'eva', nombre: 'eva', correo: 'eva@correo.es', rol: 'ver' },
  ])
  expect([db.dejarDeCompartir('p', 'luz'), db.dejarDeCompartir('p', 'luz')]).toEqual([true, false])
  expect([db.rolCompartido('p', 'luz'), db.rolCompartido('p', 'eva')]).toEqual([null, 'ver'])
})
