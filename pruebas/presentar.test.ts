/** Quien presenta, en un navegador de verdad: abre la sala, la lleva con el teclado, la recupera y la releva. */
import { expect, test } from 'vitest'
import type { Fase } from '#shared/sesion'
import { problemasDeAcceso } from './navegador'
import { DIAPOSITIVAS } from './rondas'
import { montarSitio } from './sitio'

const DEMO = '/presentar/demo-vupa'

const sitio = montarSitio()

/** Apostando, cada pregunta se prepara diez segundos, y no tres: da tiempo a probar algo en ellos. */
const CON_CALMA = 'Apuesta'

/** El concurso de prueba, aún sin sala. */
async function abrirDemo(juego?: string) {
  const contexto = await sitio.navegador.newContext({ reducedMotion: 'reduce' })
  // The cookie comes as `name=value`. Splitting keeps just the first two pieces, so the value must
  // not contain another equals sign.
  const [name = '', value = ''] = sitio.servidor.cookie.split('=')
  await contexto.addCookies([{ name, value, url: sitio.servidor.base }])
  const pagina = await contexto.newPage()
  await pagina.goto(sitio.servidor.base + DEMO)
  if (juego) await pagina.getByRole('radio', { name: juego }).check()
  return { contexto, pagina }
}
/** Cada una es otro ordenador, con la sala recién abierta. */
async function abrirSala(juego?: string) {
  const { contexto, pagina } = await abrirDemo(juego)
  await pagina.getByRole('button', { name: 'Abrir la sala' }).click()
  // The code reaches the address once the room is open. Waiting for its six digits is what makes
  // the cast to string below hold.
  await pagina.waitForURL(/pin=\d{6}/)
  return { contexto, pagina, pin: new URL(pagina.url()).searchParams.get('pin') as string }
}
/** Lo que se ve en cada fase y en ninguna otra. */
const PANTALLAS: Record<Fase, string> = {
  sala: '.sala-espera',
  preparacion: '.preparacion',
  pregunta: '[data-fase="pregunta"]',
  resultados: '[data-fase="resultados"]',
  marcador: '.marcador',
  podio: '.podio, .podio-sin-nadie',
  cerrada: '.cierre',
}
/**
 * Three keys that mean the same: go forward. The full round takes turns with them.
 */
const AVANZAR = ['ArrowRight', 'PageDown', ' ']

test('una ronda entera solo con el teclado, y cada fase la puede seguir cualquiera', async () => {
  const { contexto, pagina, pin } = await abrirSala()
  const ana = sitio.servidor.pantalla()
  expect(await ana.pedir('participante:unirse', { pin, apodo: 'Ana' })).toMatchObject({ ok: true })
  await expect.poll(() => ana.vista?.fase).toBe('sala')
  const revisadas = new Set<Fase>()
  // Checks accessibility once per phase. It first waits for the page to show the phase Ana's view
  // is in, reading that view again on every attempt because it can change meanwhile.
  async function revisar() {
    await expect.poll(() => pagina.locator(PANTALLAS[ana.vista.fase]).isVisible()).toBe(true)
    const { fase } = ana.vista
    if (revisadas.has(fase)) return
    const problemas = await problemasDeAcceso(pagina)
    // Una pregunta se abre sola, quizá mientras se mira cómo se prepara: se verá en la siguiente.
    if (ana.vista.fase !== fase) return
    expect(problemas, fase).toEqual([])
    revisadas.add(fase)
  }

  // One key per turn until the podium. `paso` rotates the keys: turn 0 presses the right arrow,
  // turn 1 page down, turn 2 space, turn 3 the arrow again. The first question is the exception,
  // where `r` is pressed instead.
  for (let paso = 0; ana.vista.fase !== 'podio'; paso++) {
    await revisar()
    const { fase, indice } = ana.vista
    const revela = fase === 'pregunta' && indice === 0
    // Nadie decide cerrarla en su primer segundo: ahí no se le hace caso.
    if (fase === 'pregunta') await pagina.waitForTimeout(1000)
    // Por deprisa que se llegue a una pregunta, los mandos se quitan de encima.
    if (fase === 'pregunta' && indice === 1)
      await pagina.locator('.barra[data-asomada="false"]').waitFor({ state: 'attached' })
    await pagina.keyboard.press(revela ? 'r' : (AVANZAR[paso % AVANZAR.length] as string))
    // Phase and index are compared together, since either may change alone. Without this wait the
    // next turn could read the old view and press a key too early.
    await expect.poll(() => `${ana.vista.fase} ${ana.vista.indice}`).not.toBe(`${fase} ${indice}`)
  }
  await revisar()
  // «Presentar» quizá es ya para otra clase: no le enseña los nombres de esta.
  const otra = await contexto.newPage()
  await otra.goto(sitio.servidor.base + DEMO)
  await otra.getByRole('dialog', { name: '¿Volver a la sala abierta?' }).getByText('Abrir una nueva').click()
  await otra.getByRole('button', { name: 'Abrir la sala' }).waitFor()
  await otra.close()
  // From the podium, `t` asks about closing the room. Ana being sent out confirms that it reached
  // the participants, and the check that follows covers the last phase, `cerrada`.
  await pagina.keyboard.press('t')
  await pagina.getByRole('dialog').getByRole('button', { name: 'Cerrar la sala' }).press('Enter')
  await expect.poll(() => ana.eventos).toContain('participante:fuera')
  await revisar()
  await pagina.reload()
  await pagina.getByRole('link', { name: 'Ver el informe' }).waitFor()
  // `revisar` can return without recording a phase, so this comparison is what proves that all the
  // phases in `PANTALLAS` were checked. A new phase there must be reached by this round too.
  expect([...revisadas].sort()).toEqual(Object.keys(PANTALLAS).sort())
  await contexto.close()
})

test('sin ver la pantalla: cada paso se oye, y el foco espera en el siguiente', async () => {
  const { contexto, pagina } = await abrirDemo(CON_CALMA)
  // Waits for the text to be in a status region, not for it to be visible: these messages are
  // meant to be heard.
  const oir = (texto: string | RegExp) =>
    pagina.getByRole('status').filter({ hasText: texto }).waitFor({ state: 'attached' })
  // Never moves the focus: it waits until the page has put it on the named button, and only then
  // presses Enter. Using `click` or `focus` here would leave nothing proven about where the focus
  // waits.
  const pulsar = async (nombre: string) => {
    const boton = pagina.getByRole('button', { name: nombre })
    await expect.poll(() => boton.evaluate(b => b === document.activeElement)).toBe(true)
    await pagina.keyboard.press('Enter')
  }
  // The one place where the test sets the focus itself; from here on the page has to carry it from
  // step to step.
  await pagina.getByRole('button', { name: 'Abrir la sala' }).focus()
  await pulsar('Abrir la sala')
  await pagina.waitForURL(/pin=\d{6}/)
  const pin = new URL(pagina.url()).searchParams.get('pin') as string
  // The code is announced digit by digit: 123456 must be heard as «1 2 3 4 5 6».
  await oir([...pin].join(' '))
  await sitio.servidor.pantalla().pedir('participante:unirse', { pin, apodo: 'Ana' })
  await oir('1 persona en la sala')
  await pulsar('Empezar')
  await oir(/^Pregunta 1 de \d+\. .*Opción A: /)
  await pulsar('Pregunta 2')
  await oir(/^Pregunta 2 de /)
  // Relies on the ten seconds of preparation: with a shorter countdown the question could open by
  // itself before the button is pressed.
  await pulsar('Abrir respuestas')
  await oir(/^Opción A: /)
  await contexto.close()
})

test('al recargar se vuelve a la sala; al lanzar de nuevo, la anterior sigue hasta que se abre la otra', async () => {
  const { contexto, pagina, pin } = await abrirSala()
  const ana = sitio.servidor.pantalla()
  await ana.pedir('participante:unirse', { pin, apodo: 'Ana' })
  const enSala = () => pagina.getByText('1 persona dentro').waitFor()
  await pagina.reload()
  await enSala()
  // Without the code in the address the page must still find the room that is open.
  await pagina.goto(sitio.servidor.base + DEMO)
  await enSala()

  await pagina.goto(`${sitio.servidor.base}${DEMO}?nuevo=1`)
  await pagina.getByRole('button', { name: 'Abrir la sala' }).waitFor()
  // The `nuevo` parameter is used up on arrival. If it stayed in the address, the reload below
  // would ask for a new room again instead of returning to Ana's.
  expect(new URL(pagina.url()).search).toBe('')
  await pagina.reload()
  await enSala()
  // Asking for a new room has not sent anybody out yet; that happens further down, when the new
  // one is really opened.
  expect(ana.eventos).not.toContain('participante:fuera')

  await pagina.goto(`${sitio.servidor.base}${DEMO}?nuevo=1`)
  await pagina.getByRole('button', { name: 'Abrir la sala' }).click()
  await expect.poll(() => ana.eventos).toContain('participante:fuera')
  await contexto.close()
})

test('lanzar de nuevo dice antes cuánta gente hay en la tarea que termina', async () => {
  const { contexto, pagina } = await abrirDemo()
  await pagina.getByRole('radio', { name: 'A tu ritmo' }).check()
  await pagina.getByText('También termina si cierras Velmot').waitFor()
  await pagina.getByRole('button', { name: 'Abrir la sala' }).click()
  await pagina.waitForURL(/pin=\d{6}/)
  const pin = new URL(pagina.url()).searchParams.get('pin') as string
  await sitio.servidor.pantalla().pedir('participante:unirse', { pin, apodo: 'Ana' })
  // Ana's entry has been acknowledged by now, so the warning has one person to count.
  await pagina.goto(`${sitio.servidor.base}${DEMO}?nuevo=1`)
  await pagina.getByText('termina tu sala «A tu ritmo», con 1 persona dentro').waitFor()
  await contexto.close()
})

test('un doble clic es un solo paso', async () => {
  const { contexto, pagina, pin } = await abrirSala(CON_CALMA)
  const ana = sitio.servidor.pantalla()
  await ana.pedir('participante:unirse', { pin, apodo: 'Ana' })
  await pagina.getByText('1 persona dentro').waitFor()
  // Each row is a button and the place where a double click on it must leave the session. If both
  // clicks counted, «Pregunta 2» would go past `preparacion 1`.
  for (const [boton, donde] of [
    ['Empezar', 'pregunta 0'],
    ['Pregunta 2', 'preparacion 1'],
    ['Abrir respuestas', 'pregunta 1'],
  ]) {
    const paso = pagina.getByRole('button', { name: boton })
    await paso.waitFor()
    // La barra se asoma con el ratón.
    await pagina.mouse.move(100, 100)
    await pagina.mouse.move(200, 200)
    await paso.dblclick({ delay: 50 })
    const lugar = () => `${ana.vista.fase} ${ana.vista.indice}`
    await expect.poll(lugar).toBe(donde)
    // Reaching the right place is not enough: a second click could take effect later. The pause
    // gives it time to show, and is far shorter than the ten seconds after which preparation ends
    // by itself.
    await pagina.waitForTimeout(700)
    expect(lugar()).toBe(donde)
  }
  // A second start sent to the server would have left this message on screen, even with the
  // session in the right place.
  expect(await pagina.getByText('La sesión ya ha empezado.').count()).toBe(0)
  await contexto.close()
})

test('ninguna tecla deja a medias una pregunta ni acaba la sesión por sí sola', async () => {
  const { contexto, pagina, pin } = await abrirSala(CON_CALMA)
  const ana = sitio.servidor.pantalla()
  await ana.pedir('participante:unirse', { pin, apodo: 'Ana' })
  await pagina.getByText('1 persona dentro').waitFor()
  // En un móvil de pie el lienzo es pequeño, y el dedo no. Está a la vista sin tocar nada.
  await pagina.setViewportSize({ width: 360, height: 740 })
  const empezar = pagina.getByRole('button', { name: 'Empezar' })
  // The button must be taller than 43 px and begin above 740 − 43 = 697. One 44 px high starting
  // at 696 just fits. While it has no box the value is undefined, which fails and is polled again.
  await expect.poll(async () => (await empezar.boundingBox())?.height).toBeGreaterThan(43)
  await expect.poll(async () => (await empezar.boundingBox())?.y).toBeLessThan(740 - 43)
  await pagina.setViewportSize({ width: 1280, height: 720 })
  for (const [tecla, donde] of [
    ['ArrowRight', 'pregunta 0'],
    ['ArrowRight', 'preparacion 1'],
    ['ArrowRight', 'pregunta 1'],
  ] as const) {
    await pagina.keyboard.press(tecla)
    await expect.poll(() => `${ana.vista.fase} ${ana.vista.indice}`).toBe(donde)
    // Ana's view can change before the presenter's page does, so the page has to catch up before
    // the next key.
    await pagina.locator(PANTALLAS[ana.vista.fase]).waitFor()
  }
  // Going back and ending both ask first. After the three dialogs have been opened and dismissed,
  // the session must still be in `pregunta 1`.
  for (const tecla of ['ArrowLeft', 'PageUp', 't']) {
    await pagina.keyboard.press(tecla)
    await pagina.getByRole('dialog').waitFor()
    // Una pulsación de más es seguir.
    await pagina.keyboard.press(' ')
    await pagina.getByRole('dialog').waitFor({ state: 'hidden' })
  }
  expect(`${ana.vista.fase} ${ana.vista.indice}`).toBe('pregunta 1')

  // También en un móvil caben todos los mandos, y se lee lo que se pregunta: cabe en una línea.
  for (const width of [320, 390, 568]) {
    await pagina.setViewportSize({ width, height: 568 })
    // Collects the labels of the buttons that stick out on either side, so a failure says which
    // ones. A button without a label gives `null`, which still makes the list non-empty.
    const fuera = await pagina.locator('.barra button').evaluateAll(botones =>
      botones.flatMap(b => {
        const { left, right } = b.getBoundingClientRect()
        return left < 0 || right > innerWidth ? b.ariaLabel : []
      }),
    )
    expect(fuera, `${width}`).toEqual([])
  }
  await pagina.setViewportSize({ width: 360, height: 740 })
  await pagina.keyboard.press('t')
  const titulo = await pagina.getByRole('heading', { name: '¿Terminar la sesión?' }).boundingBox()
  expect(titulo?.height).toBeLessThan(40)
  await contexto.close()
})

test('con dos manos en la sala, una pregunta solo vale para el momento en que se hizo', async () => {
  const { contexto, pagina, pin } = await abrirSala()
  // The presenter's token is kept by the browser under the room's code. With it, `otra` joins the
  // same room as a second presenter.
  const tokenPresentador = await pagina.evaluate(p => localStorage.getItem(`vupa:presentador:${p}`), pin)
  const otra = sitio.servidor.pantalla()
  await otra.pedir('presentador:unirse', { pin, tokenPresentador })
  const ana = sitio.servidor.pantalla()
  // Each row has the key that opens a question, its title, and something done elsewhere that
  // leaves it without sense. In the first, Ana comes in, so nobody is starting without people; the
  // question goes and the room stays unstarted, which the second row needs in order to start it.
  for (const [tecla, titulo, hacer] of [
    ['ArrowRight', '¿Empezar sin nadie?', () => ana.pedir('participante:unirse', { pin, apodo: 'Ana' })],
    [
      't',
      '¿Terminar la sesión?',
      async () => {
        await otra.pedir('presentador:empezar', { pin })
        // Debajo acaba una cuenta atrás, y terminar sigue siendo lo mismo.
        await pagina.locator(PANTALLAS.pregunta).waitFor()
        // Moving from preparation to the question must not close this dialog. Only the end of the
        // session, on the next line, takes away its reason.
        expect(await pagina.getByRole('dialog').isVisible()).toBe(true)
        await otra.pedir('presentador:terminar', { pin })
      },
    ],
  ] as const) {
    await pagina.keyboard.press(tecla)
    const pregunta = pagina.getByRole('dialog', { name: titulo })
    await pregunta.waitFor()
    await hacer()
    // Nobody answers the dialog: it has to leave by itself.
    await pregunta.waitFor({ state: 'hidden' })
    // Un momento más, ni un toque ni una tecla que iban a ella llegan a los mandos.
    await pagina.locator('.confirmar-mandos[open]').waitFor({ state: 'detached' })
  }
  await contexto.close()
})

test('el mando del móvil lleva la sala; con otro código no manda', async () => {
  const { contexto, pagina, pin } = await abrirSala()
  const token = await pagina.evaluate(p => localStorage.getItem(`vupa:presentador:${p}`), pin)
  const presenta = sitio.servidor.pantalla()
  await presenta.pedir('presentador:unirse', { pin, tokenPresentador: token })
  await expect.poll(() => presenta.vista).toBeDefined()
  // Just the path and query of the remote's address are kept, to be joined to the test server's
  // own base.
  const { pathname, search } = new URL((presenta.vista as unknown as { urlMando: string }).urlMando)

  // A page opened straight from the browser has its own context, so the phone carries no session
  // cookie: the address alone must let it lead the room.
  const movil = await sitio.navegador.newPage({ viewport: { width: 390, height: 844 } })
  await movil.goto(sitio.servidor.base + pathname + search)
  // Tumbado, el código cabe, y lo que viene después se ve entero o no se ve.
  const despues = movil.locator('.mando-despues > span')
  const vistos = new Set<number>()
  // Goes through 29 heights, from 260 to 400 px, and notes how much of the text is visible,
  // rounded to twentieths. A ratio of 0.98 counts as 1, but 0.5 would add a third value to the
  // set. Getting exactly 0 and 1 means that both cases occurred and that it was never cut in half.
  for (let height = 260; height <= 400; height += 5) {
    await movil.setViewportSize({ width: 568, height })
    vistos.add(
      await despues.evaluate(
        texto =>
          new Promise<number>(si =>
            new IntersectionObserver(([e]) => si(Math.round((e?.intersectionRatio ?? 0) * 20) / 20)).observe(
              texto,
            ),
          ),
      ),
    )
  }
  expect([...vistos].sort()).toEqual([0, 1])
  expect(await movil.locator('.mando > section').evaluate(s => s.scrollWidth - s.clientWidth)).toBe(0)
  await movil.setViewportSize({ width: 390, height: 844 })
  await movil.getByRole('button', { name: 'Empezar' }).click()
  const pregunta = movil.getByRole('dialog', { name: '¿Empezar sin nadie?' })
  await pregunta.waitFor()
  // Entra alguien cuando el dedo ya va hacia «Esperar»: la pregunta se va, y lo que toca no es «Empezar».
  const caja = await movil.getByRole('button', { name: 'Esperar' }).boundingBox()
  // Left without `await` on purpose: the observer has to be watching before Ana joins. In the same
  // change that brings «1 persona», it looks at what lies under a point 30 px inside where
  // «Esperar» was. Looking later, from the test, could miss a button that was there for an
  // instant.
  const tocado = movil.evaluate(
    ({ x, y }) =>
      new Promise<boolean>(si =>
        new MutationObserver((_, vigia) => {
          if (!document.body.textContent?.includes('1 persona')) return
          vigia.disconnect()
          si(document.elementFromPoint(x, y)?.closest('button') != null)
        }).observe(document.body, { subtree: true, childList: true, characterData: true }),
      ),
    { x: (caja?.x ?? 0) + 30, y: (caja?.y ?? 0) + 30 },
  )
  await sitio.servidor.pantalla().pedir('participante:unirse', { pin, apodo: 'Ana' })
  // False means that the finger would have landed on no button at all, neither «Empezar» nor any
  // other.
  expect(await tocado).toBe(false)
  await pregunta.waitFor({ state: 'hidden' })
  // With Ana inside there is no question any more: one press starts the session, and both the
  // phone and the big screen must show it.
  await movil.getByRole('button', { name: 'Empezar' }).click()
  await movil.getByText('1 de 7').first().waitFor()
  await pagina.getByText('Pregunta 1 de 7').first().waitFor()

  // Same room and same path, with only the token changed.
  await movil.goto(`${sitio.servidor.base}${pathname}?t=otro`)
  await movil.getByText(/Este mando no es válido/).waitFor()
  await movil.close()
  await contexto.close()
})

test('el ensayo se lleva con el teclado, también cuando el móvil espera palabras', async () => {
  const { base, cookie, presentar } = sitio.servidor
  const { presenta } = await presentar(
    ['nube', 'sondeo'].flatMap(id => DIAPOSITIVAS.find(d => d.id === id) ?? []),
  )
  const contexto = await sitio.navegador.newContext({ reducedMotion: 'reduce' })
  const [name = '', value = ''] = cookie.split('=')
  await contexto.addCookies([{ name, value, url: base }])
  const pagina = await contexto.newPage()
  await pagina.goto(`${base}/ensayo/${presenta.vista.presentacion.id}`)
  const movil = pagina.frameLocator('.ensayo-movil')
  // The phone lives in a frame inside the rehearsal and joins on its own. Starting before it is
  // inside would leave it out of the first step.
  await movil.getByText('¡Dentro!').first().waitFor()
  await pagina.getByRole('button', { name: 'Empezar' }).first().waitFor()
  await pagina.keyboard.press('ArrowRight')
  await movil.getByRole('textbox').first().waitFor()
  await pagina.getByText('Respuestas de prueba').click()
  // Pressed on the outer page while the phone's question has a text box. Seeing «2 de 2» in the
  // frame proves that the key moved the session.
  await pagina.keyboard.press('ArrowRight')
  await movil.getByText('2 de 2').first().waitFor()
  await contexto.close()
})

test('en modo seguro nada se ve sin permiso: ni al moderar en la pantalla grande, ni por un doble toque', async () => {
  const { acuse, pin, presenta, orden, entrar } = await sitio.servidor.presentar(
    DIAPOSITIVAS.filter(d => d.id === 'nube'),
    { ajustes: { modoSeguro: true } },
  )
  const ana = await entrar('Ana')
  await orden('empezar')
  // Three words, so that three are waiting for approval: that is the number in «Moderar: 3» on
  // both screens.
  const respuesta = { tipo: 'nube', palabras: ['sol', 'mar', 'sal'] }
  await ana.pide('responder', { diapositivaId: 'nube', respuesta })

  const { base, cookie } = sitio.servidor
  const grande = await sitio.navegador.newContext({ reducedMotion: 'reduce', baseURL: base })
  const [name = '', value = ''] = cookie.split('=')
  await grande.addCookies([{ name, value, url: base }])
  const { tokenPresentador = '' } = acuse as Record<string, string>
  // Places the token before the page's scripts run, so that it opens as presenter of the room
  // already created, instead of having to open another.
  await grande.addInitScript(
    ([clave = '', token = '']) => sessionStorage.setItem(clave, token),
    [`vupa:presentador:${pin}`, tokenPresentador],
  )
  const pagina = await grande.newPage()
  await pagina.goto(`/presentar/${presenta.vista.presentacion.id}?pin=${pin}`)
  await pagina.getByText('Las respuestas saldrán').first().waitFor()
  await pagina.mouse.move(100, 100)
  await pagina.getByRole('button', { name: 'Moderar: 3' }).click()
  await pagina.getByRole('button', { name: 'Verlo aquí' }).waitFor()
  // Opening moderation is not enough to show the words on the big screen: first it offers «Verlo
  // aquí». The match is exact so that other texts containing «mar» do not count.
  expect(await pagina.getByText('mar', { exact: true }).count()).toBe(0)
  await pagina.getByRole('button', { name: 'Verlo aquí' }).click()
  await pagina.getByText('mar', { exact: true }).waitFor()
  await grande.close()

  const mando = new URL(presenta.vista.urlMando)
  const movil = await sitio.navegador.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true })
  await movil.goto(base + mando.pathname + mando.search)
  await movil.getByRole('button', { name: 'Moderar: 3' }).tap()
  // Entre los dos toques, en el móvil no pasa ni un momento, por mucho que aquí se tarde.
  await movil.evaluate(() => {
    // The clock is frozen before the first touch so that both read the same time. The fixed
    // function covers the browser's own one, and deleting it later brings the real clock back.
    const a = performance.now()
    performance.now = () => a
  })
  await movil.getByRole('button', { name: 'Aprobar: sol' }).tap()
  await movil.getByRole('button', { name: 'Aprobar: sol' }).waitFor({ state: 'hidden' })
  // The event is sent directly, without the checks a `tap` makes before acting. It stands for the
  // second touch of a double tap, falling on the next word once the first has gone.
  await movil.getByRole('button', { name: 'Aprobar: mar' }).dispatchEvent('click')
  await movil.evaluate(() => Reflect.deleteProperty(performance, 'now'))
  await movil.waitForTimeout(400)
  // The 400 ms let a mistaken approval arrive. The list must match in length too, so «mar» getting
  // through would fail here.
  expect(presenta.vista.resultados).toMatchObject({ palabras: [{ texto: 'sol' }] })
  // The same button, with time running again, does work: the earlier touch was ignored for coming
  // too soon, not because the word was blocked.
  await movil.getByRole('button', { name: 'Aprobar: mar' }).tap()
  // Two empty objects ask for exactly two approved words, in whatever order.
  await expect.poll(() => presenta.vista.resultados).toMatchObject({ palabras: [{}, {}] })
  await movil.close()
})
