/** Un reto en móviles de verdad: del enlace a la revancha, con mala red y volviendo otro día. */
import Sqlite from 'better-sqlite3'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import type { FormatoReto, RetoCreado } from '#shared/retos'
import { peticionesA } from '../server/api/peticiones-de-prueba'
import { quiz } from '../server/sesiones/sala-de-prueba'
import { problemasDeAcceso } from './navegador'
import { abrirMovil, montarSitio } from './sitio'

const sitio = montarSitio()
const boton = (movil: Page, name: string | RegExp) => movil.getByRole('button', { name })
/**
 * Returns the wait itself, so every call has to be awaited; without that the test would move on
 * before the heading appears.
 */
const titulo = (movil: Page, name: string | RegExp) => movil.getByRole('heading', { name }).waitFor()

/**
 * The ids are the texts themselves, which lets the right answer be written by its name.
 */
const CAPITAL: Diapositiva = {
  ...quiz('capital', { titulo: '¿Capital de España?' }),
  tipo: 'eleccion',
  opciones: ['Madrid', 'París'].map(texto => ({ id: texto, texto })),
  correctas: ['Madrid'],
  multiple: false,
}
/**
 * The picture travels inside the slide, so showing it needs neither a file nor the network.
 */
const PUNTO =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='
const PULPOS = quiz('pulpos', { titulo: 'Los pulpos tienen tres corazones' })

/**
 * Creates the presentation and then the challenge, which needs its id. The third default slide
 * repeats the first under another id, so that the two are told apart.
 */
async function retar(
  formato: FormatoReto = '1v1',
  diapositivas = [PULPOS, CAPITAL, { ...PULPOS, id: 'otra' }],
): Promise<RetoCreado> {
  const { base, cookie } = sitio.servidor
  const crear = async (ruta: string, datos: object) =>
    (await peticionesA(base)('POST', ruta, datos, { cookie })).cuerpo
  const datos = { tipo: 'reto', titulo: 'Del mar', diapositivas }
  const { id: presentacionId } = await crear('/api/presentaciones', datos)
  return crear('/api/retos', { presentacionId, formato })
}

/**
 * Opens a new phone for each player and returns it only after the greeting, when the entry has
 * been accepted.
 */
async function entrar({ ruta }: RetoCreado, nombre: string, equipo?: string) {
  const movil = await abrirMovil(sitio, ruta)
  await movil.getByLabel('Tu nombre').fill(nombre)
  if (equipo) await movil.getByText(equipo).click()
  await boton(movil, 'Entrar al reto').click()
  await titulo(movil, `¡Hola, ${nombre}!`)
  return movil
}

async function elegir(movil: Page, respuesta: string) {
  await boton(movil, respuesta).click()
  await boton(movil, 'Enviar').click()
}
async function contestar(movil: Page, respuesta: string) {
  // The button that leads on is «Empezar» before the first question and «Pregunta 2 de 3» and the
  // like after it; one pattern serves both.
  await boton(movil, /Empezar|Pregunta \d de/).click()
  await elegir(movil, respuesta)
}

/** Como si todo lo del reto hubiera pasado ese tiempo antes. */
function envejecer({ token }: RetoCreado, dias: number) {
  // Writes straight to the database that the server has open; the timeout waits up to five seconds
  // if it is locked.
  const archivo = new Sqlite(sitio.servidor.rutaDb, { timeout: 5000 })
  const antes = (columna: string) =>
    `${columna} = strftime('%Y-%m-%dT%H:%M:%fZ', ${columna}, '-${dias} days')`
  // Both dates move by the same amount, so the challenge seems older but keeps the same length of
  // life. They are rewritten in the text format they already had.
  archivo.prepare(`UPDATE retos SET ${antes('creado')}, ${antes('caduca')} WHERE token = ?`).run(token)
  const jugadores = 'UPDATE reto_jugadores SET abierta_en = abierta_en - ? WHERE reto_id IN'
  // This column holds milliseconds, so a day is subtracted as 86 400 000. Where it is null, it
  // stays null.
  archivo.prepare(`${jugadores} (SELECT id FROM retos WHERE token = ?)`).run(dias * 86_400_000, token)
  archivo.close()
}

test('uno contra uno: a uno la red le pierde contestaciones, la otra sigue al día siguiente', async () => {
  const reto = await retar()
  const ana = await entrar(reto, 'Ana')
  const leo = await abrirMovil(sitio, reto.ruta)
  const perdidas = new Set<string>()
  // El servidor recibe lo pedido, pero la primera contestación no llega nunca.
  await leo.route('**/api/retos/*/*', async r => {
    // Address and body together identify a request. The first time, it reaches the server and its
    // answer is thrown away; an identical repeat goes through. The server must therefore accept
    // the repeat without entering Leo or counting his answer twice.
    const pedido = r.request().url() + r.request().postData()
    if (perdidas.has(pedido)) return r.continue()
    perdidas.add(pedido)
    await r.fetch()
    await r.abort()
  })
  await leo.getByLabel('Tu nombre').fill('Leo')
  // In these two steps the person presses again. When answering, elegir presses just once, so the
  // page has to repeat the sending by itself.
  for (const paso of ['Entrar al reto', 'Empezar']) {
    await boton(leo, paso).click()
    await leo.getByText('No hay conexión. Comprueba la Wi‑Fi').waitFor()
    await boton(leo, paso).click()
  }
  await elegir(leo, 'Verdadero')
  await titulo(leo, '¡Correcto!')
  await contestar(leo, 'París')
  await leo.getByText('La respuesta era: Madrid').waitFor()
  await contestar(leo, 'Falso')
  await titulo(leo, '¡Has terminado!')

  await contestar(ana, 'Verdadero')
  // Ana opens the second question and leaves without answering. A day later its time is long over,
  // so the next one she answers is the third.
  await boton(ana, 'Pregunta 2 de 3').click()
  await titulo(ana, '¿Capital de España?')
  await ana.close()
  envejecer(reto, 1)
  // The same context keeps what the phone had stored, which is how the page recognises Ana.
  const otroDia = await ana.context().newPage()
  await otroDia.goto(reto.ruta)
  await titulo(otroDia, 'Sigue donde lo dejaste, Ana')
  await contestar(otroDia, 'Verdadero')

  // Ana wins with two right, the first and the third, against one for Leo, who got only the first.
  await titulo(otroDia, '¡Has ganado!')
  expect((await otroDia.locator('.lucide-trophy').boundingBox())?.width).toBe(84)
  await titulo(leo, 'Gana Ana')
  await boton(leo, 'Revancha').click()
  await leo.getByText('No hay conexión').waitFor()
  await boton(leo, 'Revancha').click()
  await leo.waitForURL(url => url.pathname !== reto.ruta)
  await leo.getByLabel('Tu nombre').waitFor()
  expect(await leo.getByLabel('Tu nombre').inputValue()).toBe('Leo')
  await boton(otroDia, 'Revancha').click()
  // The lost request, its repeat and Ana's own must all lead to one rematch, not to several.
  await otroDia.waitForURL(leo.url())
})

test('con el enlace caducado ya no se espera a nadie: lo jugado vale, y hay revancha', async () => {
  const reto = await retar('1v1', [PULPOS])
  // Leo enters but never plays, and only Ana's phone is kept.
  const [ana] = [await entrar(reto, 'Ana'), await entrar(reto, 'Leo')]
  await boton(ana, 'Ajustes')
    .or(ana.getByRole('button', { name: /Idioma/ }))
    .first()
    .click()
  const ajustes = ana.getByRole('dialog')
  // Waits until the settings are drawn; a count of zero taken earlier would prove nothing.
  await ajustes.getByRole('switch').first().waitFor()
  expect(await ajustes.getByText('Necesito más tiempo').count()).toBe(0)
  await ana.keyboard.press('Escape')
  await contestar(ana, 'Verdadero')
  await titulo(ana, '¡Has terminado!')
  envejecer(reto, 8)
  // Ana's page isn't reloaded: it has to find out by itself that the wait is over.
  await titulo(ana, '¡Has ganado!')
  await boton(ana, 'Revancha').click()
  await ana.getByLabel('Tu nombre').waitFor()
})

test('una consulta que salió antes de entrar y llega después no devuelve al formulario', async () => {
  const ana = await abrirMovil(sitio, (await retar()).ruta)
  await ana.clock.install()
  // Reloading makes the page set its timers on the controlled clock, so the periodic query goes
  // out when the test decides.
  await ana.reload()
  await ana.getByLabel('Tu nombre').fill('Ana')
  let soltar = () => {}
  const retenida = new Promise<void>(resolver => {
    soltar = resolver
  })
  const consulta = ana.waitForResponse(r => r.request().method() === 'GET')
  await ana.route(
    '**/api/retos/*',
    async r => {
      // The answer is fetched before the wait, so it describes the moment when Ana had not entered
      // yet, and is delivered after she has. Only one query is held; the following ones pass.
      const response = await r.fetch()
      await retenida
      await r.fulfill({ response })
    },
    { times: 1 },
  )
  await ana.clock.fastForward(5000)
  await boton(ana, 'Entrar al reto').click()
  await titulo(ana, '¡Hola, Ana!')
  soltar()
  // The late answer must have arrived in full before checking that the page still offers to start.
  await (await consulta).finished()
  await boton(ana, 'Empezar').click()
  await titulo(ana, PULPOS.titulo)
})

test('por parejas: cada equipo suma lo de sus dos personas, y quien llega tarde solo mira', async () => {
  const reto = await retar('2v2')
  const [ana, leo] = [await entrar(reto, 'Ana', 'Equipo A'), await entrar(reto, 'Leo', 'Equipo B')]
  const eva = await entrar(reto, 'Eva', 'Equipo A')
  // Con el suyo lleno, va al otro sin tener que elegirlo.
  const luz = await entrar(reto, 'Luz')
  await luz.getByText('Juegas en Equipo B').waitFor()
  for (const [movil, tercera] of [
    [ana, 'Verdadero'],
    [leo, 'Falso'],
    [eva, 'Verdadero'],
    [luz, 'Falso'],
  ] as const)
    for (const respuesta of ['Verdadero', 'Madrid', tercera]) {
      await contestar(movil, respuesta)
      // Waits for a result before going on. The very last answer can lead directly to the final
      // board, hence the third alternative.
      await movil.getByText(/¡Correcto!|No era esa|Gana Equipo A/).waitFor()
    }
  for (const movil of [ana, eva]) await titulo(movil, '¡Tu equipo gana!')
  expect(await problemasDeAcceso(eva)).toEqual([])
  await titulo(leo, 'Gana Equipo A')
  const tarde = await abrirMovil(sitio, reto.ruta)
  await titulo(tarde, 'Este reto ya está completo')
  // The teams are listed by place: A got its six answers right, and B four of six.
  expect(await tarde.getByRole('region').allTextContents()).toEqual([
    expect.stringMatching(/^Equipo A, Puesto 1\d+ ptsAna\d+ ptsEva/),
    expect.stringMatching(/^Equipo B, Puesto 2/),
  ])
})

test('lo elegido sale solo antes de que acabe el tiempo; si el final no llega, se repite cada vez menos', async () => {
  const reto = await retar()
  const ana = await entrar(reto, 'Ana')
  await ana.clock.install()
  // Desde aquí, para ella el tiempo solo pasa cuando se le dice.
  await ana.clock.pauseAt((await ana.evaluate(() => Date.now())) + 5000)
  await boton(ana, 'Empezar').click()
  await boton(ana, 'Verdadero').click()
  // Half a second before the twenty are up, the chosen option must have been sent without pressing
  // «Enviar».
  await ana.clock.fastForward(19_500)
  await titulo(ana, '¡Correcto!')

  let envios = 0
  await ana.route('**/responder', async r => {
    envios++
    // El sexto llega, pero se pierde la contestación.
    if (envios === 6) await r.fetch()
    return envios > 6 ? r.continue() : r.abort()
  })
  await boton(ana, 'Pregunta 2 de 3').click()
  await titulo(ana, '¿Capital de España?')
  await ana.clock.fastForward(20_000)
  // The waits between attempts, in seconds. One second before each ends, the count must not have
  // moved; the last second brings the next attempt. The first five never arrive, the sixth loses
  // its answer and the seventh gets through.
  for (const [n, espera] of [2, 4, 8, 15, 15].entries()) {
    await expect.poll(() => envios).toBe(n + 1)
    // The message shows that the failure has been handled; moving the clock earlier could skip the
    // next wait.
    await ana.getByText('No hay conexión').waitFor()
    await ana.clock.fastForward((espera - 1) * 1000)
    expect(envios).toBe(n + 1)
    await ana.clock.fastForward(1000)
  }
  await expect.poll(() => envios).toBe(6)
  await ana.getByText('No hay conexión').waitFor()
  await ana.clock.fastForward(15_000)
  await titulo(ana, 'Se acabó el tiempo')
  await ana.clock.resume()

  await boton(ana, 'Pregunta 3 de 3').click()
  await titulo(ana, PULPOS.titulo)
  await ana.clock.fastForward(10_000)
  // Ten of the twenty seconds have gone by and nothing new has been sent.
  expect(envios).toBe(7)
  envejecer(reto, 8)
  await ana.clock.fastForward(10_000)
  await ana.getByText('Este reto ha caducado. Pide una revancha').waitFor()
  await ana.clock.fastForward(60_000)
  await ana.reload()
  await ana.getByText('Este reto ha caducado. Pide una revancha').waitFor()
  expect(await boton(ana, 'Verdadero').isDisabled()).toBe(true)
  // The eighth sending found the challenge expired. Neither another minute nor the reload may
  // produce a ninth.
  expect(envios).toBe(8)
})

test('con una imagen, las cuatro opciones se ven enteras en un móvil corriente', async () => {
  const opciones = ['Evaporación', 'Condensación', 'Sublimación', 'Fusión'].map(texto => ({
    id: texto,
    texto,
  }))
  const d = {
    ...CAPITAL,
    titulo: '¿Cómo se llama el paso del agua de líquido a gas?',
    imagen: PUNTO,
    opciones,
  }
  const movil = await entrar(await retar('1v1', [{ ...d, correctas: ['Fusión'] } as Diapositiva]), 'Ana')
  await movil.setViewportSize({ width: 390, height: 844 })
  await boton(movil, 'Empezar').click()
  // Inside this test the name hides the shared site, so that one is used only before this line.
  const sitio = async (name: string) => (await boton(movil, name).boundingBox()) ?? { y: 0, height: 0 }
  const ultima = await sitio('Fusión')
  // The lower edge of the last option must lie above the send button, which reads «Elige una
  // opción» until something is chosen. An option at 640 and 56 high ends at 696, so the button has
  // to start further down.
  expect(ultima.y + ultima.height).toBeLessThan((await sitio('Elige una opción')).y)
  await movil.close()
})
