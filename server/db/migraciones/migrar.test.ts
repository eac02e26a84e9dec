/*
 * Builds files of earlier versions with archivoAntiguo, adds rows, closes them and opens them
 * again with abrirBaseDatos, which migrates them. One test goes through every version and compares
 * schema, rows and references with a file written directly at VERSION, so a new migration also has
 * to be reflected in the lists of archivo-de-prueba.ts. The rest fix what particular steps do with
 * the data, what a failed step leaves behind and what happens with a file from a later version.
 * Each test works in its own temporary folder.
 */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import Sqlite, { type Database } from 'better-sqlite3'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { abrirBaseDatos } from '../base-datos'
import { presentacion } from '../datos-de-prueba'
import { archivoAntiguo } from './archivo-de-prueba'
import { VERSION } from './migrar'

let carpeta: string
let ruta: string
beforeEach(() => {
  carpeta = mkdtempSync(join(tmpdir(), 'migrar-'))
  ruta = join(carpeta, 'velmot.db')
})
afterEach(() => rmSync(carpeta, { recursive: true, force: true }))

const version = (db: Database) => db.pragma('user_version', { simple: true })
const lista = (db: Database, sql: string) => db.prepare(sql).pluck().all()
const tablas = (db: Database) =>
  lista(
    db,
    `SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite_%' ORDER BY name`,
  ) as string[]
const columnas = (db: Database, tabla: string) =>
  db.pragma(`table_info(${tabla})`) as { name: string; type: string }[]
const contenido = (db: Database) =>
  Object.fromEntries(tablas(db).map(t => [t, db.prepare(`SELECT * FROM ${t}`).all()]))

/** Una fila en cada tabla. Todos los textos son «x»: así cada referencia encuentra su fila. */
function llenar(db: Database) {
  // Tables are filled in alphabetical order, so accesos goes in before the usuarios row it points
  // to.
  db.pragma('foreign_keys = OFF')
  for (const tabla of tablas(db)) {
    const valores = columnas(db, tabla).map(({ name, type }) => {
      // Its CHECK would refuse 'x'. The one on estrellas accepts the 1 that non-text columns get.
      if (tabla === 'solicitudes_cobro' && name === 'estado') return 'pagada'
      return type === 'TEXT' ? 'x' : 1
    })
    db.prepare(`INSERT INTO ${tabla} VALUES (${valores.map(() => '?').join()})`).run(valores)
  }
  return contenido(db)
}

/**
 * A new index of this kind has to be added here, or to INDICES if it also enforces something;
 * otherwise the schemas won't match. One of them, liga_sesion, is created by ligas.
 */
const SOLO_VELOCIDAD = [
  ...['presentaciones_lista', 'sesiones_historial', 'sesiones_de_cuenta', 'sesiones_de_presentacion'],
  ...['liga_sesion', 'retos_por_enlace'],
]
/** Columnas, referencias e índices, sin los que solo dan velocidad. */
function esquema(db: Database) {
  // id and seq depend on the order of creation, which differs between a migrated file and a new
  // one, so they are dropped and the rows sorted.
  const sinOrden = (filas: unknown) =>
    (filas as object[]).map(({ id, seq, ...f }: { id?: number; seq?: number }) => JSON.stringify(f)).sort()
  return Object.fromEntries(
    tablas(db).map(t => {
      // Also includes the indexes SQLite makes for PRIMARY KEY and UNIQUE, so those constraints
      // are compared too.
      const indices = (db.pragma(`index_list(${t})`) as { name: string; unique: number }[])
        .filter(i => !SOLO_VELOCIDAD.includes(i.name))
        .map(i => ({ ...i, columnas: db.pragma(`index_info(${i.name})`) }))
      return [t, [columnas(db, t), sinOrden(db.pragma(`foreign_key_list(${t})`)), sinOrden(indices)]]
    }),
  )
}

// From 0, a file without tables, to VERSION itself, which has nothing left to migrate.
test.each(Array.from({ length: VERSION + 1 }, (_, v) => v))(
  'un archivo de la versión %i llega entero a la última',
  v => {
    const viejo = archivoAntiguo(v, ruta)
    const antes = llenar(viejo)
    viejo.close()
    // In version 5 there is no rol yet, and the only account must end up as admin. Without this
    // the partial match would not look at it.
    if (v === 5) Object.assign(antes.usuarios?.[0] as object, { rol: 'admin' })

    const { db } = abrirBaseDatos(ruta)
    expect(version(db)).toBe(VERSION)
    expect(esquema(db)).toEqual(esquema(archivoAntiguo(VERSION)))
    // Allows new tables and columns, but arrays must have the same length: no earlier row may be
    // lost or added.
    expect(contenido(db)).toMatchObject(antes)
    expect(db.pragma('foreign_key_check')).toEqual([])
    db.close()
  },
)

test('al llegar los papeles, administra solo la cuenta más antigua', () => {
  const viejo = archivoAntiguo(5, ruta)
  viejo.exec(`INSERT INTO usuarios (id, nombre, correo, uso, clave, creado_en) VALUES
    ('b', 'B', 'b@x', 'otro', '', '2024'), ('a', 'A', 'a@x', 'otro', '', '2023'), ('c', 'C', 'c@x', 'otro', '', '2025')`)
  viejo.close()
  const base = abrirBaseDatos(ruta)
  expect(lista(base.db, 'SELECT rol FROM usuarios ORDER BY id')).toEqual(['admin', 'cliente', 'cliente'])
  base.cerrar()
})

test('los cobros y sus comisiones sobreviven a la cuenta que pagó', () => {
  const viejo = archivoAntiguo(6, ruta)
  viejo.exec(`
    INSERT INTO usuarios (id, nombre, correo, uso, clave, creado_en)
      VALUES ('v', 'V', 'v@x', 'otro', '', '2023'), ('c', 'C', 'c@x', 'otro', '', '2024');
    INSERT INTO vendedores VALUES ('v', 'codigo', 20, 1, '2023');
    INSERT INTO cobros (id, usuario_id, plan, facturacion, importe, fecha)
      VALUES ('1', 'c', 'pro', 'mensual', 12, '2024'), ('2', 'c', 'pro', 'mensual', 12, '2025');
    INSERT INTO comisiones VALUES ('1', 'v', '1', 'c', 2.4, '2024', NULL), ('2', 'v', '2', 'c', 2.4, '2025', NULL);`)
  viejo.close()
  const base = abrirBaseDatos(ruta)
  base.borrarUsuario('c')
  // Once the account is gone usuario_id is null and the number shows through; a payment still tied
  // to it would give 'c'.
  expect(lista(base.db, 'SELECT coalesce(usuario_id, numero) FROM cobros')).toEqual([1, 2])
  expect(lista(base.db, 'SELECT cobro_id FROM comisiones')).toEqual(['1', '2'])
  base.cerrar()
})

test('las facturas se numeran seguidas aunque falten filas', () => {
  const viejo = archivoAntiguo(14, ruta)
  // Rowids 1, 2 and 5 must become 1, 2 and 3: the gap isn't carried over.
  for (const fila of [5, 1, 2])
    viejo.exec(`INSERT INTO cobros (rowid, id, plan, facturacion, importe, fecha)
      VALUES (${fila}, 'c${fila}', 'pro', 'anual', 1, '2026')`)
  viejo.close()
  const base = abrirBaseDatos(ruta)
  expect(lista(base.db, `SELECT id || ' ' || numero FROM cobros ORDER BY numero`)).toEqual([
    'c1 1',
    'c2 2',
    'c5 3',
  ])
  base.cerrar()
})

test('una sesión de antes de compartir las copias conserva la suya', () => {
  const viejo = archivoAntiguo(20, ruta)
  viejo
    .prepare(`INSERT INTO sesiones (id, pin, presentacion_id, titulo, tipo, modo, presentacion, empezada_en)
      VALUES ('s', '1', 'p', '', 'reto', 'en_vivo', ?, '2026')`)
    .run(JSON.stringify(presentacion('p')))
  viejo.close()
  const base = abrirBaseDatos(ruta)
  // Version 20 keeps the JSON in the session's own row, and both ways of reading it must still
  // find it.
  expect(base.obtenerSesion('s')?.presentacion).toEqual(presentacion('p'))
  expect(base.presentacionDeSesion('s')).toEqual(presentacion('p'))
  base.cerrar()
})

test('una migración a medias deja el archivo en su última versión entera', () => {
  const viejo = archivoAntiguo(7, ruta)
  llenar(viejo)
  // Takes the name of a table that arrives in version 10, so that step fails after 8 and 9 are
  // done.
  viejo.exec('CREATE TABLE canjes_promo (estorbo)')
  viejo.close()

  expect(() => abrirBaseDatos(ruta)).toThrow('canjes_promo already exists')
  const parado = new Sqlite(ruta)
  expect(version(parado)).toBe(9)
  // promos belongs to the same step 10, so nothing of it may remain.
  expect(tablas(parado)).not.toContain('promos')
  parado.exec('DROP TABLE canjes_promo')
  parado.close()

  const base = abrirBaseDatos(ruta)
  expect(version(base.db)).toBe(VERSION)
  expect(base.usuarioPorId('x')).toMatchObject({ correo: 'x' })
  base.cerrar()
})

test('un archivo de una versión posterior se abre como está', () => {
  const futuro = archivoAntiguo(VERSION, ruta)
  futuro.pragma(`user_version = ${VERSION + 1}`)
  // The file lacks the speed-only indexes, so equality also shows that opening it doesn't create
  // them.
  const antes = lista(futuro, 'SELECT sql FROM sqlite_master')
  futuro.close()
  const base = abrirBaseDatos(ruta)
  expect(version(base.db)).toBe(VERSION + 1)
  expect(lista(base.db, 'SELECT sql FROM sqlite_master')).toEqual(antes)
  base.cerrar()
})
