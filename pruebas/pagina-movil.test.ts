/** Cómo llega la página a los móviles: ligera, en su idioma, y entera aunque el servidor se ponga al día. */
import type { Page } from 'playwright-core'
import { expect, onTestFinished, test } from 'vitest'
import { nuevaDiapositiva } from '@/components/comun/diapos'
import { verDescarga } from './descarga'
import { DIAPOSITIVAS } from './rondas'
import { entrarEnSala, montarSitio } from './sitio'

/**
 * Opens the phone pages in a real browser against a running server and checks what gets
 * downloaded, what is shown and where a dead end leads. The site from montarSitio is shared, while
 * abrir gives a test its own browser context, closed when that test ends, and notes the language
 * files asked for. Slides go in through servidor.presentar, whose PIN leads to the room.
 */
const sitio = montarSitio()

/** Una página de los móviles, y los idiomas cuyos textos ha pedido. */
async function abrir({ ruta = '/unirse', locale = 'es-ES' } = {}) {
  const contexto = await sitio.navegador.newContext({ locale })
  onTestFinished(() => contexto.close())
  const pagina = await contexto.newPage()
  const pedidos: string[] = []
  // Listens before goto, so the language that comes with the page counts too. A path like
  // /movil/es-… adds "es"; one that doesn't match adds nothing.
  pagina.on('request', r => pedidos.push(...(/\/movil\/(\w\w)-/.exec(r.url())?.slice(1) ?? [])))
  await pagina.goto(`${sitio.servidor.base}${ruta}`)
  return { pagina, pedidos }
}
async function elegir(pagina: Page, idioma: string) {
  await pagina.getByRole('button', { name: 'Idioma y accesibilidad' }).click()
  await pagina.getByText(idioma).click()
}
const titulo = (pagina: Page, texto: string) => pagina.getByLabel(texto, { exact: true }).waitFor()

test('hasta poder dar el apodo bajan ocho archivos, y de la letra solo la que se ve', async () => {
  const { pin } = await sitio.servidor.presentar(DIAPOSITIVAS.slice(0, 1))
  const { rutas, KB, sinLetra } = await verDescarga(sitio.navegador, `${sitio.servidor.base}/j/${pin}`)
  const letra = rutas.flatMap(ruta => /(\w+)-\S+woff2$/.exec(ruta)?.[1] ?? [])
  expect(letra.sort()).toEqual(['fredoka', 'inter', 'logo'])
  expect(rutas.length).toBeLessThanOrEqual(8)
  expect(sinLetra).toBeLessThanOrEqual(160)
  expect(KB).toBeLessThanOrEqual(250)
})

test('cada móvil baja su idioma; el que se elige llega después, y hasta entonces siguen los textos de antes', async () => {
  const { pagina, pedidos } = await abrir()
  // Does nothing until the held request arrives; from then on, calling it lets that request
  // through.
  let soltar = () => {}
  await pagina.route('**/movil/en-*', async r => {
    await new Promise<void>(resolver => {
      soltar = resolver
    })
    await r.continue()
  })
  await elegir(pagina, 'English')
  // Waiting for "en" to be asked for comes first: the Spanish title seen next then proves that the
  // old texts stay while the new ones are held back.
  await expect.poll(() => pedidos).toEqual(['es', 'en'])
  await titulo(pagina, 'Escribe el Código Velmot')
  soltar()
  await titulo(pagina, 'Type the Velmot code')
})

test('un archivo que ya no está recarga la página una vez, y sin él se sigue', async () => {
  const { pagina, pedidos } = await abrir()
  await pagina.route('**/movil/fr-*', r => r.fulfill({ status: 404 }))
  let cargas = 0
  // abrir has already waited for the first load, so this counts reloads alone.
  pagina.on('load', () => cargas++)
  await elegir(pagina, 'Français')
  await expect.poll(() => cargas).toBe(1)
  await titulo(pagina, 'Escribe el Código Velmot')
  // At least three requests for French, yet still one reload: failing again afterwards must not
  // start a loop.
  expect(pedidos.filter(idioma => idioma === 'fr').length).toBeGreaterThan(2)
  expect(cargas).toBe(1)
})

test('en la sala llega, aparte, lo que hará falta para jugar y para responder, y solo eso', async () => {
  const diapositivas = DIAPOSITIVAS.filter(d => d.tipo === 'sondeo' || d.tipo === 'dibujo')
  const { pin } = await sitio.servidor.presentar(diapositivas, { juego: 'pulsador' })
  const { pagina } = await abrir()
  const partes: string[] = []
  pagina.on('requestfinished', r =>
    partes.push(...(/\/movil\/(Respuesta\w+|Pulsador)-/.exec(r.url())?.slice(1) ?? [])),
  )
  // Sin esperar a la hora que le toque.
  await pagina.addInitScript(() => {
    // Init scripts run before the page's own code, on navigations from here on. The goto below
    // gets the fixed value; the page abrir left open does not.
    Math.random = () => 0
  })
  await pagina.goto(`${sitio.servidor.base}/j/${pin}`)
  await pagina.getByLabel('Tu apodo').fill('Ana')
  await pagina.getByRole('button', { name: '¡Entrar!' }).click()
  // The whole list is compared, in order, so a separate Respuesta part for the poll slide would
  // make this fail as well.
  await expect.poll(() => partes).toEqual(['Pulsador', 'RespuestaDibujo'])
})

test('un código que no vale dice por qué, y sin red no es culpa del código', async () => {
  const { pagina } = await abrir()
  const probar = async (motivo: RegExp) => {
    await pagina.getByLabel('Escribe el Código Velmot', { exact: true }).fill('123456')
    await pagina.keyboard.press('Enter')
    await pagina.getByText(motivo).waitFor()
  }
  await probar(/^Ese código no existe/)
  // Same page and same code as before; just the network changes, so the new message can't be
  // blamed on the code.
  await pagina.context().setOffline(true)
  await probar(/^No hay conexión/)
})

test.each([
  ['/j/12', 'es-ES', 'Ese código no existe', 'Escribir el código'],
  ['/j/999999', 'fr-FR', 'Ce code n’existe pas', 'Saisir un autre code'],
  ['/reto/ninguno', 'en-GB', 'We can’t find this challenge', 'Type the code'],
  ['/pista/ninguna', 'pt-PT', 'Este QR não é de nenhuma pista', 'Escrever o código'],
])(
  '%s, que no lleva a nada, lo dice también en su título y deja seguir',
  async (ruta, locale, dicho, seguir) => {
    const { pagina } = await abrir({ ruta, locale })
    await pagina.getByRole('heading', { name: dicho }).waitFor()
    // The text goes into the pattern as it stands: a row with a question mark or brackets would
    // need escaping. The .* leaves room for the rest of the sentence.
    expect(await pagina.title()).toMatch(RegExp(`^${dicho}.* · Velmot$`))
    await pagina.getByRole('link', { name: seguir }).click()
    await pagina.waitForURL('**/unirse')
  },
)

test('con la letra del navegador al doble, ninguna palabra corta se parte', async () => {
  const opciones = ['Marte', 'Júpiter', 'Mercurio'].map((texto, i) => ({ id: `o${i}`, texto }))
  const pregunta = { ...nuevaDiapositiva('sondeo'), titulo: '¿Cuál es el planeta más grande?', opciones }
  const { pin, orden } = await sitio.servidor.presentar([pregunta])
  const pagina = await entrarEnSala(sitio, pin, 'Ana')
  await pagina.setViewportSize({ width: 360, height: 740 })
  const navegador = await pagina.context().newCDPSession(pagina)
  // 32 px is double the usual default of 16. The setting goes through the DevTools protocol, so
  // this test needs a Chromium browser.
  await navegador.send('Page.setFontSizes', { fontSizes: { standard: 32 } })
  await orden('siguiente')
  await pagina.getByRole('button', { name: /Marte/ }).waitFor()
  const partidas = await pagina.evaluate(() => {
    const textos = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
    const rotas: string[] = []
    for (let nodo = textos.nextNode(); nodo; nodo = textos.nextNode())
      for (const { 0: palabra, index } of nodo.textContent?.matchAll(/[\p{L}\d]+/gu) ?? []) {
        // A word is a run of letters and digits, so breaking at a space or a hyphen is allowed.
        const trozo = document.createRange()
        trozo.setStart(nodo, index)
        trozo.setEnd(nodo, index + palabra.length)
        // A range has a rectangle for each line it touches. Tops of 100.2 and 100.4 both round to
        // 100, one line; 100 and 138 mean the word was split. Text for screen readers is left out,
        // since nobody sees it broken.
        const renglones = new Set([...trozo.getClientRects()].map(r => Math.round(r.top)))
        if (renglones.size > 1 && !nodo.parentElement?.closest('.sr-only')) rotas.push(palabra)
      }
    return rotas
  })
  expect(partidas).toEqual([])
})
