import { expect, test } from 'vitest'
import { abrirBaseDatos } from './base-datos'
import { cuenta } from './datos-de-prueba'

test('cada cuenta tiene sus temas, el último delante', () => {
  const db = abrirBaseDatos(':memory:')
  db.crearUsuario(cuenta('ana'))
  const tema = (id: string) => ({
    id,
    nombre: id,
    marca: { colorFondo: '#ffffff' },
    creadoEn: '2026',
    actualizadoEn: '2026',
  })
  for (const id of ['a', 'b']) db.guardarTema(tema(id), 'ana')
  db.guardarTema(tema('libre'), null)
  db.guardarTema({ ...tema('a'), nombre: 'Nuevo', creadoEn: '2030', actualizadoEn: '2030' }, null)

  expect([...db.temas('ana')]).toEqual([tema('b'), { ...tema('a'), nombre: 'Nuevo', actualizadoEn: '2030' }])
  expect([db.contarTemas('ana'), db.tema('libre', 'ana'), db.borrarTema('libre', 'ana')]).toEqual([
    2,
    null,
    false,
  ])
  db.db.exec(`UPDATE temas SET marca = 'rota'`)
  expect(db.tema('libre', null)?.marca).toEqual({})
  expect([db.borrarTema('libre', null), ...db.temas(null)]).toEqual([true])
})
