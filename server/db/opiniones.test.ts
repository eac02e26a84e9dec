import { beforeEach, expect, test } from 'vitest'
import { abrirBaseDatos, type BaseDatos } from './base-datos'
import { sesion } from './datos-de-prueba'

let db: BaseDatos
beforeEach(() => {
  db = abrirBaseDatos(':memory:')
  for (const id of ['s', 't']) db.crearSesion(sesion(id))
})

test('cada persona opina una vez', () => {
  expect(db.guardarValoracion('s', 'ana', 5, 'Genial', '2026')).toBe(true)
  expect(db.guardarValoracion('s', 'ana', 1, 'Fatal', '2027')).toBe(false)
  expect(db.guardarValoracion('s', 'luz', 3, '', '2026')).toBe(true)
  expect(db.opiniones('s')).toEqual([
    { estrellas: 3, comentario: null, en: '2026' },
    { estrellas: 5, comentario: 'Genial', en: '2026' },
  ])
  expect([db.yaValoro('s', 'ana'), db.yaValoro('t', 'ana')]).toEqual([true, false])
  expect(() => db.guardarValoracion('s', 'eva', 6, null)).toThrow('CHECK')
})

test('una sesión tiene un solo enlace público', () => {
  db.crearEnlaceResultados('s', 'token', '2026')
  expect(() => db.crearEnlaceResultados('s', 'otro', '2026')).toThrow('UNIQUE')
  expect(() => db.crearEnlaceResultados('t', 'token', '2026')).toThrow('UNIQUE')
  expect([db.enlaceResultados('s'), db.enlaceResultados('t')]).toEqual([
    { token: 'token', creadoEn: '2026' },
    null,
  ])
  expect([db.sesionPorEnlace('token'), db.sesionPorEnlace('otro')]).toEqual(['s', null])
  expect([db.borrarEnlaceResultados('s'), db.borrarEnlaceResultados('s')]).toEqual([true, false])
})
