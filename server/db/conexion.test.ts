import { chmodSync, mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import Sqlite from 'better-sqlite3'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { abrirBaseDatos } from './base-datos'
import { cuenta, presentacion } from './datos-de-prueba'

let carpeta: string
beforeEach(() => {
  carpeta = mkdtempSync(join(tmpdir(), 'conexion-'))
})
afterEach(() => rmSync(carpeta, { recursive: true, force: true }))

test('crea las carpetas que falten hasta el archivo', () => {
  const base = abrirBaseDatos(join(carpeta, 'datos', 'de', 'hoy.db'))
  expect([...base.listarPresentaciones(false)]).toEqual([])
  base.cerrar()
})

test('en el archivo de otro programa no escribe nada', () => {
  const ruta = join(carpeta, 'recetas.db')
  new Sqlite(ruta).exec('CREATE TABLE recetas (nombre)').close()
  const antes = readFileSync(ruta)
  expect(() => abrirBaseDatos(ruta)).toThrow('Tiene tablas que no son de Velmot.')
  expect(readFileSync(ruta)).toEqual(antes)
})

test('entre lo que una transacción lee y lo que escribe no escribe nadie más', () => {
  const ruta = join(carpeta, 'velmot.db')
  const base = abrirBaseDatos(ruta)
  const otra = new Sqlite(ruta, { timeout: 0 })
  const apuntar = () => otra.prepare(`INSERT INTO visitas_ref (codigo, fecha) VALUES ('ana', '2026')`).run()
  base.tx(() => {
    expect(base.contarUsuarios()).toBe(0)
    expect(apuntar).toThrow('locked')
    base.crearUsuario(cuenta('ana'))
  })
  expect(apuntar().changes).toBe(1)
  otra.close()
  base.cerrar()
})

test('de lo borrado no queda nada en el archivo', () => {
  const ruta = join(carpeta, 'velmot.db')
  const base = abrirBaseDatos(ruta)
  for (const id of ['admin', 'anabel']) base.crearUsuario(cuenta(id))
  base.guardarPresentacion(presentacion('p', { titulo: 'De anabel. '.repeat(1000) }), 'anabel')
  for (const _ of base.vaciarCuenta('anabel'));
  base.borrarUsuario('anabel')
  base.cerrar()
  const archivo = readFileSync(ruta)
  expect(['admin@', 'anabel'].map(t => archivo.includes(t))).toEqual([true, false])
})

// Quien administra el equipo puede escribir en todo: la prueba se hace como si no lo fuera.
test.runIf(process.geteuid)('un archivo que no se puede escribir no se abre', () => {
  const ruta = join(carpeta, 'velmot.db')
  abrirBaseDatos(ruta).cerrar()
  chmodSync(ruta, 0o444)
  chmodSync(carpeta, 0o777)
  const yo = process.geteuid?.() ?? 0
  if (yo === 0) process.seteuid?.(65534)
  try {
    expect(() => abrirBaseDatos(ruta)).toThrow('readonly')
  } finally {
    process.seteuid?.(yo)
  }
})
