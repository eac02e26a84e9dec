/** La portada como la ve quien llega por primera vez. */
import type { Page } from 'playwright-core'
import { expect, onTestFinished, test } from 'vitest'
import { problemasDeAcceso } from './navegador'
import { montarSitio } from './sitio'

const sitio = montarSitio()

/**
 * Opens a route in a fresh phone-sized context. `opciones` is spread last, so a test can replace
 * the viewport or add reduced motion, and the context is closed even when the test fails.
 */
async function abrir(ruta = '/', opciones = {}): Promise<Page> {
  const contexto = await sitio.navegador.newContext({
    baseURL: sitio.servidor.base,
    viewport: { width: 390, height: 844 },
    locale: 'es-ES',
    ...opciones,
  })
  onTestFinished(() => contexto.close())
  const pagina = await contexto.newPage()
  await pagina.goto(ruta)
  return pagina
}

test('se lee sin esperar a nada, no salta y trae pocos guiones', async () => {
  // Does not go through `abrir`, because the network listeners and the shift observer must be in
  // place before the first navigation.
  const contexto = await sitio.navegador.newContext({ viewport: { width: 390, height: 844 } })
  onTestFinished(() => contexto.close())
  const pagina = await contexto.newPage()
  const red = await contexto.newCDPSession(pagina)
  await red.send('Network.enable')
  const guiones = new Set<string>()
  let bytes = 0
  // The resource type arrives with the response and the size when loading ends, so the two events
  // are joined by request id.
  red.on('Network.responseReceived', e => e.type === 'Script' && guiones.add(e.requestId))
  red.on('Network.loadingFinished', e => {
    if (guiones.has(e.requestId)) bytes += e.encodedDataLength
  })
  // Runs before the page's own scripts. The list hangs from `window` so that the later `evaluate`
  // can add it up; with no shifts the sum is 0.
  await pagina.addInitScript(() => {
    const saltos: number[] = []
    Object.assign(window, { saltos })
    new PerformanceObserver(lista => {
      for (const e of lista.getEntries()) saltos.push((e as PerformanceEntry & { value: number }).value)
    }).observe({ type: 'layout-shift', buffered: true })
  })
  await pagina.goto(sitio.servidor.base)
  // The click waits for the notice, so bytes and shifts are read once it has appeared and been
  // dismissed.
  await pagina.getByRole('button', { name: 'Entendido' }).click()
  expect(bytes).toBeLessThan(200_000)
  expect(await pagina.evaluate<number>('saltos.reduce((a, b) => a + b, 0)')).toBeLessThan(0.001)
  await pagina.reload()
  await pagina.waitForTimeout(1000)
  expect(await pagina.getByRole('region', { name: 'Aviso de cookies' }).count()).toBe(0)
})

test('el aviso de las cookies no tapa un botón al llegar: espera a que la página se mueva', async () => {
  const pagina = await abrir('/registro')
  const aviso = pagina.getByRole('region', { name: 'Aviso de cookies' })
  // An absent notice would pass at once; the second gives it time to appear wrongly.
  await pagina.waitForTimeout(1000)
  expect(await aviso.count()).toBe(0)
  await pagina.mouse.wheel(0, 100)
  await aviso.waitFor()
})

test('un código lleva a su sala; el que no existe se dice', async () => {
  const pin = '123456'
  const pagina = await abrir()
  const campo = pagina.getByLabel('¿Tienes un código?')
  // The letter is dropped, leaving 1234: four digits, hence the error. Typing 5 gives «123 45»,
  // grouped by threes, and must also clear the message.
  await campo.fill('12a34')
  await campo.press('Enter')
  await pagina.getByText('El Código Velmot tiene 6 cifras.').waitFor()
  await campo.press('5')
  expect(await campo.inputValue()).toBe('123 45')
  // Alert regions may stay in the page while empty; only those with some text count.
  expect(await pagina.getByRole('alert').filter({ hasText: /./ }).count()).toBe(0)
  await campo.press('6')
  await campo.press('Enter')
  await pagina.getByText('Ese código no existe.').waitFor()
  // The same code is tried again with the lookup cut off. A reply that it does not exist keeps the
  // visitor here, but a failed request must still lead to the room.
  await pagina.route('**/api/sesiones/*', r => r.abort())
  await pagina.getByRole('button', { name: 'Unirme' }).click()
  await pagina.waitForURL(`**/j/${pin}`)
})

test('la sala de ejemplo se para con alguien dentro y se elige con el teclado', async () => {
  const pagina = await abrir('/', { viewport: { width: 1280, height: 800 } })
  const cuadro = pagina.locator('#sala-en-vivo')
  await cuadro.scrollIntoViewIfNeeded()
  await cuadro.getByText('7 de 10 han respondido').waitFor()
  const reto = pagina.locator('.escenas').getByRole('button', { name: 'Reto' })
  await reto.focus()
  await reto.press('Enter')
  await cuadro.getByText('8 de 12 han respondido').waitFor()
  // With focus still on the scene button, three seconds must pass without the room moving on from
  // 8 of 12.
  await pagina.waitForTimeout(3000)
  expect(await cuadro.innerText()).toContain('8 de 12')
  const fiesta = pagina.getByRole('radio', { name: 'Fiesta' })
  await fiesta.focus()
  // The second right arrow wraps from Pro, the last option, back to Fiesta. Ending on Fiesta also
  // matters for the `blur` below, after which the room has to advance again.
  for (const [tecla, elegida] of [
    ['ArrowRight', 'Pro'],
    ['ArrowRight', 'Fiesta'],
    ['End', 'Pro'],
    ['Home', 'Fiesta'],
  ] as const) {
    await pagina.keyboard.press(tecla)
    expect(await pagina.getByRole('radio', { name: elegida }).isChecked()).toBe(true)
  }
  await fiesta.blur()
  await cuadro.getByText('¡Bien visto!').waitFor()
})

test.each([390, 1280])('quieta está completa, y no estorba a nadie (%i px)', async width => {
  const pagina = await abrir('/', { viewport: { width, height: 900 }, reducedMotion: 'reduce' })
  await pagina.getByText('40 respuestas').waitFor()
  const cuadro = pagina.locator('#sala-en-vivo')
  await cuadro.scrollIntoViewIfNeeded()
  await pagina.locator('.escenas').getByRole('button', { name: 'Reto' }).click()
  await cuadro.getByText('Correcta').waitFor()
  // The counts add up to the 12 players: 1/12 is 8.3, shown as 8 %, and 2/12 is 16.7, shown as 17
  // %. The space before the sign is a non-breaking one.
  expect((await cuadro.locator('.cifra-resultado').allInnerTexts()).map(x => x.trim())).toEqual([
    '1 · 8\u00a0%',
    '9 · 75\u00a0%',
    '2 · 17\u00a0%',
    '0 · 0\u00a0%',
  ])
  expect(await cuadro.locator('canvas').count()).toBe(0)
  for (const pregunta of ['¿De verdad funciona sin internet?', '¿Cuánta gente puede participar?'])
    await pagina.getByRole('button', { name: pregunta }).click()
  await pagina.getByText('hasta 50 con Gratis, 300 con Pro y 1000 con Equipo').waitFor()
  // This was the first question opened, so its answer must survive opening the second.
  expect(await pagina.getByRole('region', { name: '¿De verdad funciona sin internet?' }).isVisible()).toBe(
    true,
  )
  expect(await problemasDeAcceso(pagina)).toEqual([])
  // Measured with both answers open: nothing may overflow sideways at either width.
  expect(await pagina.evaluate(() => document.documentElement.scrollWidth - innerWidth)).toBe(0)
})
