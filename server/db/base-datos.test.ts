import { expect, test } from 'vitest'
import { abrirBaseDatos } from './base-datos'
import { presentacion } from './datos-de-prueba'

test('una transacción interior se deshace sola; la exterior, con todo', () => {
  const db = abrirBaseDatos(':memory:')
  const guardadas = () => [...db.listarPresentaciones(false)].map(p => p.id)
  const fallo = new Error('a medias')
  const fallar = (id: string) => () => {
    db.guardarPresentacion(presentacion(id))
    throw fallo
  }

  const devuelto = db.tx(() => {
    db.guardarPresentacion(presentacion('queda'))
    expect(() => db.tx(fallar('interior'))).toThrow(fallo)
    return 'valor'
  })
  expect(devuelto).toBe('valor')
  expect(() =>
    db.tx(() => {
      db.tx(() => db.guardarPresentacion(presentacion('hecha')))
      fallar('exterior')()
    }),
  ).toThrow(fallo)
  expect(guardadas()).toEqual(['queda'])
})

test('una transacción no admite esperas', () => {
  const db = abrirBaseDatos(':memory:')
  expect(() => db.tx(async () => db.guardarPresentacion(presentacion('p')))).toThrow(/promise/i)
  expect(db.obtenerPresentacion('p')).toBeNull()
})
