/** Lo que se escribe en el editor no se pierde, pase lo que pase alrededor. */
import { once } from 'node:events'
import type { BrowserContext } from 'playwright-core'
import { expect, onTestFinished, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { abrirServidor, arrancar } from './servidor'
import { montarSitio } from './sitio'

const sitio = montarSitio()
const PUT = '**/api/presentaciones/*'

const entrar = ({ request }: BrowserContext) =>
  request.post('/api/cuenta/entrar', { data: { correo: 'luz@correo.es', contrasena: 'una clave larga' } })

/** El editor en una pestaña más. */
async function abrir(contexto: BrowserContext, id: string) {
  const pagina = await contexto.newPage()
  await pagina.goto(`/editar/${id}`)
  const boton = (name: string) => pagina.getByRole('button', { name, exact: true })
  return {
    pagina,
    boton,
    pregunta: pagina.getByRole('textbox', { name: 'Pregunta' }),
    aviso: (hasText: string) => pagina.getByRole('alert').filter({ hasText }).waitFor(),
    async guardado() {
      // Hasta salir del campo, puede hablar de lo de antes.
      await pagina.evaluate(() => (document.activeElement as HTMLElement).blur())
      await pagina.getByText('Guardado', { exact: true }).waitFor()
    },
  }
}

const nube = (id: string, campos: object = {}) =>
  ({ id, tipo: 'nube', titulo: id, tiempo: null, puntos: 0, maxPalabras: 1, ...campos }) as Diapositiva

/** Una presentación nueva, abierta por quien ha entrado en su cuenta. */
async function editar(diapositivas = [nube('Una')], { base } = sitio.servidor) {
  const contexto = await sitio.navegador.newContext({ baseURL: base, viewport: { width: 1280, height: 800 } })
  onTestFinished(() => contexto.close())
  await entrar(contexto)
  const { id } = await (await contexto.request.post('/api/presentaciones', { data: { diapositivas } })).json()
  const guardadas = async () => {
    const { diapositivas } = await (await contexto.request.get(`/api/presentaciones/${id}`)).json()
    return diapositivas.map((d: Diapositiva) => d.titulo)
  }
  return { contexto, id, guardadas, ...(await abrir(contexto, id)) }
}

test('el servidor se para y vuelve', async () => {
  const servidor = await abrirServidor()
  onTestFinished(servidor.cerrar)
  const { pregunta, aviso, guardado, guardadas } = await editar(undefined, servidor)
  await pregunta.waitFor()
  servidor.proceso.kill()
  await once(servidor.proceso, 'exit')
  await pregunta.fill('¿Qué planeta?')
  await aviso('No hay conexión con Velmot')
  await pregunta.fill('¿Qué planeta visitarías?')
  const { port } = new URL(servidor.base)
  onTestFinished((await arrancar({ PORT: port, VUPA_DB: servidor.rutaDb })).cerrar)
  await guardado()
  expect(await guardadas()).toEqual(['¿Qué planeta visitarías?'])
})

test('la respuesta se pierde: se repite, y no se toma por otra versión', async () => {
  const { contexto, pregunta, aviso, guardado, guardadas } = await editar()
  await pregunta.waitFor()
  await contexto.route(PUT, async ruta => {
    await ruta.fetch()
    await ruta.abort()
  })
  await pregunta.fill('¿Qué planeta?')
  await aviso('No hay conexión con Velmot')
  expect(await guardadas()).toEqual(['¿Qué planeta?'])
  await pregunta.fill('¿Qué planeta visitarías?')
  await contexto.unroute(PUT)
  await guardado()
  expect(await guardadas()).toEqual(['¿Qué planeta visitarías?'])
})

test('la sesión se cierra en otra pestaña', async () => {
  const { contexto, pagina, pregunta, boton, aviso, guardado, guardadas } = await editar()
  await pregunta.waitFor()
  await contexto.request.post('/api/cuenta/salir')
  await pregunta.fill('¿Qué planeta?')
  await aviso('desde otra pestaña')
  expect(pagina.url()).toContain('/editar/')
  await entrar(contexto)
  await boton('Guardar ahora').click()
  await guardado()
  expect(await guardadas()).toEqual(['¿Qué planeta?'])
})

test('las fotos no caben; sin la última, sí', async () => {
  const imagen = `data:image/png;base64,${'A'.repeat(500_000)}`
  const fotos = Array.from({ length: 16 }, (_, i) => nube(`Foto ${i}`, { imagen }))
  const { pagina, pregunta, boton, aviso, guardado, guardadas } = await editar(fotos)
  const elegir = async (accion: string) => {
    await boton('Más acciones para Foto 0').first().click()
    await pagina.getByRole('menuitem', { name: accion }).click()
  }
  await elegir('Duplicar')
  await aviso('Quita alguna imagen')
  await elegir('Borrar')
  await pagina.getByRole('dialog').getByRole('button', { name: 'Borrar' }).click()
  await guardado()

  // Con tantas, una palabra pesa poco, de ida y de vuelta.
  const respuesta = pagina.waitForResponse(PUT)
  await pregunta.fill('Esta')
  const { requestBodySize, responseBodySize } = await (await respuesta).request().sizes()
  expect(Math.max(requestBodySize, responseBodySize)).toBeLessThan(2000)
  await guardado()
  const titulos = await guardadas()
  expect([titulos.length, titulos.includes('Esta')]).toEqual([16, true])
})

test('la pestaña se cierra a media palabra', async () => {
  const { pagina, pregunta, guardadas } = await editar()
  pagina.on('dialog', d => d.accept())
  await pregunta.fill('¿Qué plan')
  await pagina.close({ runBeforeUnload: true })
  await expect.poll(guardadas).toEqual(['¿Qué plan'])
})

test('dos páginas escriben a la vez: se suma, y solo se pregunta por lo que cambian las dos', async () => {
  const { contexto, id, pagina, pregunta, boton, guardado, guardadas } = await editar([
    nube('Una'),
    nube('Otra'),
  ])
  const otra = await abrir(contexto, id)
  await otra.pregunta.waitFor()
  await pregunta.fill('Una, de aquí')
  await guardado()
  await otra.pagina.locator('[data-fila="Otra"]').click()
  await otra.pregunta.fill('Otra, de allí')
  await otra.guardado()
  expect(await guardadas()).toEqual(['Una, de aquí', 'Otra, de allí'])

  // Esta página aún no ha visto lo de la otra.
  await pagina.locator('[data-fila="Otra"]').click()
  await pregunta.fill('Otra, de aquí')
  await pagina.getByRole('alert').getByRole('button', { name: 'Ver las dos' }).click()
  const versiones = pagina.getByRole('dialog')
  expect(await versiones.locator('textarea').evaluateAll(campos => campos.map(c => c.textContent))).toEqual(
    expect.arrayContaining(['Otra, de aquí', 'Otra, de allí']),
  )
  expect(await guardadas()).toEqual(['Una, de aquí', 'Otra, de allí'])
  await boton('Quedarme con las dos').click()
  await guardado()
  expect(await guardadas()).toEqual(['Una, de aquí', 'Otra, de allí', 'Otra, de aquí'])
  expect(await pregunta.inputValue()).toBe('Otra, de aquí')
})

test('lo que el servidor guarda de otra forma no pasa por otra versión', async () => {
  const foto = { id: 'Foto', tipo: 'foto', titulo: 'Foto', reto: '' } as Diapositiva
  const pista = { id: 'p', nombre: 'Pista 1', caza: 'foto' }
  const busqueda = {
    id: 'Pistas',
    tipo: 'busqueda',
    titulo: 'Pistas',
    pistas: [pista],
  } as unknown as Diapositiva
  const { contexto, id, pagina, guardado } = await editar([foto, busqueda, nube('Otra')])
  const ruta = `/api/presentaciones/${id}`
  const campo = (name: string) => pagina.getByRole('tabpanel').getByRole('textbox', { name, exact: true })
  async function escribir(reto: string, nombre: string, pareja: string) {
    await pagina.getByRole('tab', { name: 'Diapositiva' }).click()
    for (const fila of ['Pistas', 'Foto']) {
      await pagina.locator(`[data-fila="${fila}"]`).click()
      if (fila === 'Pistas') await campo('Nombre').fill(nombre)
      await campo('Qué hay que fotografiar').fill(reto)
    }
    await pagina.getByRole('tab', { name: 'Aspecto' }).click()
    await pagina.getByRole('radio', { name: pareja, exact: true }).check({ force: true })
    await pagina.getByRole('tab', { name: 'Ajustes' }).click()
    await campo('Título').fill(nombre)
    await guardado()
    expect(await campo('Título').inputValue()).toBe(nombre)
  }
  await escribir('Algo  amarillo\no azul ', '', 'Celeste')
  const { diapositivas } = await (await contexto.request.get(ruta)).json()
  await contexto.request.put(ruta, {
    data: { diapositivas: diapositivas.with(2, nube('Otra', { titulo: 'De allí' })) },
  })
  await escribir('Algo rojo', 'Colores', 'Violeta')
  expect(await (await contexto.request.get(ruta)).json()).toMatchObject({
    titulo: 'Colores',
    diapositivas: [
      { reto: 'Algo rojo' },
      { pistas: [{ nombre: 'Colores', retoFoto: 'Algo rojo' }] },
      { titulo: 'De allí' },
    ],
  })
})

test('con la pregunta abierta, otra página quita esa opción: confirmarlo no quita otra', async () => {
  const opciones = ['a', 'b', 'c'].map(id => ({ id, texto: id }))
  const lista = { ...nube('Una'), tipo: 'sondeo', opciones } as Diapositiva
  const { contexto, id, pregunta, boton, pagina, guardado } = await editar([lista, nube('Otra')])
  await pregunta.waitFor()
  const data = { diapositivas: [{ ...lista, opciones: opciones.slice(1) }, nube('Otra')] }
  await contexto.request.put(`/api/presentaciones/${id}`, { data })
  await pagina.locator('[data-fila="Otra"]').click()
  await pregunta.fill('Otra más')
  await pagina.locator('[data-fila="Una"]').click()
  await boton('Quitar Opción A').click()
  const quedan = pagina.getByRole('textbox', { name: /^Opción/, includeHidden: true })
  await expect.poll(() => quedan.count()).toBe(2)
  await boton('Quitar').click()
  await guardado()
  expect(await quedan.count()).toBe(2)
})

test('la pestaña se cierra mientras lo anterior va de camino: lo último también llega', async () => {
  const { contexto, pagina, pregunta, guardadas } = await editar()
  await pregunta.waitFor()
  pagina.on('dialog', d => d.accept())
  await contexto.route(PUT, async ruta => {
    const respuesta = await ruta.fetch()
    await new Promise(sigue => setTimeout(sigue, 5000))
    await ruta.fulfill({ response: respuesta }).catch(() => {})
  })
  await pregunta.fill('¿Qué plan')
  await expect.poll(guardadas).toEqual(['¿Qué plan'])
  await pregunta.fill('¿Qué planeta visitarías?')
  await pagina.close({ runBeforeUnload: true })
  await expect.poll(guardadas).toEqual(['¿Qué planeta visitarías?'])
})

test('irse del editor espera a que se guarde; si no se puede, nada se pierde sin preguntar', async () => {
  const { contexto, pagina, id, pregunta, boton, guardado, guardadas } = await editar()
  await pagina.goto('/app/presentaciones')
  await boton('Más acciones para Presentación sin título').first().click()
  await pagina.getByRole('menuitem', { name: 'Editar' }).click()
  await pregunta.waitFor()
  const salidas = {
    enlace: () => pagina.getByRole('link', { name: 'Velmot · Inicio' }).click(),
    atras: async () => {
      await pregunta.press('End') // el navegador solo se deja parar si alguien ha tocado la página
      await pagina.evaluate(() => history.back())
    },
    presentar: () => boton('Presentar').click(),
  }
  await contexto.route(PUT, ruta => ruta.fulfill({ status: 413, json: { mensaje: 'Pesa demasiado.' } }))
  for (const [nombre, salir] of Object.entries(salidas)) {
    await pregunta.fill(`Por ${nombre}`)
    await salir()
    await boton('Seguir aquí').click()
    await expect.poll(() => pagina.url()).toContain(`/editar/${id}`)
    expect(await pregunta.inputValue()).toBe(`Por ${nombre}`)
  }
  await contexto.unroute(PUT)
  await boton('Guardar ahora').click()
  await guardado()

  await contexto.route(PUT, ruta => ruta.abort())
  await pregunta.fill('Vuelve la red')
  await salidas.enlace()
  await boton('Seguir aquí').waitFor()
  await contexto.unroute(PUT)
  await boton('Seguir aquí').waitFor({ state: 'hidden' })
  expect([pagina.url(), await guardadas()]).toEqual([expect.stringContaining('/editar/'), ['Vuelve la red']])

  await pregunta.fill('A última hora')
  await salidas.atras()
  await pagina.getByRole('heading', { name: 'Mis presentaciones' }).waitFor()
  expect(await guardadas()).toEqual(['A última hora'])

  await pagina.evaluate(() => history.forward())
  await contexto.route(PUT, ruta => ruta.abort())
  await pregunta.fill('Esto no hace falta')
  await salidas.atras()
  await boton('Salir sin guardar').click()
  await pagina.getByRole('heading', { name: 'Mis presentaciones' }).waitFor()
  expect(await guardadas()).toEqual(['A última hora'])
})

test('con una sala abierta de antes de los cambios, «Presentar» pregunta si volver a ella o abrir otra', async () => {
  const { pagina, pregunta, boton, guardado, id } = await editar()
  await boton('Presentar').click()
  await boton('Abrir la sala').click()
  await pagina.waitForURL(/pin=\d{6}/)
  const sala = pagina.url()
  await pagina.goto(`/editar/${id}`)
  await boton('Presentar').click()
  await pagina.waitForURL(sala)
  await pagina.goto(`/editar/${id}`)
  await pregunta.fill('Otra')
  await guardado()
  await boton('Presentar').click()
  await boton('Abrir una nueva').click()
  await boton('Abrir la sala').waitFor()
  await pagina.reload()
  await boton('Volver a la sala').click()
  await pagina.waitForURL(sala)
  await boton('Empezar').waitFor()
})
