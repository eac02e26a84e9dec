/** Las páginas de la web, como las usa quien aún no conoce Velmot. */
import { mkdir, mkdtemp, rm, symlink, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import type { Page } from 'playwright-core'
import { expect, onTestFinished, test } from 'vitest'
import { abrirNavegador, LETRA_DOBLE, problemasDeAcceso, textosCortados } from './navegador'
import { ESCRITORIO, entrarEn, MOVIL } from './personas'
import { arrancar } from './servidor'
import { montarCon } from './sitio'

/**
 * One site serves the whole file: the tests take the server address and the browser from it. The
 * two tests that need something else, a browser with larger letters or a server with its own
 * folder, open it themselves and close it when they end.
 */
const sitio = montarCon(arrancar)
const entrar = entrarEn(sitio)

/** En la portada, lo de más abajo se dibuja un poco después. */
const DIBUJADO_MS = 1800

/**
 * Opens a page in a browser context of its own, so cookies and stored choices from one visit can't
 * reach the next. Reduced motion is the default because positions and styles are read right after
 * loading; a test that needs the real scrolling has to ask for it.
 */
async function visitar(
  ruta: string,
  viewport = ESCRITORIO,
  reducedMotion: 'reduce' | 'no-preference' = 'reduce',
) {
  // With the base address set here, callers pass a bare path. A full address wins over it, which
  // is how about:blank and the second server of the installer test also go through this function.
  const contexto = await sitio.navegador.newContext({
    baseURL: sitio.servidor.base,
    reducedMotion,
    viewport,
  })
  // Registered before the page is loaded, so the context is closed even when the load itself
  // fails.
  onTestFinished(() => contexto.close())
  const pagina = await contexto.newPage()
  await pagina.goto(ruta)
  return pagina
}

/** En el selector pequeño se lee «EN» y se oye «English», que es como se llama. */
const REGLAS = { rules: { 'label-content-name-mismatch': { enabled: false } } }

// The unknown path is in the list so that the not-found page keeps the same rules as the rest.
// Each page is loaded once and then resized, so its layout has to adapt without a reload.
test.each(['/precios', '/ayuda', '/descarga', '/legal/cookies', '/legal/terminos', '/no-existe'])(
  '%s cabe en cualquier pantalla y no estorba a nadie',
  async ruta => {
    const pagina = await visitar(ruta)
    for (const viewport of [MOVIL, { width: 820, height: 1180 }, ESCRITORIO]) {
      await pagina.setViewportSize(viewport)
      expect(await problemasDeAcceso(pagina, REGLAS)).toEqual([])
      // The scroll width grows as soon as something sticks out sideways: at 820 wide, a box
      // reaching 850 would give 850. Equality therefore means that nobody has to scroll across.
      expect(await pagina.evaluate(() => document.documentElement.scrollWidth)).toBe(viewport.width)
    }
    // Si una hoja llegase antes que la de todos, las capas mandarían al revés.
    const titular = pagina.getByRole('heading', { level: 1 })
    expect(await titular.evaluate(h => Number(getComputedStyle(h).fontWeight))).toBeGreaterThanOrEqual(700)
    const ids = await pagina.locator('[id]').evaluateAll(todos => todos.map(({ id }) => id))
    // Keeps the ids whose first position is not their own: a, b, a leaves the second a. An empty
    // list means no repeats, which labels and in-page links depend on.
    expect(ids.filter((id, i) => ids.indexOf(id) !== i)).toEqual([])
  },
)

/** De cada plan, su nombre, su precio y adónde lleva su botón. */
const planes = async (pagina: Page) =>
  Promise.all(
    (await pagina.locator('article').all()).map(async tarjeta => {
      // Playwright refuses to read a locator that matches several elements, so a card must have
      // exactly one link, one heading and one bold price. A second link in a card breaks this
      // helper, not just one expectation.
      const boton = tarjeta.getByRole('link')
      const partes = [tarjeta.getByRole('heading'), tarjeta.locator('b'), boton]
      // The texts come back in the order of the list, whichever is read first. Collapsing white
      // space turns a name and its badge on separate lines into one text, such as «Pro
      // Recomendado».
      const textos = await Promise.all(
        partes.map(async parte => (await parte.innerText()).replace(/\s+/g, ' ')),
      )
      return [...textos, await boton.getAttribute('href')].join(' · ')
    }),
  )

test('los precios cambian con la forma de pago, y los botones, con la cuenta', async () => {
  const pagina = await visitar('/precios')
  const EMPRESA = 'Empresa · A medida · Hablemos · mailto:hola@velmot.example?subject=Velmot%20Empresa'
  expect(await planes(pagina)).toEqual([
    'Gratis · 0 US$ · Empieza gratis · /registro',
    'Pro Recomendado · 9,60 US$ · Elegir Pro · /registro?plan=pro',
    'Equipo · 23,20 US$ · Elegir Equipo · /registro?plan=equipo',
    EMPRESA,
  ])
  // The yearly view is the one shown on arrival, and its total is twelve times the monthly figure
  // on the card: 12 × 9,60 = 115,20.
  await pagina.getByText('115,20 US$ al año · provisional').waitFor()
  // The change is made with the keyboard alone: the arrow moves from yearly to monthly and must
  // choose it at once, with no further key.
  await pagina.getByLabel('Anual').focus()
  await pagina.keyboard.press('ArrowLeft')
  // The cards are read once, without retrying, so this text has to appear first; otherwise the
  // yearly prices could still be there.
  await pagina.getByText('Pagas mes a mes y cancelas cuando quieras.').waitFor()
  expect((await planes(pagina)).slice(1, 3)).toEqual([
    'Pro Recomendado · 12 US$ · Elegir Pro · /registro?plan=pro',
    'Equipo · 29 US$ · Elegir Equipo · /registro?plan=equipo',
  ])

  const dentro = (await entrar('Ada', '/precios')).pagina
  // Waits for the signed-in version for the same reason: planes takes whatever the cards say at
  // that moment, and a visitor's buttons would not match.
  await dentro.getByText('Tu plan', { exact: true }).waitFor()
  expect(await planes(dentro)).toEqual([
    'Gratis Tu plan · 0 US$ · Ir a mi panel · /app',
    'Pro Recomendado · 9,60 US$ · Cambiar a Pro · /app/cuenta/plan',
    'Equipo · 23,20 US$ · Cambiar a Equipo · /app/cuenta/plan',
    EMPRESA,
  ])
})

/** La página con sus guiones retenidos: `soltar` los deja llegar. */
async function visitarDespacio(ruta: string) {
  // Starts on a blank page so that the hold is in place before the real page asks for its first
  // script.
  const pagina = await visitar('about:blank')
  // The promise runs its callback immediately, so by the time this function returns, soltar is
  // already the real release and not this empty placeholder.
  let soltar = () => {}
  const llegan = new Promise<void>(resolver => {
    soltar = resolver
  })
  // Every script request waits on the same promise. One call to soltar lets all of them through,
  // and those asked for later pass without stopping.
  await pagina.route('**/*.js', async peticion => {
    await llegan
    await peticion.continue()
  })
  // The usual wait for the load event would never end, because the scripts it depends on are
  // released only after this function has returned.
  await pagina.goto(ruta, { waitUntil: 'commit' })
  return { pagina, soltar }
}

test('lo que se elige antes de que lleguen los guiones también cuenta', async () => {
  const precios = await visitarDespacio('/precios')
  // At this point the page is plain HTML. The click marks the option in the browser, and the
  // scripts must pick that choice up on arrival instead of going back to the yearly view.
  await precios.pagina.getByText('Mensual', { exact: true }).click()
  precios.soltar()
  await precios.pagina.getByText('Pagas mes a mes y cancelas cuando quieras.').waitFor()

  const portada = await visitarDespacio('/')
  const campo = portada.pagina.getByLabel('¿Tienes un código?')
  await campo.fill('123456')
  await campo.press('Enter')
  portada.soltar()
  await portada.pagina.getByText('Ese código no existe.').waitFor()
  // Both things done early must survive: the Enter, which gave the answer above, and the digits,
  // which end up grouped as 123 456.
  expect(await campo.inputValue()).toBe('123 456')

  const ayuda = await visitarDespacio('/ayuda')
  // El del pie: el de la cabecera se ve, hasta que llegan los estilos, también donde no cabe.
  const idioma = ayuda.pagina.getByRole('contentinfo').getByLabel('Idioma')
  await idioma.selectOption('de')
  ayuda.soltar()
  await ayuda.pagina.waitForURL('/de/ayuda')
  // Al volver atrás se queda: no la lleva otra vez a la alemana.
  await ayuda.pagina.goBack()
  await ayuda.pagina.getByRole('searchbox').fill('carrera')
  // The search works only once the scripts are running again, so this wait proves they are.
  // Reading the language before it could pass simply because nothing had run yet.
  await ayuda.pagina.getByText('1 artículo encontrado').waitFor()
  expect(await idioma.inputValue()).toBe('es')
})

test('con el teclado, el idioma solo cambia al elegirlo en la lista', async () => {
  const pagina = await visitar('/precios')
  // The page can hold more than one language selector, and which one is seen depends on the width;
  // the test takes the first visible one.
  const idioma = pagina.getByLabel('Idioma').filter({ visible: true }).first()
  for (const tecla of ['ArrowDown', 'f', 'End']) {
    await idioma.focus()
    await idioma.press(tecla)
    // An absence can't be waited for, so a wrong change of page gets a fixed time in which to show
    // itself.
    await pagina.waitForTimeout(200)
    // The key travels with the path so that a failure says which key moved the page.
    expect([tecla, new URL(pagina.url()).pathname]).toEqual([tecla, '/precios'])
    // Closes the list in case the key opened it; the next round must start from a closed selector.
    await pagina.keyboard.press('Escape')
  }
  // The first arrow opens the list, the second moves inside it and Enter confirms. Only that last
  // step may change the address.
  await idioma.press('ArrowDown')
  await pagina.keyboard.press('ArrowDown')
  await pagina.keyboard.press('Enter')
  await pagina.waitForURL('/de/precios')
})

test('un enlace lleva a su sitio de otra página, y atrás, al que se dejó', async () => {
  const pagina = await visitar('/precios', ESCRITORIO, 'no-preference')
  // Measures from the top of the window, not of the document, so two equal readings mean that the
  // section is seen at the same height.
  const arriba = (sitio: string) =>
    pagina.locator(sitio).evaluate(e => Math.round(e.getBoundingClientRect().top))
  await pagina.getByRole('link', { name: 'Funciones' }).first().click()
  await pagina.waitForURL('/#funciones')
  await pagina.waitForTimeout(DIBUJADO_MS)
  await expect.poll(() => arriba('#funciones')).toBe(72)

  const planes = pagina.getByRole('link', { name: 'Ver todos los planes' })
  await planes.scrollIntoViewIfNeeded()
  // Taken after scrolling the link into view, because that scroll moves the section. The click
  // then finds the link already visible and leaves this reading valid as the place to come back
  // to.
  const antes = await arriba('#precios')
  await planes.click()
  await pagina.waitForURL('/precios')
  await pagina.goBack()
  await pagina.waitForTimeout(DIBUJADO_MS)
  // Polled because the browser may restore the position in several steps while the page is still
  // growing.
  await expect.poll(() => arriba('#precios')).toBe(antes)
})

test('ni la cabecera ni el aviso de las cookies tapan el campo que tiene el foco', async () => {
  // Como se ve una ventana normal ampliada al 200 %.
  const pagina = await visitar('/registro', { width: 640, height: 360 })
  // Without the notice on screen there would be nothing at the bottom to cover a field, and the
  // checks below would prove little.
  await pagina.getByRole('region', { name: 'Aviso de cookies' }).waitFor()
  const seVe = () =>
    pagina.evaluate(() => {
      const campo = document.activeElement as HTMLElement
      const { left, top, width, bottom } = campo.getBoundingClientRect()
      // Asks the browser what is on top at two points in the middle of the field, 4 px inside its
      // upper and lower edges. A field from 300 to 340 is probed at 304 and 336; a header or
      // notice over either point is returned in its place.
      return [top + 4, bottom - 4].every(y => campo === document.elementFromPoint(left + width / 2, y))
    })
  const campos = ['Tu nombre', 'Correo electrónico', 'Contraseña', 'Educación', 'He leído']
  for (const campo of campos) {
    await pagina.getByLabel(campo).first().focus()
    expect([campo, await seVe()]).toEqual([campo, true])
  }
  await pagina.getByRole('button', { name: 'Crear cuenta' }).click()
  for (const campo of campos.slice(0, 3)) {
    // Sending the empty form lists the errors as links. Following one is another way of reaching a
    // field, and the jump must also leave it clear of the header and the notice.
    await pagina.getByRole('alert').getByRole('link', { name: campo }).click()
    expect([campo, await seVe()]).toEqual([campo, true])
  }
})

test('con la letra del navegador al doble, en un móvil estrecho no se corta nada', async () => {
  // The letter size is given when the browser is opened, so the shared one can't be used here.
  const navegador = await abrirNavegador(LETRA_DOBLE)
  onTestFinished(() => navegador.close())
  const pagina = await navegador.newPage({ viewport: { width: 360, height: 740 }, reducedMotion: 'reduce' })
  for (const ruta of ['/', '/precios', '/registro', '/de/ayuda', '/unirse']) {
    // This page doesn't come from visitar and has no base address, hence the full one.
    await pagina.goto(`${sitio.servidor.base}${ruta}`)
    expect(await textosCortados(pagina), ruta).toEqual([])
  }
})

test('mientras llega lo de una página, el pie no asoma', async () => {
  const { pagina } = await entrar('Luz', '/legal/cookies')
  // A handler that neither continues nor aborts leaves the request pending for good, which keeps
  // the page in its waiting state for as long as the test looks at it.
  await pagina.route(/api.(cuenta|publico)/, () => {})
  for (const ruta of ['/bienvenida', '/r/alguno']) {
    await pagina.goto(ruta)
    await pagina.getByRole('status').filter({ visible: true }).first().waitFor()
    const pie = await pagina.getByRole('contentinfo').boundingBox()
    // The footer must exist and start below the first screenful. If it had no box, the value would
    // be undefined and the comparison would fail.
    expect(pie?.y).toBeGreaterThanOrEqual(ESCRITORIO.height)
  }
})

test('el año del pie es el de quien mira', async () => {
  const pagina = await visitar('about:blank')
  // Only the browser's clock is changed, and before the page loads. A year written by the server
  // and left alone would not read 2031.
  await pagina.clock.setFixedTime('2031-06-01')
  await pagina.goto('/precios')
  await pagina.getByText('© 2031 Velmot').waitFor()
})

test('la ayuda se queda con lo que se busca; si falla, se puede intentar de nuevo', async () => {
  const pagina = await visitar('/ayuda#planes')
  await expect.poll(() => pagina.evaluate(() => scrollY)).toBeGreaterThan(1000)
  const articulos = pagina.locator('article')
  const buscador = pagina.getByRole('searchbox', { name: 'Buscar en la ayuda' })
  // The spaces around the word must not count: the search has to find the same as without them.
  // The next one also shows that the message quotes the text trimmed but with its capital letter.
  await buscador.fill(' carrera ')
  await pagina.getByText('1 artículo encontrado').waitFor()
  expect(await articulos.getByRole('heading').allTextContents()).toEqual(['Modos de juego'])
  await buscador.fill('Zanahoria ')
  await buscador.press('Enter')
  await pagina.getByText('No hay artículos con «Zanahoria».').waitFor()
  expect(await articulos.count()).toBe(0)

  const consola: string[] = []
  pagina.on('console', mensaje => mensaje.type() === 'error' && consola.push(mensaje.text()))
  // Breaks a function that the search goes through, so that the next text typed makes the page
  // fail for real. The original stays in the closure, and arreglar puts it back.
  await pagina.evaluate(() => {
    const { normalize } = String.prototype
    String.prototype.normalize = () => {
      throw new Error('se ha roto')
    }
    Object.assign(window, { arreglar: () => Object.assign(String.prototype, { normalize }) })
  })
  await buscador.fill('qr')
  await pagina.getByRole('alert').getByText('Vaya, esto no ha salido bien').waitFor()
  // The failure must stay inside the content: the main navigation is still there to leave by.
  await pagina.getByRole('navigation', { name: 'Principal', exact: true }).waitFor()
  expect(consola.join()).toContain('se ha roto')
  await pagina.evaluate('arreglar()')
  await pagina.getByRole('button', { name: 'Intentar de nuevo' }).click()
  await expect.poll(() => articulos.count()).toBe(9)
})

test('el instalador que se copia se ofrece y se baja; los demás aún no están', async () => {
  // En una carpeta suya: en la de la aplicación, otra prueba podría encontrárselo.
  const carpeta = await mkdtemp(join(tmpdir(), 'velmot-'))
  // Removing the folder deletes the links made below, not the build they point to.
  onTestFinished(() => rm(carpeta, { recursive: true }))
  // The server needs the built application beside it. Linking just these parts leaves out the
  // public folder, so it starts with no installers.
  for (const parte of ['.next', 'dist', 'next.config.mjs'])
    await symlink(resolve(parte), join(carpeta, parte))
  const { base, cerrar } = await arrancar({ VUPA_DIR: carpeta })
  onTestFinished(cerrar)
  const pagina = await visitar(`${base}/descarga`)
  expect(await pagina.getByText('Aún no disponible').count()).toBe(3)
  await pagina.getByText('Los instaladores aún no están publicados').waitFor()

  const descargas = join(carpeta, 'public', 'descargas')
  await mkdir(descargas, { recursive: true })
  // The file appears while the server is running. A reload must be enough to offer it, so the list
  // can't be fixed at start-up.
  await writeFile(join(descargas, 'Velmot Setup 0.1.0.exe'), 'instalador')
  // Runs before the page's own scripts on the next load, so it takes effect with the reload. With
  // userAgentData gone, the system must be worked out from the text, and the result doesn't depend
  // on the machine running the test.
  await pagina.addInitScript(() => {
    Object.defineProperty(navigator, 'userAgentData', { value: undefined })
    Object.defineProperty(navigator, 'userAgent', { value: 'Mozilla/5.0 (Windows NT 10.0; Win64; x64)' })
  })
  await pagina.reload()
  await pagina.getByText('Parece que usas Windows.').waitFor()
  // Down from three to two: copying one installer enables its own system and no other.
  expect(await pagina.getByText('Aún no disponible').count()).toBe(2)
  // The wait is set up before the click so that a quick download can't be missed; it is awaited
  // afterwards.
  const descarga = pagina.waitForEvent('download')
  await pagina.getByRole('link', { name: 'Descargar para Windows' }).first().click()
  expect((await descarga).suggestedFilename()).toBe('Velmot Setup 0.1.0.exe')
  expect(await (await pagina.request.get((await descarga).url())).text()).toBe('instalador')
})
