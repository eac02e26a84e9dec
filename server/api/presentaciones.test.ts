/*
 * Exercises the presentation and import routes over real HTTP requests, with a new server for each
 * test. Most tests create something through the API, change it and read it back, since a refused
 * save must also leave the stored copy untouched. The central group covers partial saves: each one
 * states the version it starts from in If-Match, and the actualizadaEn of one answer becomes the
 * version of the next save. The rest covers copies, exports, logos, pasted text and the built-in
 * presentations that cannot be edited.
 */
import { describe, expect, test } from 'vitest'
import { presentacion } from '../db/datos-de-prueba'
import { abrirServidor } from './servidor-de-prueba'

/**
 * The bytes are just the word "imagen". These tests compare the data address as a string, so it
 * need not be a real picture.
 */
const PNG = `data:image/png;base64,${Buffer.from('imagen').toString('base64')}`
/**
 * The extra fields are spread last, so they can replace the default options as well as add a
 * picture.
 */
const sondeo = (id: string, mas: object = {}) => ({
  id,
  tipo: 'sondeo',
  titulo: 'Café de Añoranza',
  opciones: [
    { id: 'a', texto: 'Sí' },
    { id: 'b', texto: 'No' },
  ],
  ...mas,
})
const idDe = ({ id }: { id: string }) => id
/**
 * The clue has no codigo on purpose: the server assigns it, and later tests check when it is kept
 * and when it is renewed.
 */
const busqueda = { id: 'caza', tipo: 'busqueda', titulo: 'Caza', pistas: [{ id: 'p1', nombre: 'Patio' }] }

test('una presentación se crea, se guarda a trozos, se lista y se borra', async () => {
  const { pedir } = await abrirServidor({ sinAuth: true })
  // The id and both flags are sent to prove that the client does not decide them: the answer has a
  // 12-character id and neither flag.
  const { estado, cuerpo: nueva } = await pedir('POST', '/api/presentaciones', {
    id: 'mio',
    titulo: 'Café',
    demo: true,
    plantilla: true,
    diapositivas: [sondeo('uno', { imagen: PNG }), busqueda],
  })
  expect(estado).toBe(201)
  expect(nueva).toMatchObject({
    titulo: 'Café',
    tipo: 'reto',
    diapositivas: [{ imagen: PNG }, { id: 'caza' }],
  })
  expect(nueva.id).toHaveLength(12)
  expect([nueva.demo, nueva.plantilla]).toEqual([undefined, undefined])
  const ruta = `/api/presentaciones/${nueva.id}`

  const { cuerpo: guardada } = await pedir('PUT', ruta, { id: 'otro', titulo: 'Té', demo: true })
  // Fields left out of a PUT keep their value: the slides are the ones from creation, and the id
  // in the body is ignored.
  expect(guardada).toMatchObject({ id: nueva.id, titulo: 'Té', diapositivas: nueva.diapositivas })
  expect((await pedir('GET', ruta)).cuerpo).toEqual(guardada)
  const demasiadas = Array.from({ length: 101 }, (_, i) => sondeo(`${i}`))
  expect(await pedir('PUT', ruta, { diapositivas: demasiadas })).toMatchObject({
    estado: 400,
    cuerpo: { error: 'datos_invalidos' },
  })
  // The 101 slides were refused as a whole, so the previous save is still there.
  expect((await pedir('GET', ruta)).cuerpo).toEqual(guardada)

  const lista = (await pedir('GET', '/api/presentaciones')).cuerpo
  // The demo is listed alongside the user's own, while the templates need their own query. The
  // count of 15 has to change whenever a template is added or removed.
  expect(lista.map((p: { id: string }) => p.id)).toEqual(['demo-vupa', nueva.id])
  const plantillas = (await pedir('GET', '/api/presentaciones?plantillas=1')).cuerpo
  expect(plantillas).toHaveLength(15)

  expect((await pedir('DELETE', ruta)).cuerpo).toEqual({ ok: true })
  expect(await pedir('GET', ruta)).toMatchObject({ estado: 404, cuerpo: { error: 'no_encontrada' } })
})

test('sin cuenta, las presentaciones de la casa se ven sin las respuestas buenas', async () => {
  const { pedir, persona } = await abrirServidor()
  const ana = await persona('ana')
  for (const id of [
    'demo-vupa',
    ...(await pedir('GET', '/api/presentaciones?plantillas=1')).cuerpo.map(idDe),
  ]) {
    // Both requests start at once and give two promises, awaited just below.
    const [suya, deNadie] = [ana.pedir, pedir].map(
      async p => (await p('GET', `/api/presentaciones/${id}`)).cuerpo,
    )
    const [entera, publica] = [await suya, await deNadie]
    // Apart from the slides, both views must be identical; the slides are compared by id and
    // order, since their contents are what differs.
    expect({ ...publica, diapositivas: publica.diapositivas.map(idDe) }).toEqual({
      ...entera,
      diapositivas: entera.diapositivas.map(idDe),
    })
    // There is no closing quote in the pattern, so it catches every key that starts this way:
    // "correct" also covers "correcta".
    expect(JSON.stringify(publica)).not.toMatch(
      /"(correct|aceptadas|tolerancia|zonaCorrecta|notas|codigo|trampas)/,
    )
    // Short ids such as a, b, c could give away the right order, so any element id under 8
    // characters fails here.
    for (const d of publica.diapositivas)
      if (d.tipo === 'ordenar') expect(d.elementos.map(idDe).filter((x: string) => x.length < 8)).toEqual([])
  }
})

describe('guardar solo lo que cambia', () => {
  // Same bytes under another type, which is enough to make a string different from PNG.
  const OTRA = PNG.replace('png', 'webp')
  async function abrir() {
    const { pedir, db } = await abrirServidor({ sinAuth: true })
    const opciones = [{ id: 'a', texto: 'Sí', imagen: PNG }, { id: 'b' }]
    const { cuerpo: p } = await pedir('POST', '/api/presentaciones', {
      diapositivas: [sondeo('uno', { imagen: PNG, opciones }), busqueda, sondeo('dos')],
      ajustes: { avisoDatos: 'Aviso' },
    })
    const ruta = `/api/presentaciones/${p.id}`
    // The version travels in If-Match. Saves made with pedir directly leave it out and follow
    // other rules, tested further down.
    const guardar = (cuerpo: unknown, version: string) => pedir('PUT', ruta, cuerpo, { 'if-match': version })
    return { p, pedir, db, ruta, guardar, leer: async () => (await pedir('GET', ruta)).cuerpo }
  }

  test('lo que ya está guardado va y vuelve por su nombre', async () => {
    const { p, guardar, leer } = await abrir()
    const [uno, caza, dos] = p.diapositivas
    // Here imagen: true means "the picture you already have". The undefined opciones disappears in
    // the JSON, and the elements below reuse the options' pictures by matching id.
    const conElementos = { ...uno, tipo: 'ordenar', titulo: 'Nuevo', imagen: true, opciones: undefined }
    // A bare string stands for a whole stored slide, so 'dos' moves to the front without being
    // sent again. A null setting removes it.
    const cuerpo = {
      titulo: 'Otro',
      diapositivas: [
        'dos',
        {
          ...conElementos,
          elementos: [
            { ...uno.opciones[0], imagen: true },
            { id: 'b', imagen: OTRA },
          ],
        },
        { ...caza, pistas: [...caza.pistas, { id: 'p2', nombre: 'Sótano' }] },
      ],
      ajustes: { sonido: false, avisoDatos: null },
    }
    const { estado, cuerpo: ligera } = await guardar(cuerpo, p.actualizadaEn)
    const ahora = await leer()
    expect(estado).toBe(200)
    // The shorthand has been resolved in what is stored: real pictures are back, the old clue is
    // intact and the new one has received its own code.
    expect(ahora).toMatchObject({
      titulo: 'Otro',
      diapositivas: [
        dos,
        { id: 'uno', titulo: 'Nuevo', imagen: PNG, elementos: [{ imagen: PNG }, { imagen: OTRA }] },
        { pistas: [caza.pistas[0], { codigo: expect.stringMatching(/^\w{12}$/) }] },
      ],
      ajustes: { sonido: false, reacciones: p.ajustes.reacciones },
    })
    const { diapositivas, ajustes: _, ...resto } = ahora
    // The answer uses the same shorthand as the request: the untouched slide by name, and true for
    // each picture, even the one just sent. The settings list just the one that was set, not the
    // one removed.
    expect(ligera).toEqual({
      ...resto,
      diapositivas: [
        'dos',
        {
          ...diapositivas[1],
          imagen: true,
          elementos: diapositivas[1].elementos.map((o: object) => ({ ...o, imagen: true })),
        },
        diapositivas[2],
      ],
      ajustes: { sonido: false },
    })
    // Chained on the version from the light answer. Neither slides nor settings were sent, so
    // neither comes back.
    expect((await guardar({ emoji: '🦊' }, ligera.actualizadaEn)).cuerpo).toEqual({
      ...resto,
      emoji: '🦊',
      actualizadaEn: expect.any(String),
    })
  })

  test('sobre otra versión no se guarda nada, salvo que ya esté así', async () => {
    const { p, guardar, leer, pedir, ruta } = await abrir()
    // Leaving 'dos' out of the list deletes it, which matters for the second case of the loop
    // below.
    const cambio = { diapositivas: ['uno', { ...busqueda, titulo: 'Caza nueva' }] }
    const { cuerpo: mia } = await guardar(cambio, p.actualizadaEn)
    // La respuesta no llegó, y se manda igual.
    expect(await guardar(cambio, p.actualizadaEn)).toMatchObject({ estado: 200, cuerpo: mia })
    const guardada = await leer()
    // The last two would be invalid in themselves: 'dos' is gone and 7 is not a list. They still
    // get 409 rather than 400, so the version is judged first.
    for (const otro of [{ titulo: 'Otro' }, { diapositivas: ['dos'] }, { diapositivas: 7 }])
      expect(await guardar(otro, p.actualizadaEn)).toMatchObject({
        estado: 409,
        cuerpo: { error: 'version_antigua' },
      })
    expect(await leer()).toEqual(guardada)
    // Without a version there is no conflict to detect: the save goes through and the answer
    // includes the settings, though they were not sent.
    expect((await pedir('PUT', ruta, { titulo: 'Otro' })).cuerpo).toMatchObject({
      titulo: 'Otro',
      ajustes: {},
    })
  })

  test('con nombre, un envío se reconoce: repetirlo no hace nada, y lo que le sigue se suma una vez', async () => {
    const { p, guardar, leer } = await abrir()
    const envio = (n: number, cuerpo: object) => ({ intento: `intento número ${n}`, ...cuerpo })
    const primero = envio(1, { titulo: 'So', diapositivas: ['uno', 'dos'] })
    const segundo = envio(2, { titulo: 'Sol' })
    // La página se cierra con el primero de camino: llegan en cualquier orden, o solo el último.
    const { cuerpo: primera } = await guardar(primero, p.actualizadaEn)
    // The version is out of date by now, but the name is recognised and the first answer is
    // repeated.
    expect((await guardar(primero, p.actualizadaEn)).cuerpo).toEqual(primera)
    // The same name with different contents is an error, not a repeat.
    const conOtra = { ...primero, diapositivas: ['uno', 'dos', 'tres'] }
    expect((await guardar(conOtra, p.actualizadaEn)).estado).toBe(400)
    expect((await guardar([primero, {}, {}], primera.actualizadaEn)).estado).toBe(400)
    // The first is already in, so it is skipped and the second is added on top, even though the
    // version given is the original one.
    expect(await guardar([primero, segundo], p.actualizadaEn)).toMatchObject({ estado: 200 })
    const guardada = await leer()
    expect([guardada.titulo, guardada.diapositivas.map(idDe)]).toEqual(['Sol', ['uno', 'dos']])
    // Once the second has been saved, the first on its own no longer counts as a repeat and its
    // version is old.
    expect((await guardar(primero, p.actualizadaEn)).estado).toBe(409)

    const ultimos = [envio(3, { titulo: 'Lu' }), envio(4, { titulo: 'Luna' })]
    // Neither is known yet: both are applied in order and the last title wins.
    expect((await guardar(ultimos, guardada.actualizadaEn)).cuerpo.titulo).toBe('Luna')
    // Aunque ya esté así, puede haber cambiado otra cosa que quien lo manda no ha visto.
    expect((await guardar(envio(5, { titulo: 'Luna' }), p.actualizadaEn)).estado).toBe(409)
    expect((await leer()).titulo).toBe('Luna')
  })

  // In order: an unknown slide, a null, a stored slide without a picture, a new slide, and an
  // option whose stored version has no picture.
  test.each([
    [{ diapositivas: ['tres'] }],
    [{ diapositivas: [null] }],
    [{ diapositivas: [sondeo('dos', { imagen: true })] }],
    [{ diapositivas: [sondeo('nueva', { imagen: true })] }],
    [{ diapositivas: [sondeo('uno', { opciones: [{ id: 'b', imagen: true }] })] }],
  ])('lo que nombra algo que no está no se guarda (%#)', async cuerpo => {
    const { p, guardar, leer } = await abrir()
    // The title is valid, but it must not be saved when the slides fail: the whole request counts
    // or none of it.
    expect(await guardar({ ...cuerpo, titulo: 'Otro' }, p.actualizadaEn)).toMatchObject({
      estado: 400,
      cuerpo: { error: 'datos_invalidos', campo: 'diapositivas' },
    })
    expect(await leer()).toEqual(p)
  })

  test('de foto en foto tampoco se pasa de lo que cabe en una petición', async () => {
    const { pedir, ruta, guardar } = await abrir()
    const imagen = `data:image/png;base64,${'A'.repeat(500_000)}`
    // Sixteen pictures of 500,000 letters make 8,000,000, which still fits; a seventeenth makes
    // 8,500,000 and does not.
    const ids = Array.from({ length: 16 }, (_, i) => `f${i}`)
    await pedir('PUT', ruta, { diapositivas: ids.map(id => sondeo(id, { imagen })) })
    const { actualizadaEn } = (await pedir('GET', ruta)).cuerpo
    const diecisiete = Array(17).fill(sondeo('f0', { imagen: true }))
    // Both requests are small, because most pictures are merely named. The size is judged as if
    // they were written out, and naming f0 seventeen times counts seventeen times.
    for (const diapositivas of [[...ids, sondeo('f16', { imagen })], diecisiete])
      expect(await guardar({ diapositivas }, actualizadaEn)).toMatchObject({
        estado: 413,
        cuerpo: { error: 'demasiado_grande' },
      })
    // Reordering adds nothing to the 8,000,000, so it is accepted.
    expect(await guardar({ diapositivas: ids.toReversed() }, actualizadaEn)).toMatchObject({ estado: 200 })
  })

  test('sin decir de qué versión se parte, todo va entero', async () => {
    const { pedir, ruta } = await abrir()
    // With no version there is nothing agreed to refer to, so both a name and imagen: true are
    // refused.
    for (const d of ['uno', sondeo('uno', { imagen: true })])
      expect((await pedir('PUT', ruta, { diapositivas: [d] })).estado).toBe(400)
  })
})

test('un archivo exportado vuelve a entrar como otra presentación', async () => {
  const { pedir } = await abrirServidor({ sinAuth: true })
  const { cuerpo: p } = await pedir('POST', '/api/presentaciones', {
    titulo: 'Añoranza & Co.',
    diapositivas: [busqueda],
  })
  const archivo = await pedir('GET', `/api/presentaciones/${p.id}/exportar`)
  expect(archivo.cabeceras['content-disposition']).toBe('attachment; filename="velmot-anoranza-co.json"')
  expect(archivo.cuerpo).toEqual(p)

  // The file is accepted bare or wrapped in a presentacion field.
  for (const cuerpo of [archivo.cuerpo, { presentacion: archivo.cuerpo }]) {
    const copia = (await pedir('POST', '/api/presentaciones/importar', cuerpo)).cuerpo
    expect(copia.id).not.toBe(p.id)
    // Clue codes are renewed as well as the id, so the copy's codes do not match the original's.
    expect(copia.diapositivas[0].pistas[0].codigo).not.toBe(p.diapositivas[0].pistas[0].codigo)
  }
  // The last one holds a valid presentation, but inside a list for a whole account, which this
  // route does not take.
  for (const malo of [undefined, {}, [], { formato: 'vupa-cuenta', presentaciones: [p] }])
    expect((await pedir('POST', '/api/presentaciones/importar', malo)).cuerpo).toEqual({
      error: 'datos_invalidos',
      mensaje: 'Ese archivo no parece una presentación de Velmot.',
    })
})

test('cada copia renueva lo suyo', async () => {
  const { pedir, db } = await abrirServidor({ sinAuth: true })
  const diapositivas = [sondeo('uno'), sondeo('dos', { vinculadaA: 'uno' }), busqueda]
  const { cuerpo: p } = await pedir('POST', '/api/presentaciones', { titulo: 'Mi quiz', diapositivas })
  const codigo = p.diapositivas[2].pistas[0].codigo
  const ruta = `/api/presentaciones/${p.id}`

  const { cuerpo: doble } = await pedir('POST', `${ruta}/duplicar`)
  expect(doble.titulo).toBe('Mi quiz (copia)')
  // A duplicate keeps its slide ids; the clue code is what changes.
  expect(doble.diapositivas.map((d: { id: string }) => d.id)).toEqual(['uno', 'dos', 'caza'])
  expect(doble.diapositivas[2].pistas[0].codigo).not.toBe(codigo)

  const { cuerpo: plantilla } = await pedir('POST', `${ruta}/plantilla`, { titulo: '  ' })
  // A blank title counts as none, and the original's is used without "(copia)".
  expect(plantilla).toMatchObject({ titulo: 'Mi quiz', plantilla: true, plantillaPropia: true })
  const [uno, dos] = plantilla.diapositivas
  // A template does renew its slide ids, so the link between slides has to be rewritten to the new
  // id; left as 'uno' it would point nowhere.
  expect([uno.id.length, dos.vinculadaA]).toEqual([10, uno.id])
  expect((await pedir('POST', `${ruta}/plantilla`, { titulo: 3 })).cuerpo.mensaje).toBe(
    '«titulo» debe ser un texto.',
  )

  const { cuerpo: demo } = await pedir('POST', '/api/presentaciones/demo-vupa/duplicar')
  // A copy of the demo keeps the plain title and loses the demo flag, which would otherwise make
  // it read-only.
  expect(demo.titulo).toBe(db.obtenerPresentacion('demo-vupa')?.titulo)
  expect(demo).not.toHaveProperty('demo')
})

test.each([
  ['PUT', 'demo-vupa', 'La demo no se edita: duplícala para hacerla tuya.'],
  ['PUT', 'plantilla-repaso', 'Las plantillas no se editan: duplícala para hacerla tuya.'],
  ['DELETE', 'demo-vupa', 'Las plantillas y la demo no se pueden borrar.'],
  ['DELETE', 'plantilla-repaso', 'Las plantillas y la demo no se pueden borrar.'],
])('lo de la casa no se toca: %s %s', async (metodo, id, mensaje) => {
  const { pedir } = await abrirServidor({ sinAuth: true })
  expect(await pedir(metodo, `/api/presentaciones/${id}`, {})).toMatchObject({
    estado: 403,
    cuerpo: { error: 'solo_lectura', mensaje },
  })
})

// An image inside the address is served and a local path redirects. Two slashes look like a path,
// but a browser would take them to another host, hence the 404.
test.each([
  [PNG, 200, 'image/png'],
  ['data:image/svg+xml;base64,PHN2Zy8+', 200, 'image/svg+xml'],
  ['/logos/a.png', 302, undefined],
  ['//ajeno.test/a.png', 404, undefined],
  ['https://ajeno.test/a.png', 404, undefined],
  ['data:image/gif;base64,R0lG', 404, undefined],
  [undefined, 404, undefined],
])('el logo «%s» contesta %i', async (logo, estado, tipo) => {
  const { pedir, db } = await abrirServidor({ sinAuth: true })
  const p = presentacion('p')
  // Written straight to the database, so the route is tested on its own, whatever the API would
  // accept when saving.
  db.guardarPresentacion({ ...p, ajustes: { ...p.ajustes, marca: { logo } } })
  const r = await pedir('GET', '/api/presentaciones/p/logo')
  expect(r.estado).toBe(estado)
  expect(r.cabeceras.location).toBe(estado === 302 ? logo : undefined)
  if (!tipo) return
  // An SVG can contain scripts; this policy keeps them from running if the logo is opened as a
  // page.
  expect(r.cabeceras).toMatchObject({
    'content-type': tipo,
    'cache-control': 'private, max-age=86400',
    'content-security-policy': "sandbox; default-src 'none'; style-src 'unsafe-inline'; img-src data:",
  })
})

// Whitespace counts as empty, and the second text is one character over the limit.
test.each([
  [{ texto: ' \n ' }, 400, 'Pega el texto o el CSV que quieres importar.'],
  [{ texto: 'a'.repeat(500_001) }, 413, 'El texto es demasiado largo.'],
])('lo que no se puede importar se dice (%#)', async (cuerpo, estado, mensaje) => {
  const { pedir } = await abrirServidor({ sinAuth: true })
  expect(await pedir('POST', '/api/importar', cuerpo)).toMatchObject({ estado, cuerpo: { mensaje } })
})

// Two formats, marked text and CSV, both detected without a formato. The 60,000 trailing commas
// must not become options or more questions.
test.each([
  '¿Capital de Francia?\n* París\n- Roma',
  // Una hoja pequeña con muchas celdas vacías.
  `¿Capital de Francia?,París,Roma,1${','.repeat(60_000)}`,
])('un texto pegado se vuelve preguntas sin guardar nada (%#)', async texto => {
  const { pedir, db } = await abrirServidor({ sinAuth: true })
  const { estado, cuerpo } = await pedir('POST', '/api/importar', { texto })
  expect([estado, cuerpo.diapositivas.length]).toEqual([200, 1])
  // The one presentation left is the demo: importing returned slides and stored nothing.
  expect([...db.listarPresentaciones(false)]).toHaveLength(1)
})
