/** El panel del editor, en un navegador: lo que ofrece es lo que el servidor guarda, y nada escrito se pierde. */
import type { Browser, ElementHandle, Page } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { type Diapositiva, type DiapositivaDe, TIPOS } from '#shared/diapositivas'
import { MAX_BYTES_IMAGEN } from '#shared/limites'
import { normalizarDiapositiva } from '../server/validacion/diapositivas'
import { montar } from './montaje'
import { abrirNavegador, problemasDeAcceso } from './navegador'
import type { PaginaPanel } from './panel'

/**
 * Drives the editor panel as a person would and compares the slide it produces with what
 * normalizarDiapositiva makes of it. One browser page is mounted for the whole run; a test that
 * needs a slide calls editar, which replaces the one before, then acts on the controls and reads
 * the result with diapositiva. That reading comes from window.diapositiva, which the page rewrites
 * whenever the editor renders.
 */
declare const window: PaginaPanel & { diapositiva: Diapositiva }
let abierto: Browser
let pagina: Page
beforeAll(async () => {
  const [{ estilos, guion }, navegador] = await Promise.all([montar('pruebas/panel.tsx'), abrirNavegador()])
  abierto = navegador
  pagina = await abierto.newPage({ viewport: { width: 1280, height: 900 }, reducedMotion: 'reduce' })
  // The order matters: the script hangs its root from the body, so the document must exist, and
  // with the styles already in, the first render has its real layout.
  await pagina.setContent('<!doctype html><html lang="es"><title>Panel</title><body>')
  await pagina.addStyleTag({ content: estilos })
  await pagina.addScriptTag({ content: guion })
})
// If beforeAll failed before the browser opened, there is nothing to close, and the first error
// stays the visible one.
afterAll(() => abierto?.close())

/**
 * The arguments travel as one serialised array, so functions can't be passed in.
 */
const editar = (...datos: Parameters<PaginaPanel['editar']>) =>
  pagina.evaluate(d => window.editar(...d), datos)
const diapositiva = <T extends Diapositiva>() => pagina.evaluate(() => window.diapositiva) as Promise<T>

/** Como lo haría una persona, según lo que sea. */
async function tocar(control: ElementHandle<HTMLElement>) {
  // The mark goes on before the control is touched, so the loop that looks for unmarked ones moves
  // on. A control that React creates anew comes without it and gets its turn again.
  const [clase, ejemplo] = await control.evaluate(c => {
    c.dataset.tocado = ''
    const { type, placeholder } = c as HTMLInputElement
    return [type, placeholder]
  })
  // Forced, because an input drawn by its label may be hidden or covered and would never pass the
  // usual checks before a click.
  if (clase === 'radio' || clase === 'checkbox') return control.click({ force: true })
  // Index 1 is the second option, so a list standing on its first one really changes.
  if (clase === 'select-one') return control.selectOption({ index: 1 })
  if (clase === 'range') return control.press('ArrowRight')
  // The placeholder serves as a valid example for fields that expect a certain format.
  await control.fill(clase === 'number' ? '3' : ejemplo || 'Algo escrito')
  // Leaving the field also brings out whatever is saved or corrected on blur.
  await control.evaluate(c => c.blur())
}

test.each(TIPOS)('con todos los campos de «%s» tocados, el servidor la guarda igual', async tipo => {
  await editar(tipo, { titulo: 'Un título' })
  for (;;) {
    // Searched again on each turn, because touching one control can show or remove others. File
    // inputs are left for the image tests. The loop ends when no unmarked control remains.
    const control = await pagina.$('fieldset :is(input, select, textarea):not([type=file], [data-tocado])')
    if (!control) break
    await tocar(control as ElementHandle<HTMLElement>)
  }
  const d = await diapositiva()
  const guardada = normalizarDiapositiva(d, 0)
  // The track codes are blanked in the server's result, so they don't count as a difference.
  if (guardada.tipo === 'busqueda') for (const pista of guardada.pistas) pista.codigo = ''
  expect(guardada).toEqual(d)
  // Checked at the end, when the fields that appeared along the way are on screen too.
  expect(await problemasDeAcceso(pagina)).toEqual([])
})

test('el número correcto de un deslizador se queda como se escribe: la recta llega hasta él', async () => {
  await editar('deslizador')
  // Typed key by key, so the panel goes through 1, 19 and 196 before 1969, and none of those steps
  // may spoil the final number.
  await pagina.getByLabel('Número correcto').pressSequentially('1969')
  await pagina.keyboard.press('Tab')
  expect(await diapositiva()).toMatchObject({ min: 0, max: 1969, correcto: 1969 })
  // Si se acorta, la respuesta es la que guardará el servidor, y vuelve si era el principio de un número mayor.
  const hasta = pagina.getByLabel('Hasta')
  await hasta.fill('20')
  expect(normalizarDiapositiva(await diapositiva(), 0)).toEqual(await diapositiva())
  // Typing 25 after the 20 makes 2025. With the end above 1969 again, the answer written first
  // must return, not the one cut down to fit 20.
  await hasta.pressSequentially('25')
  expect(await diapositiva()).toMatchObject({ max: 2025, correcto: 1969 })
})

/** Una imagen con ruido, que apenas se deja comprimir, y medio transparente. */
const ruido = (lado: number) =>
  pagina.evaluate(lado => {
    const lienzo = document.createElement('canvas')
    lienzo.width = lienzo.height = lado
    const puntos = new ImageData(lado, lado)
    const { data } = puntos
    // Three random colour bytes, then alpha: byte 3 gives 0 and byte 7 gives 255, so see-through
    // and solid pixels alternate. At 700 px a side that leaves 245,000 solid pixels, some 735,000
    // bytes of noise.
    for (let i = 0; i < data.length; i++) data[i] = i % 4 < 3 ? Math.random() * 256 : i % 8 < 4 ? 0 : 255
    lienzo.getContext('2d')?.putImageData(puntos, 0, 0)
    return lienzo.toDataURL().replace(/^.*,/, '')
  }, lado)

test('una imagen que tarda en encogerse se suma a lo que se escribió mientras tanto', async () => {
  await editar('sondeo')
  const buffer = Buffer.from(await ruido(700), 'base64')
  // Guards the test itself: an image under the limit would not need shrinking, and there would be
  // no wait to write in.
  expect(buffer.length).toBeGreaterThan(MAX_BYTES_IMAGEN)
  // The wait for the file chooser starts together with the click; started afterwards, it could
  // miss the event.
  const [selector] = await Promise.all([
    pagina.waitForEvent('filechooser'),
    pagina.getByRole('button', { name: 'Añadir la imagen de la opción B' }).click(),
  ])
  await selector.setFiles({ name: 'ruido.png', mimeType: 'image/png', buffer })
  // Written without waiting for the image. If the image were added to the slide as it was when the
  // file was picked, this text would be lost.
  await pagina.getByRole('textbox', { name: 'Opción A' }).fill('Escrita a la vez')
  await pagina.keyboard.press('Tab')
  await pagina.getByRole('button', { name: 'Cambiar la imagen de la opción B' }).waitFor()

  const d = await diapositiva<DiapositivaDe<'sondeo'>>()
  expect(d.opciones.map(o => [o.texto, Boolean(o.imagen)])).toEqual([
    ['Escrita a la vez', false],
    ['', true],
    ['', false],
  ])
  expect(normalizarDiapositiva(d, 0)).toEqual(d)
  await pagina.getByRole('button', { name: 'Quitar la imagen de la opción B' }).click()
  expect((await diapositiva<typeof d>()).opciones.some(o => o.imagen)).toBe(false)
})

/** Dos cuadros de un punto. */
const GIF = Buffer.concat([
  Buffer.from('GIF89a\x01\0\x01\0\x80\0\0\0\0\0\xff\xff\xff!\xff\x0bNETSCAPE2.0\x03\x01\0\0\0', 'latin1'),
  ...Array(2).fill(Buffer.from('!\xf9\x04\x04\n\0\0\0,\0\0\0\0\x01\0\x01\0\0\x02\x02D\x01\0', 'latin1')),
  Buffer.from(';'),
])

test('un GIF que se movía se queda quieto, y se dice', async () => {
  await editar('nube')
  // Not awaited yet: it has to be listening before the click that opens the chooser.
  const elegida = pagina.waitForEvent('filechooser')
  await pagina.getByRole('button', { name: 'Añadir imagen' }).click()
  await (await elegida).setFiles({ name: 'sol.gif', mimeType: 'image/gif', buffer: GIF })
  await pagina.getByRole('status').filter({ hasText: 'se verá quieta' }).waitFor()
  expect((await diapositiva()).imagen).toMatch(/^data:image\/webp/)
})

test('una imagen que cabe se queda como es; encogida, sigue siendo transparente', async () => {
  const imagenes = [await ruido(40), await ruido(700)] as const
  const resultado = await pagina.evaluate(async ([chica, grande]) => {
    const archivo = (base64: string) => fetch(`data:image/png;base64,${base64}`).then(r => r.blob())
    // The canvas keeps its default 300 by 150 and starts out transparent, so reading a 50 by 50
    // corner means something only for images at least that big.
    const transparente = async (url: string) => {
      const imagen = new Image()
      imagen.src = url
      await imagen.decode()
      const pincel = document.createElement('canvas').getContext('2d')
      pincel?.drawImage(imagen, 0, 0)
      return pincel?.getImageData(0, 0, 50, 50).data.some((v, i) => i % 4 === 3 && v < 255)
    }
    // 204,800 bytes are 273,068 characters in base64; with the data: prefix that stays within the
    // 273,100 checked below.
    const { datos: encogida } = await window.reducirImagen(await archivo(grande), 204_800)
    const foto = await window.comprimirImagen(await archivo(grande))
    return {
      igual: (await window.reducirImagen(await archivo(chica), 204_800)).datos.endsWith(chica),
      encogida: [encogida.length <= 273_100, await transparente(encogida)],
      foto: [foto.slice(0, 15), foto.length <= 600_000, await transparente(foto)],
      texto: await window.comprimirImagen(new Blob(['hola'])).catch(e => e.message),
    }
  }, imagenes)
  // The small image must keep its very bytes, the photo becomes a JPEG and so loses its
  // transparency, and a file that is no image is rejected with the message "imagen".
  expect(resultado).toEqual({
    igual: true,
    encogida: [true, true],
    foto: ['data:image/jpeg', true, false],
    texto: 'imagen',
  })
})

test('la zona de un pin se marca tocando y se afina con las flechas', async () => {
  await editar('pin', { imagenFondo: `data:image/png;base64,${await ruido(40)}`, proporcion: 1 })
  const zona = pagina.getByRole('application')
  const { width = 0 } = (await zona.boundingBox()) ?? {}
  // The background is square, so the width also measures the height: the click lands at 25 and 50
  // hundredths.
  await zona.click({ position: { x: width / 4, y: width / 2 } })
  await zona.press('ArrowRight')
  await zona.press('ArrowUp')
  const { zonaCorrecta } = await diapositiva<DiapositivaDe<'pin'>>()
  // Each arrow moves two hundredths: right takes 25 to 27 and up takes 50 to 48, since y grows
  // downwards.
  expect([zonaCorrecta?.x, zonaCorrecta?.y].map(v => Math.round(100 * (v ?? 0)))).toEqual([27, 48])
})

test('de solo lectura no deja tocar nada', async () => {
  await editar('busqueda', {}, true)
  // A disabled fieldset disables the controls inside it, and :enabled takes that into account.
  expect(await pagina.locator('main > fieldset :enabled').count()).toBe(0)
})

test('las pistas se añaden, se ordenan y se quitan sin soltar el teclado', async () => {
  await editar('busqueda')
  const nombres = async () => (await diapositiva<DiapositivaDe<'busqueda'>>()).pistas.map(p => p.nombre)
  // Focus and Enter instead of a click, so a button that answers just to the mouse would fail
  // here.
  const pulsar = async (name: string) => {
    await pagina.getByRole('button', { name, exact: true }).focus()
    await pagina.keyboard.press('Enter')
  }
  const conFoco = () => pagina.evaluate(() => document.activeElement?.textContent)
  await pulsar('Añadir pista')
  // Polled, because the focus can move a moment after the new track is drawn. Ctrl+A then selects
  // its name, so typing replaces it.
  await expect.poll(() => pagina.evaluate(() => document.activeElement?.tagName)).toBe('INPUT')
  await pagina.keyboard.press('Control+a')
  await pagina.keyboard.type('El olivo')
  await pulsar('Subir')
  expect(await nombres()).toEqual(['El olivo', 'Pista 1'])
  // The focus travels with the track to its new place instead of staying where the track was.
  await expect.poll(conFoco).toContain('El olivo')
  await pulsar('Quitar')
  // Removing takes a second step: Tab and Enter accept it, and the names are read after that.
  await pagina.keyboard.press('Tab')
  await pagina.keyboard.press('Enter')
  expect(await nombres()).toEqual(['Pista 1'])
  await expect.poll(conFoco).toContain('Pista 1')
})
