import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { abrirBaseDatos, type BaseDatos } from './base-datos'
import { cuenta, presentacion, sesion } from './datos-de-prueba'

const AHORA = '2026-03-01T10:00:00.000Z'
const [ANTES, DESPUES] = ['2026-03-01T09:59:59.999Z', '2026-03-01T10:00:00.001Z']
let db: BaseDatos
beforeEach(() => {
  vi.useFakeTimers({ now: new Date(AHORA) })
  db = abrirBaseDatos(':memory:')
})
afterEach(() => vi.useRealTimers())
const filas = (sql: string) => db.db.prepare(sql).raw().all()

test('la primera cuenta administra y adopta lo que no es de la casa', () => {
  db.guardarPresentacion(presentacion('demo', { demo: true }))
  db.guardarPresentacion(presentacion('casa', { plantilla: true }))
  db.guardarPresentacion(presentacion('propia', { plantilla: true, plantillaPropia: true }))
  db.guardarPresentacion(presentacion('suelta'))
  db.crearSesion(sesion('s'))

  db.crearUsuario(cuenta('ana', { rol: 'cliente' }))
  db.crearUsuario(cuenta('luz', { rol: 'admin' }))
  db.crearUsuario(cuenta('eva', { rol: 'vendedor', referidoPor: 'ana' }))
  expect(filas('SELECT id, rol, referido_por FROM usuarios')).toEqual([
    ['ana', 'admin', null],
    ['luz', 'cliente', null],
    ['eva', 'vendedor', 'ana'],
  ])
  expect(['demo', 'casa', 'propia', 'suelta'].map(db.propietarioDe)).toEqual([null, null, 'ana', 'ana'])
  expect(db.obtenerSesion('s')?.propietario).toBe('ana')
  expect([db.contarUsuarios(), db.contarAdmins(), db.contarPresentacionesDe('ana')]).toEqual([3, 1, 2])
  expect([...db.presentacionesDe('ana')].map(datos => JSON.parse(`${datos}`).id)).toEqual([
    'propia',
    'suelta',
  ])
})

test('un correo repetido no deja rastro y dice UNIQUE', () => {
  db.crearUsuario(cuenta('ana'))
  expect(() => db.crearUsuario(cuenta('otra', { correo: 'ana@correo.es' }))).toThrow('UNIQUE')
  expect(db.contarUsuarios()).toBe(1)
})

test('actualizar escribe solo lo que llega', () => {
  db.crearUsuario(cuenta('ana', { bienvenidaHecha: true }))
  const antes = db.usuarioPorId('ana')
  db.actualizarUsuario('ana', {})
  expect(db.usuarioPorCorreo('ana@correo.es')).toEqual(antes)
  db.actualizarUsuario('ana', { bienvenidaHecha: false, plan: 'pro', facturacion: 'anual' })
  expect(db.usuarioPorId('ana')).toEqual({
    ...antes,
    bienvenidaHecha: false,
    plan: 'pro',
    facturacion: 'anual',
  })
  expect([db.usuarioPorId('x'), db.usuarioPorCorreo('x')]).toEqual([null, null])
})

test('un acceso que caduca justo ahora ya no vale y, si se puede escribir, se lleva a los demás caducados', () => {
  db.crearUsuario(cuenta('ana'))
  db.crearAcceso('vivo', 'ana', DESPUES)
  db.crearAcceso('justo', 'ana', AHORA)
  db.crearAcceso('viejo', 'ana', ANTES)
  expect(db.usuarioPorAcceso('vivo')?.id).toBe('ana')
  expect(db.usuarioPorAcceso('nada')).toBeNull()
  db.db.pragma('query_only = ON')
  expect(db.usuarioPorAcceso('justo')).toBeNull()
  db.db.pragma('query_only = OFF')
  expect(db.caducidadAcceso('viejo')).toBe(ANTES)
  expect(db.usuarioPorAcceso('justo')).toBeNull()
  expect(['vivo', 'justo', 'viejo'].map(db.caducidadAcceso)).toEqual([DESPUES, null, null])
})

test('quien abre demasiados accesos pierde los más antiguos, y nadie más los suyos', () => {
  for (const id of ['ana', 'luz']) db.crearUsuario(cuenta(id))
  db.crearAcceso('l', 'luz', DESPUES)
  for (let i = 0; i < 502; i++) db.crearAcceso(`a${i}`, 'ana', DESPUES)
  expect(['l', 'a1', 'a2', 'a501'].map(db.caducidadAcceso)).toEqual([DESPUES, null, DESPUES, DESPUES])
})

test('se cierran todos los accesos de una cuenta menos el que se use', () => {
  for (const id of ['ana', 'luz']) db.crearUsuario(cuenta(id))
  for (const id of ['a', 'b', 'c']) db.crearAcceso(id, 'ana', DESPUES)
  db.crearAcceso('l', 'luz', DESPUES)
  db.borrarAccesosDe('ana', 'b')
  expect(filas('SELECT token_hash FROM accesos')).toEqual([['b'], ['l']])
  db.borrarAccesosDe('ana')
  db.borrarAcceso('l')
  expect(filas('SELECT token_hash FROM accesos')).toEqual([])
})

test('una recuperación sirve una vez, y solo la última', () => {
  db.crearUsuario(cuenta('ana'))
  db.crearRecuperacion('primera', 'ana', DESPUES)
  db.crearRecuperacion('segunda', 'ana', DESPUES)
  expect(['primera', 'segunda', 'segunda'].map(db.gastarRecuperacion)).toEqual([null, 'ana', null])

  db.crearRecuperacion('tarde', 'ana', AHORA)
  expect(db.gastarRecuperacion('tarde')).toBeNull()
  vi.setSystemTime(new Date(ANTES))
  expect(db.gastarRecuperacion('tarde')).toBeNull()
})
