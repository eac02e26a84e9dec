/** Desde fuera, con una cuenta de verdad: lo de otra persona no se ve ni se toca. */
import { expect, test } from 'vitest'
import { presentacion, sesion } from '../db/datos-de-prueba'
import { abrirServidor } from './servidor-de-prueba'

/**
 * Each row aims at something Ana owns, by the ids the test below gives them: `suya`, `sesion`,
 * `tema` and `carpeta`. A new route that takes one of these ids needs its row here, or nothing in
 * this test covers it.
 */
const RUTAS: [metodo: string, ruta: string, cuerpo?: object][] = [
  ['GET', '/presentaciones/suya'],
  ['GET', '/presentaciones/suya/logo'],
  ['GET', '/presentaciones/suya/exportar'],
  ['PUT', '/presentaciones/suya', { titulo: 'Mía' }],
  ['DELETE', '/presentaciones/suya'],
  ['POST', '/presentaciones/suya/duplicar'],
  ['POST', '/presentaciones/suya/plantilla'],
  ['GET', '/presentaciones/suya/compartido'],
  ['POST', '/presentaciones/suya/compartido', { correo: 'leo@correo.es', rol: 'editar' }],
  ['DELETE', '/presentaciones/suya/compartido/leo'],
  ['PATCH', '/presentaciones/suya/carpeta', { carpetaId: null }],
  ['GET', '/historial/sesion'],
  ['GET', '/historial/sesion/csv'],
  ['GET', '/historial/sesion/enlace'],
  ['POST', '/historial/sesion/enlace'],
  ['DELETE', '/historial/sesion/enlace'],
  ['PATCH', '/temas/tema', { nombre: 'Mío' }],
  ['DELETE', '/temas/tema'],
  ['PATCH', '/carpetas/carpeta', { nombre: 'Mía' }],
  ['DELETE', '/carpetas/carpeta'],
]

test('lo ajeno contesta como lo que no existe', async () => {
  const { db, pedir, persona } = await abrirServidor()
  const ana = await persona('ana', 'pro')
  // Leo has the same plan as Ana, so a refusal can't come from his having a lesser one. Nor is he
  // the first person created, who would be the administrator.
  const leo = await persona('leo', 'pro')
  const fecha = new Date().toISOString()
  db.guardarPresentacion(presentacion('suya'), ana.id)
  db.crearSesion(sesion('sesion', { presentacionId: 'suya', propietario: ana.id }))
  db.guardarTema({ id: 'tema', nombre: 'Suyo', marca: {}, creadoEn: fecha, actualizadoEn: fecha }, ana.id)
  db.crearCarpeta({ id: 'carpeta', nombre: 'Suya', color: null }, ana.id)
  // A function, so that each call reads the database afresh. The spreads turn what the queries
  // return into plain arrays that can be compared afterwards.
  const todo = () => [
    db.obtenerPresentacion('suya'),
    [...db.historial()],
    [...db.temas(ana.id)],
    db.carpetas(ana.id),
    db.compartidos('suya'),
    db.enlaceResultados('sesion'),
  ]
  const antes = todo()
  for (const [metodo, ruta, cuerpo] of RUTAS) {
    const quien = `${metodo} ${ruta}`
    // Without a cookie the request must stop at 401. The second argument of `expect` names the row
    // in a failure.
    expect((await pedir(metodo, `/api${ruta}`, cuerpo)).estado, quien).toBe(401)
    const ajena = await leo.pedir(metodo, `/api${ruta}`, cuerpo)
    // Swaps only the id for one that doesn't exist. The lookaheads keep the collection name
    // intact: `/temas/tema` becomes `/temas/nada`, and `/historial/sesion/csv` becomes
    // `/historial/nada/csv`.
    const inventada = ruta.replace(/suya|sesion(?=\/|$)|tema(?=$)|carpeta(?=$)/, 'nada')
    // The folder row skips this comparison of bodies, but must still answer 404 below.
    if (!ruta.endsWith('/suya/carpeta'))
      expect(await leo.pedir(metodo, `/api${inventada}`, cuerpo), quien).toMatchObject({
        estado: 404,
        cuerpo: ajena.cuerpo,
      })
    expect(ajena.estado, quien).toBe(404)
  }
  // A 404 alone doesn't prove that nothing was touched: the stored data must be the same after all
  // the attempts.
  expect(todo()).toEqual(antes)
  for (const ruta of ['/presentaciones/suya/sesiones', '/historial', '/ligas', '/temas'])
    expect((await leo.pedir('GET', `/api${ruta}`)).cuerpo, ruta).toEqual([])
})

test('un título no se sale del nombre del archivo', async () => {
  const { db, persona } = await abrirServidor()
  const ana = await persona('ana')
  // Brings together path steps, a quote that would close the file name, a line break that would
  // start another header, and an emoji.
  const titulo = '../../etc/"; filename="x.exe\r\nSet-Cookie: a=b 🐸'
  db.guardarPresentacion(presentacion('p', { titulo }), ana.id)
  db.crearSesion(sesion('s', { titulo, propietario: ana.id, empezadaEn: '2025-05-01T12:00:00.000Z' }))
  // What is left of it: lower-case letters, with every run of other characters turned into one
  // hyphen and none at the ends.
  const archivo = 'etc-filename-x-exe-set-cookie-a-b'
  const json = await ana.pedir('GET', '/api/presentaciones/p/exportar')
  expect(json.cabeceras['content-disposition']).toBe(`attachment; filename="velmot-${archivo}.json"`)
  const csv = await ana.pedir('GET', '/api/historial/s/csv')
  // The CSV name also carries the day the session began, taken from `empezadaEn`.
  expect(csv.cabeceras['content-disposition']).toBe(`attachment; filename="velmot-${archivo}-2025-05-01.csv"`)
})
