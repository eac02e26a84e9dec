/** Las piezas comunes en un navegador de verdad: teclado, foco, movimiento reducido y contraste. */
import type { Browser, Page } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { montar } from './montaje'
import { abrirNavegador, problemasDeAcceso } from './navegador'

/**
 * Tries the shared pieces in a browser with no server behind them. The bundle and the browser are
 * prepared once, and the tests begin with abrir, which closes the previous page and injects the
 * bundle into a new one. From there they press keys or click, and read the result from the focus,
 * from attributes or from the outputs that piezas.tsx fills in.
 */
let abierto: Browser
let pagina: Page
let montada: Awaited<ReturnType<typeof montar>>

beforeAll(async () => {
  ;[montada, abierto] = await Promise.all([montar('pruebas/piezas.tsx'), abrirNavegador()])
})
afterAll(() => abierto?.close())

/** Los de la página, para tocarlos desde aquí. */
declare const sonidos: typeof import('@/components/comun/sonidos')

/** Sin servidor: la página se sirve aquí, y /api/cuenta contesta lo que cada prueba quiera. */
const SITIO = 'http://velmot.prueba'
async function abrir(ruta = '/piezas', estadoCuenta = 404) {
  // Closing the old page also discards whatever a test replaced in it, such as the timers or
  // Storage.
  await pagina?.close()
  pagina = await abierto.newPage({ viewport: { width: 1000, height: 800 } })
  // Set before goto, because nothing answers at that address otherwise.
  await pagina.route(`${SITIO}/**`, r => {
    const { pathname } = new URL(r.request().url())
    if (pathname !== '/api/cuenta')
      return r.fulfill({
        contentType: 'text/html',
        body: '<!doctype html><html lang="es"><title>Piezas</title>',
      })
    // A status of 0 stands for no answer at all: the request is cut off, as when the network
    // fails.
    return estadoCuenta ? r.fulfill({ status: estadoCuenta, json: { plan: 'pro' } }) : r.abort()
  })
  // The address comes before the script, which reads location.search on its first render;
  // localStorage needs a real origin too.
  await pagina.goto(SITIO + ruta)
  await pagina.addStyleTag({ content: montada.estilos })
  await pagina.addScriptTag({ content: montada.guion })
}

const boton = (name: string) => pagina.getByRole('button', { name, exact: true })
const conFoco = () => pagina.evaluate(() => document.activeElement?.textContent)

test('un diálogo lo cierra su dueño; Escape solo lo pide', async () => {
  await abrir()
  const dialogo = pagina.getByRole('dialog', { name: 'Mover a una carpeta' })
  expect(await pagina.locator('dialog').first().textContent()).toBe('')
  await boton('Abrir diálogo').focus()
  await pagina.keyboard.press('Enter')
  // Three times, because Chromium may close a native dialog on a repeated Escape even when the
  // first was prevented. With the Cerrar button that makes four requests, and the owner here just
  // counts them.
  for (const _ of [1, 2, 3]) await pagina.keyboard.press('Escape')
  await boton('Cerrar').click()
  expect(await pagina.locator('#pedidos').textContent()).toBe('4')
  expect(await dialogo.isVisible()).toBe(true)

  // Mover changes the owner's state, and that does close it; the focus goes back to the button
  // that opened it.
  await boton('Mover').click()
  expect(await pagina.getByRole('dialog').count()).toBe(0)
  expect(await conFoco()).toBe('Abrir diálogo')
})

test('una pregunta empieza en «Cancelar»: un Intro de más no borra nada', async () => {
  await abrir()
  await boton('Abrir pregunta').click()
  expect(await conFoco()).toBe('Cancelar')
  await pagina.keyboard.press('Enter')
  expect(await pagina.getByRole('dialog').count()).toBe(0)
  expect(await pagina.locator('#pedidos').textContent()).toBe('0')

  await boton('Abrir pregunta').click()
  // From Cancelar, one Tab reaches the button that confirms, so this Enter adds the first request.
  await pagina.keyboard.press('Tab')
  await pagina.keyboard.press('Enter')
  expect(await pagina.locator('#pedidos').textContent()).toBe('1')
})

test('el menú «⋯» se recorre con las flechas y devuelve el foco a su botón', async () => {
  await abrir()
  // The label goes first, since the menu button is known by it; the menu items have just their
  // text.
  const nombreConFoco = () =>
    pagina.evaluate(() => document.activeElement?.ariaLabel ?? document.activeElement?.textContent)
  const pulsar = async (...teclas: string[]) => {
    for (const tecla of teclas) await pagina.keyboard.press(tecla)
    return nombreConFoco()
  }
  const MAS = 'Más acciones para Ríos'
  await boton(MAS).focus()
  expect(await pulsar('ArrowDown')).toBe('Duplicar')
  // There are two actions, so down goes to Borrar and then round to Duplicar; the up arrow below
  // goes round the other way.
  expect(await pulsar('ArrowDown', 'ArrowDown')).toBe('Duplicar')
  expect(await pulsar('ArrowUp')).toBe('Borrar')
  expect(await pulsar('Home')).toBe('Duplicar')
  expect(await pulsar('End')).toBe('Borrar')
  expect(await pulsar('Escape')).toBe(MAS)
  // The first Enter opens the menu on Duplicar and the second runs it, as the output confirms.
  expect(await pulsar('Enter', 'Enter')).toBe(MAS)
  expect(await pagina.locator('#hecho').textContent()).toBe('duplicada')

  // El diálogo se queda con el foco y, al cerrarse, no lo pierde
  expect(await pulsar('Enter', 'End', 'Enter')).toBe('Cancelar')
  // The focus is on Cancelar, so this closes the question without deleting.
  await pulsar('Enter')
  await expect.poll(nombreConFoco).toBe(MAS)

  // Tab leaves the menu and closes it; the next stop on the page is the first "Recordar" box.
  await pulsar('Enter', 'Tab')
  expect(await pagina.getByRole('menu').count()).toBe(0)
  expect(await pagina.evaluate(() => document.activeElement?.tagName)).toBe('INPUT')
  await boton(MAS).click()
  // Sent straight to an element outside the menu: pressing there is enough to close it, without a
  // full click.
  await pagina.locator('#hecho').dispatchEvent('mousedown')
  expect(await pagina.getByRole('menu').count()).toBe(0)
})

test('una preferencia cambia a la vez donde se enseña, y se recuerda', async () => {
  await abrir()
  const marcadas = () =>
    pagina.getByLabel(/Recordar/).evaluateAll(todas => todas.map(c => (c as HTMLInputElement).checked))
  await pagina.getByLabel('Recordar 1').check()
  // Both boxes draw the same value, so ticking one has to tick the other.
  expect(await marcadas()).toEqual([true, true])
  expect(await pagina.evaluate(() => localStorage.getItem('prueba:si'))).toBe('1')
  // Sin poder guardar, lo elegido vale hasta recargar
  await pagina.evaluate(() => {
    // Replaced on the prototype, so it also reaches localStorage, as in a browser that refuses to
    // store.
    Storage.prototype.setItem = () => {
      throw new Error('bloqueado')
    }
  })
  await pagina.getByLabel('Recordar 2').uncheck()
  expect(await marcadas()).toEqual([false, false])
})

test('un botón sin tipo envía su formulario, y mientras espera no se repite', async () => {
  await abrir()
  // In HTML, a button without a type inside a form submits it; the form's handler is what turns on
  // the waiting state.
  await boton('Enviar').click()
  expect(await boton('Enviar').isDisabled()).toBe(true)
  expect(await boton('Enviar').getAttribute('aria-busy')).toBe('true')
  await boton('Otra vez').click()
  expect(await boton('Enviar').isDisabled()).toBe(false)
  expect(await boton('Enviar').getAttribute('aria-busy')).toBeNull()
})

test('las fichas dicen a cada cual lo que son', async () => {
  await abrir()
  // The first four are those of the loose Fichas; the samples for each brand repeat them further
  // down.
  const fichas = await pagina.locator('.ficha-respuesta').evaluateAll(todas =>
    todas.slice(0, 4).map(f => {
      const { ficha, seleccionada, apagada } = (f as HTMLElement).dataset
      return [f.tagName, f.textContent, f.ariaPressed, ficha, seleccionada, apagada]
    }),
  )
  // Index 7 goes round the six answers: 7 − 6 = 1, letter B. Without a click handler the card is a
  // DIV, and aria-pressed is missing where no selection was given.
  expect(fichas).toEqual([
    ['BUTTON', 'BOpción B: Urano', 'true', '1', 'true', undefined],
    ['BUTTON', 'AOpción A: Saturno', 'false', '0', undefined, 'true'],
    ['BUTTON', 'COpción C: Gota', null, '2', undefined, undefined],
    ['DIV', 'Venus✓3 votos', null, '3', undefined, undefined],
  ])
})

test('todos los relojes de una página laten a la vez y con un solo temporizador', async () => {
  await abrir()
  await pagina.evaluate(() => {
    // The originals are kept, because the replacements still need them. This has to happen before
    // the clocks appear, or their timer would go uncounted.
    const { setInterval, clearInterval } = window
    const vivos = new Set<number>()
    Object.assign(window, {
      vivos,
      setInterval: (f: () => void, ms: number) => {
        const id = setInterval(f, ms)
        vivos.add(id)
        return id
      },
      clearInterval: (id: number) => {
        vivos.delete(id)
        clearInterval(id)
      },
    })
  })
  const vivos = () => pagina.evaluate(() => (window as unknown as { vivos: Set<number> }).vivos.size)
  await boton('Relojes').click()
  // Three clocks are on screen, and they share this one timer.
  expect(await vivos()).toBe(1)
  // The outputs with an id belong to other pieces; those left are the clocks.
  const horas = await pagina.locator('output:not([id])').allTextContents()
  expect(new Set(horas).size).toBe(1)
  expect(Number(horas[0])).toBeGreaterThan(0)
  await boton('Nada').click()
  // Once the last clock goes, the timer must go too, or it would keep running for nobody.
  expect(await vivos()).toBe(0)
})

test.each([
  ['', 200, 'dentro'],
  ['', 401, 'fuera'],
  ['', 404, 'sin_cuentas'],
  ['?exigir', 0, 'sin_cuentas'],
])('en /piezas%s, un %i sobre la cuenta es «%s»', async (busca, estado, es) => {
  await abrir(`/piezas${busca}`, estado)
  await expect.poll(() => pagina.locator('#cuenta').textContent()).toBe(es)
  // The address hasn't changed: with no accounts, even a page that demands one stays where it is.
  expect(pagina.url()).toBe(`${SITIO}/piezas${busca}`)
})

test('quien no ha entrado y debe, va a entrar y sabe volver', async () => {
  await abrir('/piezas?exigir', 401)
  // The way back is encoded, so its own question mark doesn't get mixed up with the query of
  // /entrar.
  await pagina.waitForURL(`${SITIO}/entrar?volver=%2Fpiezas%3Fexigir`)
})

test('en silencio no se crea ni el audio; después, uno para toda la página', async () => {
  await abrir()
  const audios = await pagina.evaluate(() => {
    let creados = 0
    // The class it extends is still the browser's own, since it is read before the assignment. The
    // count covers whatever is created from here on.
    window.AudioContext = class extends AudioContext {
      constructor() {
        super()
        creados++
      }
    }
    const { silenciarSonidos, ...toques } = sonidos
    const tocarlos = () => {
      // Everything exported by the module except silenciarSonidos is called with no arguments, so
      // a new export that can't take that would break here.
      for (const tocar of Object.values(toques)) tocar()
      return creados
    }
    silenciarSonidos(true)
    const callados = tocarlos()
    silenciarSonidos(false)
    // The counter is never reset: 0 while silent, and 1 in total after all the sounds.
    return [callados, tocarlos()]
  })
  expect(audios).toEqual([0, 1])
})

/** Si en el lienzo se llega a ver algo en medio segundo. */
const seVe = () =>
  pagina.evaluate(async () => {
    const lienzo = document.querySelector('canvas')
    if (!lienzo) return 'sin lienzo'
    for (let i = 0; i < 30; i++) {
      await new Promise(requestAnimationFrame)
      const { width, height } = lienzo
      const pixeles = lienzo.getContext('2d')?.getImageData(0, 0, width, height).data
      // A clear canvas is all zeros, so one byte other than zero means something has been painted.
      if (pixeles?.some(Boolean)) return 'celebra'
    }
    return 'vacío'
  })

test('no hay celebración para quien pide menos movimiento', async () => {
  await abrir()
  await boton('Celebrar').click()
  await expect.poll(seVe).toBe('celebra')
  await boton('Celebrar sin animaciones').click()
  // Not polled: "vacío" comes after thirty empty frames, so the answer has already waited. Here
  // the canvas is there, with nothing painted on it.
  expect(await seVe()).toBe('vacío')
  await pagina.emulateMedia({ reducedMotion: 'reduce' })
  // The preference changes with the page already open, and the canvas has to go without a reload.
  await expect.poll(seVe).toBe('sin lienzo')
})

test.each([
  ['', 1000],
  ['ambiente-pro', 1000],
  ['alto-contraste con-patrones letra-grande', 390],
])('todo se lee, en cualquier marca, con la página «%s»', async (clase, width) => {
  await abrir()
  await pagina.setViewportSize({ width, height: 800 })
  await pagina.emulateMedia({ reducedMotion: 'reduce' })
  // Replaces the classes on the root element, so no earlier ones get mixed into the case.
  await pagina.evaluate(c => document.documentElement.setAttribute('class', c), clase)
  expect(await problemasDeAcceso(pagina)).toEqual([])
})
