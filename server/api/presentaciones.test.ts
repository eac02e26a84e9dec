import { expect, test } from 'vitest'
import { presentacion } from '../db/datos-de-prueba'
import { abrirServidor } from './servidor-de-prueba'

const PNG = `data:image/png;base64,${Buffer.from('imagen').toString('base64')}`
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
const busqueda = { id: 'caza', tipo: 'busqueda', titulo: 'Caza', pistas: [{ id: 'p1', nombre: 'Patio' }] }

test('una presentación se crea, se guarda a trozos, se lista y se borra', async () => {
  const { pedir } = await abrirServidor({ sinAuth: true })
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
  expect(guardada).toMatchObject({ id: nueva.id, titulo: 'Té', diapositivas: nueva.diapositivas })
  expect((await pedir('GET', ruta)).cuerpo).toEqual(guardada)
  const demasiadas = Array.from({ length: 101 }, (_, i) => sondeo(`${i}`))
  expect(await pedir('PUT', ruta, { diapositivas: demasiadas })).toMatchObject({
    estado: 400,
    cuerpo: { error: 'datos_invalidos' },
  })
  expect((await pedir('GET', ruta)).cuerpo).toEqual(guardada)

  const lista = (await pedir('GET', '/api/presentaciones')).cuerpo
  expect(lista.map((p: { id: string }) => p.id)).toEqual(['demo-vupa', nueva.id])
  const plantillas = (await pedir('GET', '/api/presentaciones?plantillas=1')).cuerpo
  expect(plantillas).toHaveLength(15)

  expect((await pedir('DELETE', ruta)).cuerpo).toEqual({ ok: true })
  expect(await pedir('GET', ruta)).toMatchObject({ estado: 404, cuerpo: { error: 'no_encontrada' } })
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

  for (const cuerpo of [archivo.cuerpo, { presentacion: archivo.cuerpo }]) {
    const copia = (await pedir('POST', '/api/presentaciones/importar', cuerpo)).cuerpo
    expect(copia.id).not.toBe(p.id)
    expect(copia.diapositivas[0].pistas[0].codigo).not.toBe(p.diapositivas[0].pistas[0].codigo)
  }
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
  expect(doble.diapositivas.map((d: { id: string }) => d.id)).toEqual(['uno', 'dos', 'caza'])
  expect(doble.diapositivas[2].pistas[0].codigo).not.toBe(codigo)

  const { cuerpo: plantilla } = await pedir('POST', `${ruta}/plantilla`, { titulo: '  ' })
  expect(plantilla).toMatchObject({ titulo: 'Mi quiz', plantilla: true, plantillaPropia: true })
  const [uno, dos] = plantilla.diapositivas
  expect([uno.id.length, dos.vinculadaA]).toEqual([10, uno.id])
  expect((await pedir('POST', `${ruta}/plantilla`, { titulo: 3 })).cuerpo.mensaje).toBe(
    '«titulo» debe ser un texto.',
  )

  const { cuerpo: demo } = await pedir('POST', '/api/presentaciones/demo-vupa/duplicar')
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
  db.guardarPresentacion({ ...p, ajustes: { ...p.ajustes, marca: { logo } } })
  const r = await pedir('GET', '/api/presentaciones/p/logo')
  expect(r.estado).toBe(estado)
  expect(r.cabeceras.location).toBe(estado === 302 ? logo : undefined)
  if (!tipo) return
  expect(r.cabeceras).toMatchObject({
    'content-type': tipo,
    'cache-control': 'private, max-age=86400',
    'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; img-src data:",
  })
})

test.each([
  [{ texto: ' \n ' }, 400, 'Pega el texto o el CSV que quieres importar.'],
  [{ texto: 'a'.repeat(500_001) }, 413, 'El texto es demasiado largo.'],
])('lo que no se puede importar se dice (%#)', async (cuerpo, estado, mensaje) => {
  const { pedir } = await abrirServidor({ sinAuth: true })
  expect(await pedir('POST', '/api/importar', cuerpo)).toMatchObject({ estado, cuerpo: { mensaje } })
})

test('un texto pegado se vuelve preguntas sin guardar nada', async () => {
  const { pedir, db } = await abrirServidor({ sinAuth: true })
  const texto = '¿Capital de Francia?\n* París\n- Roma'
  const { estado, cuerpo } = await pedir('POST', '/api/importar', { texto })
  expect([estado, cuerpo.diapositivas.length]).toEqual([200, 1])
  expect(db.listarPresentaciones(false)).toHaveLength(1)
})
