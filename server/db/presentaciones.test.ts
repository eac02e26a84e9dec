import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { beforeEach, expect, test } from 'vitest'
import type { DiapositivaBusqueda } from '#shared/diapositivas'
import { abrirBaseDatos, type BaseDatos } from './base-datos'
import { cuenta, presentacion } from './datos-de-prueba'

let db: BaseDatos
beforeEach(() => {
  db = abrirBaseDatos(':memory:')
})

const en = (dia: number) => ({ actualizadaEn: `2026-01-0${dia}T00:00:00.000Z` })
const caza = (id: string, ...codigos: string[]): DiapositivaBusqueda => ({
  id,
  tipo: 'busqueda',
  titulo: '',
  tiempo: null,
  puntos: 0,
  enOrden: false,
  brujula: false,
  trampas: [],
  pistas: codigos.map((codigo, i) => ({
    id: `${i}`,
    nombre: `${id} ${i}`,
    texto: 'secreto',
    puntos: 100,
    codigo,
    pregunta: null,
    ubicacion: null,
  })),
})

test.each([
  ['sin cuentas, todas', undefined, 'demo compartida ajena mia', 'propia casa'],
  ['sin entrar, las de la casa', null, 'demo', 'casa'],
  ['ana: las suyas, las compartidas y las de la casa', 'ana', 'demo compartida:ver mia', 'casa'],
  ['luz: las suyas y las de la casa', 'luz', 'demo compartida ajena', 'propia casa'],
])('%s', (_, quien, presentaciones, plantillas) => {
  for (const id of ['admin', 'ana', 'luz']) db.crearUsuario(cuenta(id))
  db.guardarPresentacion(presentacion('mia', en(1)), 'ana')
  db.guardarPresentacion(presentacion('ajena', en(2)), 'luz')
  db.guardarPresentacion(presentacion('compartida', en(3)), 'luz')
  db.guardarPresentacion(presentacion('demo', { demo: true }))
  db.guardarPresentacion(presentacion('casa', { plantilla: true }))
  db.guardarPresentacion(presentacion('propia', { ...en(4), plantilla: true, plantillaPropia: true }), 'luz')
  db.compartir('compartida', 'ana', 'ver')

  const lista = (soloPlantillas: boolean) =>
    [...db.listarPresentaciones(soloPlantillas, quien)]
      .map(p => [p.id, p.compartidaConmigo].filter(Boolean).join(':'))
      .join(' ')
  expect([lista(false), lista(true)]).toEqual([presentaciones, plantillas])
  expect(db.idDemo()).toBe('demo')
})

test('el resumen dice lo justo y sigue a cada cambio', () => {
  const { ajustes } = presentacion('p')
  db.guardarPresentacion(presentacion('p'))
  expect([...db.listarPresentaciones(false)]).toEqual([
    {
      id: 'p',
      titulo: 'Clase p',
      tipo: 'reto',
      emoji: '🦊',
      numDiapositivas: 0,
      ambiente: 'fiesta',
      actualizadaEn: '2026-01-01T00:00:00.000Z',
    },
  ])
  db.guardarPresentacion(
    presentacion('p', {
      titulo: 'Otra',
      diapositivas: [caza('d')],
      ajustes: { ...ajustes, ambiente: 'pro', marca: { logo: 'data:image/png;base64,AAAA' } },
    }),
  )
  expect([...db.listarPresentaciones(false)]).toMatchObject([
    { titulo: 'Otra', numDiapositivas: 1, ambiente: 'pro', conLogo: true },
  ])
  expect([db.borrarPresentacion('p'), db.borrarPresentacion('p')]).toEqual([true, false])
  expect([...db.listarPresentaciones(false)]).toEqual([])
})

test('también se ve lo que cambia otro servidor con el mismo archivo', () => {
  const carpeta = mkdtempSync(join(tmpdir(), 'velmot-'))
  const abrir = () => abrirBaseDatos(join(carpeta, 'vupa.db'))
  const [este, otro] = [abrir(), abrir()]
  const titulos = () => [...este.listarPresentaciones(false)].map(p => p.titulo)
  for (const id of ['p', 'q']) este.guardarPresentacion(presentacion(id))
  expect(titulos()).toEqual(['Clase p', 'Clase q'])
  otro.guardarPresentacion(presentacion('p', { ...en(2), titulo: 'Otra' }))
  otro.borrarPresentacion('q')
  expect([titulos(), este.resumenPresentacion('q')]).toEqual([['Otra'], null])
  for (const base of [este, otro]) base.cerrar()
  rmSync(carpeta, { recursive: true })
})

test('el documento queda escrito como JSON sin adornos', () => {
  const p = presentacion('p', {
    titulo: '"diapositivas":0 «ñ»',
    diapositivas: [caza('a 🦊', 'x'), caza('b')],
  })
  for (const guardada of [presentacion('q'), p]) {
    db.guardarPresentacion(guardada)
    const texto = db.db.prepare('SELECT datos FROM presentaciones WHERE id = ?').pluck().get(guardada.id)
    expect(texto).toBe(JSON.stringify(guardada))
  }
})

test('guardar de nuevo conserva dueño, fecha y con quién se comparte', () => {
  for (const id of ['ana', 'luz']) db.crearUsuario(cuenta(id))
  db.guardarPresentacion(presentacion('p'), 'ana')
  db.compartir('p', 'luz', 'editar')
  db.guardarPresentacion(presentacion('p', { titulo: 'Nueva', creadaEn: '2030' }), 'luz')

  expect([db.propietarioDe('p'), db.propietarioDe('otra')]).toEqual(['ana', undefined])
  expect(db.rolCompartido('p', 'luz')).toBe('editar')
  expect(db.db.prepare('SELECT titulo, creada_en FROM presentaciones').raw().get()).toEqual([
    'Nueva',
    '2026-01-01T00:00:00.000Z',
  ])
})

test('de un código repetido vale la presentación más reciente, y las plantillas al final', () => {
  const [codigo, suelto] = ['abcdefgh2345', '23456789abcd']
  const hallada = () => db.buscarPista(codigo)
  db.guardarPresentacion(
    presentacion('plantilla', { ...en(3), plantilla: true, diapositivas: [caza('t', codigo)] }),
  )
  expect(hallada()).toEqual({ presentacionId: 'plantilla', diapositivaId: 't', nombre: 't 0' })
  db.guardarPresentacion(
    presentacion('vieja', { diapositivas: [caza('v', suelto, codigo), caza('w', codigo)] }),
  )
  expect(hallada()).toEqual({ presentacionId: 'vieja', diapositivaId: 'v', nombre: 'v 1' })
  db.guardarPresentacion(presentacion('nueva', { ...en(2), diapositivas: [caza('n', codigo)] }))
  expect(hallada()?.presentacionId).toBe('nueva')
  db.guardarPresentacion(presentacion('nueva', { ...en(2), diapositivas: [caza('n', suelto)] }))
  expect(hallada()?.presentacionId).toBe('vieja')

  expect(db.buscarPista('2222aaaa2222')).toBeNull()
  expect(db.buscarPista(codigo.toUpperCase())).toBeNull()
})

test('un documento ilegible no estropea la lista de los demás', () => {
  db.guardarPresentacion(presentacion('sana'))
  const rota = db.db.prepare(`INSERT INTO presentaciones
    (id, titulo, tipo, emoji, datos, creada_en, actualizada_en) VALUES (?, '', 'reto', '', ?, '', '')`)
  for (const datos of ['{', 'null', '{"diapositivas":[null]}', '{"diapositivas":[{"tipo":"busqueda"}]}'])
    rota.run(datos, datos)
  expect([...db.listarPresentaciones(false)].map(p => p.id)).toEqual(['sana'])
})

test('lo que guarda una cuenta tiene un límite: lo ya guardado se edita, y las demás cuentas no lo notan', () => {
  for (const id of ['ana', 'luz']) db.crearUsuario(cuenta(id))
  db.guardarPresentacion(presentacion('0'), 'ana')
  // Pequeñas, pero miles.
  db.db.exec(`WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 4292)
    INSERT INTO presentaciones (id, titulo, tipo, emoji, datos, plantilla, demo, creada_en, actualizada_en, propietario)
    SELECT i, titulo, tipo, emoji, datos, 0, 0, '', '', propietario FROM presentaciones, n`)
  db.guardarPresentacion(presentacion('la última'), 'ana')
  expect(() => db.guardarPresentacion(presentacion('otra'), 'ana')).toThrow('Borra alguna')
  db.guardarPresentacion(presentacion('0', { emoji: '🐼' }))
  db.guardarPresentacion(presentacion('otra'), 'luz')
})
