/** Lo que se escribe en el editor no se pierde, pase lo que pase alrededor. */
import { once } from 'node:events'
import type { BrowserContext } from 'playwright-core'
import { beforeAll, expect, onTestFinished, test } from 'vitest'
import { montar } from './montaje'
import { abrirServidor, arrancar } from './servidor'
import { montarSitio } from './sitio'

const sitio = montarSitio()
let html: string
beforeAll(async () => {
  const { guion } = await montar('pruebas/guardado.tsx')
  html = `<!doctype html><html lang="es"><body><script>${guion.replaceAll('</script', '<\\/script')}</script>`
})

const entrar = ({ request }: BrowserContext) =>
  request.post('/api/cuenta/entrar', { data: { correo: 'luz@correo.es', contrasena: 'una clave larga' } })

/** Otra pestaña con la misma presentación. */
async function abrir(contexto: BrowserContext, id: string) {
  const pagina = await contexto.newPage()
  await pagina.goto(`/editor?id=${id}`)
  const titulo = pagina.getByLabel('Título')
  await titulo.waitFor()
  return { pagina, titulo, estado: () => pagina.locator('output').innerText() }
}

/** Una presentación nueva, abierta por quien ha entrado en su cuenta. */
async function editar({ base } = sitio.servidor) {
  const contexto = await sitio.navegador.newContext({ baseURL: base })
  onTestFinished(() => contexto.close())
  await contexto.route('**/editor?*', r => r.fulfill({ contentType: 'text/html; charset=utf-8', body: html }))
  await entrar(contexto)
  const { id } = await (await contexto.request.post('/api/presentaciones', { data: { titulo: '' } })).json()
  const guardada = async () => (await contexto.request.get(`/api/presentaciones/${id}`)).json()
  return { contexto, id, guardada, ...(await abrir(contexto, id)) }
}
const esperar = (que: () => Promise<string>) => expect.poll(que, { timeout: 20_000 })

test('el servidor se para y vuelve', async () => {
  const servidor = await abrirServidor()
  onTestFinished(servidor.cerrar)
  const { titulo, estado, guardada } = await editar(servidor)
  servidor.proceso.kill()
  await once(servidor.proceso, 'exit')
  await titulo.fill('Los planetas')
  await esperar(estado).toMatch(/^error: No hay conexión con Velmot/)
  await titulo.fill('Los planetas y el Sol')
  const { port } = new URL(servidor.base)
  onTestFinished((await arrancar({ PORT: port, VUPA_DB: servidor.rutaDb })).cerrar)
  await esperar(estado).toBe('guardado:')
  expect((await guardada()).titulo).toBe('Los planetas y el Sol')
})

test('la sesión se cierra en otra pestaña', async () => {
  const { contexto, pagina, titulo, estado, guardada } = await editar()
  await contexto.request.post('/api/cuenta/salir')
  await titulo.fill('Los planetas')
  await esperar(estado).toMatch(/^error: Tu sesión se ha cerrado/)
  expect(new URL(pagina.url()).pathname).toBe('/editor')
  await entrar(contexto)
  await pagina.evaluate(() => dispatchEvent(new Event('focus')))
  await esperar(estado).toBe('guardado:')
  expect((await guardada()).titulo).toBe('Los planetas')
})

test('las fotos no caben, y luego sí', async () => {
  const { pagina, titulo, estado, guardada } = await editar()
  await pagina.getByLabel('Fotos').fill('20')
  await titulo.fill('Los planetas')
  await esperar(estado).toMatch(/^error: .+ Quita alguna imagen/)
  await pagina.getByLabel('Fotos').fill('2')
  await esperar(estado).toBe('guardado:')
  expect(await guardada()).toMatchObject({
    titulo: 'Los planetas',
    diapositivas: [{ id: 'f0' }, { id: 'f1' }],
  })
})

test('la pestaña se cierra a media palabra', async () => {
  const { pagina, titulo, guardada } = await editar()
  pagina.on('dialog', d => d.accept())
  await titulo.fill('Los plan')
  await pagina.close({ runBeforeUnload: true })
  await esperar(async () => (await guardada()).titulo).toBe('Los plan')
})

test('con la misma abierta dos veces se elige una versión, y ninguna se pierde sin decirlo', async () => {
  const { contexto, id, pagina, titulo, estado, guardada } = await editar()
  const otra = await abrir(contexto, id)
  await titulo.fill('Los planetas')
  await esperar(estado).toBe('guardado:')
  await otra.titulo.fill('Las estrellas')
  await esperar(otra.estado).toMatch(/^error: .+ otra versión/)
  expect((await guardada()).titulo).toBe('Los planetas')
  await otra.pagina.getByRole('button', { name: 'Esta' }).click()
  await esperar(otra.estado).toBe('guardado:')
  expect((await guardada()).titulo).toBe('Las estrellas')

  await titulo.fill('Los planetas y el Sol')
  await esperar(estado).toMatch(/^error: .+ otra versión/)
  await pagina.getByRole('button', { name: 'La otra' }).click()
  await esperar(() => titulo.inputValue()).toBe('Las estrellas')
})
