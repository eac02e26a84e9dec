import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { abrirBaseDatos, type BaseDatos } from './base-datos'
import { cuenta, persona, presentacion, sesion } from './datos-de-prueba'

const AHORA = '2026-03-01T10:00:00.000Z'
const DESPUES = '2026-03-02T10:00:00.000Z'
let db: BaseDatos
beforeEach(() => {
  vi.useFakeTimers({ now: new Date(AHORA) })
  db = abrirBaseDatos(':memory:')
})
afterEach(() => vi.useRealTimers())
const filas = (sql: string) => db.db.prepare(sql).raw().all()

test('borrar una cuenta se lleva lo suyo y deja lo de los demás', () => {
  for (const id of ['admin', 'ana', 'luz']) {
    db.crearUsuario(cuenta(id))
    db.guardarPresentacion(presentacion(`p-${id}`), id)
    db.crearSesion(sesion(`s-${id}`, { propietario: id, presentacionId: 'p-ana' }))
    db.crearAcceso(id, id, DESPUES)
  }
  db.compartir('p-luz', 'ana', 'ver')
  const pregunta = { texto: '¿Cuándo?', apodo: null, votos: 0, estado: 'visible', creadaEn: 0 } as const
  for (let i = 0; i < 120; i++) {
    db.guardarParticipante('s-ana', persona(`${i}`))
    db.guardarPregunta('s-ana', `${i}`, { ...pregunta, id: `${i}` }, true)
  }
  expect([...db.vaciarCuenta('ana')]).toHaveLength(50)
  expect([...db.participantes('s-ana')]).toEqual([])
  db.borrarUsuario('ana')
  db.borrarUsuario('nadie')
  expect(filas('SELECT id FROM usuarios')).toEqual([['admin'], ['luz']])
  expect(filas('SELECT id FROM presentaciones')).toEqual([['p-admin'], ['p-luz']])
  expect(filas('SELECT id FROM sesiones')).toEqual([['s-admin'], ['s-luz']])
  expect(filas('SELECT token_hash FROM accesos')).toEqual([['admin'], ['luz']])
  expect(db.compartidos('p-luz')).toEqual([])
})

test('de quien vendió queda la fila sin nombre y sus pagos hechos', () => {
  for (const id of ['admin', 'ana']) db.crearUsuario(cuenta(id, { clave: 'secreta', plan: 'pro' }))
  db.db.exec(`
    INSERT INTO vendedores VALUES ('ana', 'codigo', 20, 1, '2025');
    INSERT INTO cobros (id, plan, facturacion, importe, fecha) VALUES ('c', 'pro', 'anual', 10, '2025');
    INSERT INTO datos_cobro VALUES ('ana', 'Ana Gil', 'paypal', 'ana@banco', '2025');
    INSERT INTO solicitudes_cobro (id, vendedor_id, importe, comisiones, estado, titular, metodo, dato, creada_en)
      VALUES ('abierta', 'ana', 1, 1, 'solicitada', 'Ana Gil', 'paypal', 'ana@banco', '2025'),
        ('pagada', 'ana', 1, 1, 'pagada', 'Ana Gil', 'paypal', 'ana@banco', '2025');
    INSERT INTO comisiones (id, vendedor_id, cobro_id, cliente_id, importe, fecha, pagada_en, solicitud_id)
      VALUES ('libre', 'ana', 'c', 'x', 1, '2025', NULL, 'abierta'), ('hecha', 'ana', 'c', 'x', 1, '2025', '2025', 'pagada');
    INSERT INTO promos (id, codigo, descuento, meses, vendedor_id, comision, creado_en)
      VALUES ('promo', 'ANA', 10, 1, 'ana', 5, '2025');
    INSERT INTO canjes_promo VALUES ('ana', 'promo', '2025');
    INSERT INTO retos (id, token, presentacion_id, creado_por, formato, titulo, preguntas, creado, caduca)
      VALUES ('r', 't', 'p', 'ana', '1v1', '', '[]', '2025', '2027');`)
  db.crearCarpeta({ id: 'carpeta', nombre: 'Curso', color: null }, 'ana')
  db.crearAcceso('acceso', 'ana', DESPUES)
  db.borrarUsuario('ana')

  expect(db.usuarioPorId('ana')).toEqual({
    ...cuenta('ana'),
    nombre: 'Cuenta eliminada',
    correo: 'eliminada-ana@velmot.invalid',
    clave: 'eliminada',
    uso: 'otro',
    rol: 'cliente',
    referidoPor: null,
  })
  expect(filas('SELECT eliminada_en FROM usuarios')).toEqual([[null], [AHORA]])
  expect(filas('SELECT id, estado, titular, dato, resuelta_en, motivo FROM solicitudes_cobro')).toEqual([
    ['abierta', 'rechazada', 'Cuenta eliminada', '', AHORA, 'Cancelada: cuenta eliminada por el vendedor.'],
    ['pagada', 'pagada', 'Ana Gil', 'ana@banco', null, null],
  ])
  expect(filas('SELECT id, solicitud_id FROM comisiones')).toEqual([
    ['libre', null],
    ['hecha', 'pagada'],
  ])
  expect(filas('SELECT vendedor_id, comision FROM promos')).toEqual([[null, null]])
  expect(filas('SELECT activo FROM vendedores')).toEqual([[0]])
  expect(filas('SELECT creado_por FROM retos')).toEqual([[null]])
  for (const tabla of ['datos_cobro', 'canjes_promo', 'carpetas', 'accesos'])
    expect(filas(`SELECT * FROM ${tabla}`)).toEqual([])
  expect(db.contarUsuarios()).toBe(2)
})
