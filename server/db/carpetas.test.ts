import { beforeEach, expect, test } from 'vitest'
import { abrirBaseDatos, type BaseDatos } from './base-datos'
import { cuenta, presentacion } from './datos-de-prueba'

let db: BaseDatos
beforeEach(() => {
  db = abrirBaseDatos(':memory:')
  for (const id of ['admin', 'ana', 'luz']) db.crearUsuario(cuenta(id))
})
const crear = (id: string, dueno: string | null) => db.crearCarpeta({ id, nombre: id, color: null }, dueno)

test('cada cuenta ordena sus carpetas sin tocar las de las demás', () => {
  const nombres = (dueno: string | null) => db.carpetas(dueno).map(c => `${c.orden} ${c.nombre}`)
  for (const id of ['a', 'b', 'c', 'd', 'e']) crear(id, null)
  expect(crear('otra', 'ana')).toMatchObject({ orden: 0, numPresentaciones: 0 })

  expect(db.editarCarpeta('c', null, { orden: 0 })).toMatchObject({ id: 'c', orden: 0 })
  expect(db.editarCarpeta('a', null, { orden: 99, nombre: 'Última' })).toMatchObject({ orden: 4 })
  expect(db.editarCarpeta('otra', null, { nombre: 'Ajena' })).toBeNull()
  expect(nombres(null)).toEqual(['0 c', '1 b', '2 d', '3 e', '4 Última'])
  expect(nombres('ana')).toEqual(['0 otra'])
  expect([db.borrarCarpeta('otra', null), db.borrarCarpeta('otra', 'ana')]).toEqual([false, true])
  expect([db.contarCarpetas(null), db.contarCarpetas('ana'), db.carpeta('otra', 'ana')]).toEqual([5, 0, null])
})

test('cualquier cambio cierra los huecos del orden; moverla no la da por cambiada', () => {
  for (const id of ['a', 'b', 'c']) crear(id, null)
  db.db.exec(`UPDATE carpetas SET actualizado = 'antes', orden = iif(id = 'c', 5, 0)`)
  db.editarCarpeta('b', null, { nombre: 'B' })
  db.editarCarpeta('c', null, { orden: 2 })
  expect(db.carpetas(null).map(c => [c.nombre, c.orden, c.actualizadoEn === 'antes'])).toEqual([
    ['a', 0, true],
    ['B', 1, false],
    ['c', 2, true],
  ])
})

test('en las carpetas está lo que se puede ver; lo que se deja de compartir guarda su sitio', () => {
  db.guardarPresentacion(presentacion('mia'), 'ana')
  db.guardarPresentacion(presentacion('ajena'), 'luz')
  db.guardarPresentacion(presentacion('demo', { demo: true }))
  db.guardarPresentacion(presentacion('plantilla', { plantilla: true }), 'ana')
  const archivables = (dueno: string | null) =>
    ['mia', 'ajena', 'demo', 'plantilla', 'nada'].filter(id => db.presentacionArchivable(id, dueno))
  expect(archivables('ana')).toEqual(['mia', 'demo'])
  expect(archivables(null)).toEqual(['mia', 'ajena', 'demo'])

  crear('a', 'ana')
  crear('b', 'ana')
  db.compartir('ajena', 'ana', 'ver')
  for (const id of ['mia', 'ajena']) db.archivarPresentacion(id, 'ana', 'a')
  db.archivarPresentacion('mia', 'ana', 'b')
  const numeros = () => db.carpetas('ana').map(c => c.numPresentaciones)
  expect([db.ubicacionCarpetas('ana'), numeros()]).toEqual([{ mia: 'b', ajena: 'a' }, [1, 1]])

  db.dejarDeCompartir('ajena', 'ana')
  expect([db.ubicacionCarpetas('ana'), numeros()]).toEqual([{ mia: 'b' }, [0, 1]])
  db.compartir('ajena', 'ana', 'ver')
  db.archivarPresentacion('mia', 'ana', null)
  expect([db.ubicacionCarpetas('ana'), numeros()]).toEqual([{ ajena: 'a' }, [1, 0]])
})

test.each([null, 'ana'])('una presentación está en una sola carpeta de %s', dueno => {
  db.guardarPresentacion(presentacion('p'))
  crear('a', dueno)
  crear('b', dueno)
  db.archivarPresentacion('p', dueno, 'a')
  const meter = db.db.prepare('INSERT INTO carpeta_presentaciones VALUES (?, ?, ?)')
  expect(() => meter.run('b', 'p', dueno)).toThrow('UNIQUE')
})
