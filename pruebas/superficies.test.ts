/** Las preguntas que se responden tocando un sitio: lo que hace cada gesto y lo que sale hacia la sala. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { Diapositiva, DiapositivaDe, TipoDiapositiva } from '#shared/diapositivas'
import { zonasPorDefecto } from '#shared/pizarra'
import type { RespuestaDe } from '#shared/respuestas'
import { votar } from '../server/sesiones/aportaciones'
import { revelar, siguiente } from '../server/sesiones/flujo'
import { sala } from '../server/sesiones/sala-de-prueba'
import { enviadas, montarMoviles, mostrar, preguntada } from './moviles'
import { DIAPOSITIVAS } from './rondas'

const abrir = montarMoviles()
const boton = (pagina: Page, name: string | RegExp) => pagina.getByRole('button', { name })

/** Un móvil ante una pregunta de ese tipo, y cómo tocar en su superficie, en partes de su ancho y su alto. */
async function ante<T extends TipoDiapositiva>(tipo: T, cambios: Partial<DiapositivaDe<T>> = {}) {
  const pagina = await abrir()
  // The first sample slide of this type is the base, and the changes of each test go on top of it.
  const d = DIAPOSITIVAS.find(({ tipo: suyo }) => suyo === tipo)
  await mostrar(pagina, preguntada({ ...d, ...cambios } as DiapositivaDe<T>))
  // The box is measured once, after the question is shown. If the layout changes later, these
  // fractions no longer point at the same place.
  const { x, y, width, height } = (await pagina.locator('.superficie, .lienzo').boundingBox()) as DOMRect
  const ir = (parteX: number, parteY: number) => pagina.mouse.move(x + parteX * width, y + parteY * height)
  // The button goes down wherever the mouse is, so the move has to come first.
  const tocar = async (parteX: number, parteY: number) => {
    await ir(parteX, parteY)
    await pagina.mouse.down()
    await pagina.mouse.up()
  }
  return { pagina, ir, tocar }
}
/**
 * The third item of a sent message is the answer. It looks at the first message, and gives
 * undefined if nothing has been sent.
 */
const respuesta = async (pagina: Page) => (await enviadas(pagina))[0]?.[2]

test('en el plano, al soltar un elemento le toca al siguiente, y un solo eje también coloca', async () => {
  const { pagina, tocar } = await ante('cuadrante')
  await boton(pagina, 'Coloca 3 más').waitFor()
  // On axes from 0 to 10 the centre is 5, 5.
  await tocar(0.5, 0.5)
  // It lands at about 9.98 on both axes, because y grows upwards, and is expected as a clean 10.
  await tocar(0.998, 0.002)
  // The third element is moved on one axis alone: y goes from 5 to 5.5 and x stays in the middle.
  await pagina.getByLabel('y ↑ —').press('ArrowUp')
  await boton(pagina, 'Enviar').click()
  expect(await respuesta(pagina)).toEqual({
    tipo: 'cuadrante',
    posiciones: { a: { x: 5, y: 5 }, b: { x: 10, y: 10 }, c: { x: 5, y: 5.5 } },
  })
})

test('un pin se pone tocando, se mueve arrastrándolo y se quita tocándolo', async () => {
  const { pagina, ir, tocar } = await ante('pin', { maxPines: 3 })
  // With a limit of three, the fourth touch leaves no fourth pin.
  for (const x of [0.2, 0.5, 0.8, 0.9]) await tocar(x, 0.5)
  // Close enough to the pin at 0.2 to count as touching it, so that pin goes away.
  await tocar(0.21, 0.5)
  await ir(0.5, 0.5)
  await pagina.mouse.down()
  await ir(0.75, 0.25)
  await pagina.mouse.up()
  // After the removal and the drag, pin 2 is the one at the right, and the dragged one is what
  // remains.
  await boton(pagina, 'Quitar pin 2').click()
  await boton(pagina, 'Colocar con flechas').click()
  // From the centre, thirteen presses end at the edge, where x is exactly 1.
  for (let i = 0; i < 13; i++) await boton(pagina, 'Derecha').click()
  await boton(pagina, 'Poner pin aquí').click()
  await boton(pagina, 'Enviar 2 pines').click()
  // One decimal of precision accepts differences under 0.05, enough for the rounding of a gesture
  // to pixels.
  const cerca = (n: number) => expect.closeTo(n, 1)
  expect(await respuesta(pagina)).toEqual({
    tipo: 'pin',
    pines: [
      { x: cerca(0.75), y: cerca(0.25) },
      { x: 1, y: 0.5 },
    ],
  })
})

test('ni girar el móvil, ni una llamada, ni «Borrar todo» se llevan un trazo', async () => {
  const { pagina, ir } = await ante('dibujo')
  const lienzo = pagina.locator('.lienzo')
  /** El centro de lo que se ve. */
  const color = () =>
    lienzo.evaluate((hoja: HTMLCanvasElement) =>
      hoja
        .getContext('2d')
        ?.getImageData(hoja.width / 2, hoja.height / 2, 1, 1)
        .data.join(),
    )
  // Pixels as the canvas gives them: red, green, blue and opacity.
  const [BLANCO, TINTA] = ['255,255,255,255', '10,37,48,255']
  expect(await color()).toBe(BLANCO)
  await ir(0.2, 0.5)
  await pagina.mouse.down()
  await ir(0.8, 0.5)
  // The button is still down: the screen turns in the middle of the stroke, and the ink must still
  // be there after the canvas changes size.
  await pagina.setViewportSize({ width: 740, height: 360 })
  await expect.poll(color).toBe(TINTA)
  // El sistema se queda con el dedo.
  await lienzo.evaluate(hoja => hoja.releasePointerCapture(1))
  // With the pointer capture gone, this move must not draw. The stroke counts as one, finished
  // where it was.
  await pagina.mouse.move(0, 0)
  await pagina.getByRole('img', { name: 'Un gato. 1 trazo.' }).waitFor()
  await boton(pagina, 'Borrar todo').click()
  expect(await color()).toBe(BLANCO)
  await boton(pagina, 'Deshacer').click()
  expect(await color()).toBe(TINTA)

  await boton(pagina, 'Enviar dibujo').click()
  const { imagen } = (await respuesta(pagina)) as { imagen: string }
  // The picture is decoded in the page, which has a canvas to paint it on. The pixel at 240, 180
  // is the centre of the 480 × 360 sheet that is sent, whatever the shape of the screen.
  const enviada = await pagina.evaluate(async src => {
    const foto = new Image()
    foto.src = src
    await foto.decode()
    const hoja = new OffscreenCanvas(foto.width, foto.height).getContext('2d')
    hoja?.drawImage(foto, 0, 0)
    return [foto.width, foto.height, hoja?.getImageData(240, 180, 1, 1).data.join()]
  }, imagen)
  expect(enviada).toEqual([480, 360, TINTA])
})

test('una nota se escribe, se coloca en el mapa o en una zona, y se pega', async () => {
  const { pagina } = await ante('pizarra', { zonas: zonasPorDefecto('retro'), maxNotas: 3 })
  const escribir = async (texto: string) => {
    await boton(pagina, 'Nota').click()
    await pagina.getByRole('textbox', { name: 'Escribe tu nota' }).fill(texto)
  }
  // The emoji takes two UTF-16 units, 61 with the letters. It has to be left out whole, as half of
  // it would be a broken character, so the note is sent with its 59 letters.
  await escribir(`${'a'.repeat(59)}🚢`)
  // A touch right on the edge is expected at x = 0.03, a little inside the board.
  await pagina.locator('.tablero-movil').click({ position: { x: 0, y: 100 } })
  await pagina.getByText('Irá en: Ha ido bien').waitFor()
  await boton(pagina, 'Pegar nota').click()
  await pagina.getByText('Te quedan 2 notas · Has pegado 1 de 3').waitFor()
  await escribir('Menos correos')
  // A note with text but no place cannot be posted yet.
  expect(await boton(pagina, 'Pegar nota').isDisabled()).toBe(true)
  // Choosing a zone from the keyboard puts the note at its centre: 5/6 across is the middle of the
  // third of three equal columns.
  await pagina.getByRole('radio', { name: 'Ideas' }).press('Space')
  await boton(pagina, 'Pegar nota').click()
  await pagina.getByText('#2 · Ideas').waitFor()

  const notas = (await enviadas(pagina)).map(([, , r]) => (r as RespuestaDe<'pizarra'>).notas)
  expect(notas).toEqual([
    [{ texto: 'a'.repeat(59), x: 0.03, y: expect.any(Number), color: 'limon' }],
    [{ texto: 'Menos correos', x: expect.closeTo(5 / 6), y: 0.5, color: 'chicle', enZona: true }],
  ])
})

test('sin votos que dar, solo se puede quitar el que se dio', async () => {
  const pagina = await abrir()
  // Here the views come from the room's own logic and not from a prepared scene, so votes go
  // through the same functions.
  const { s, entrar, responde, ve } = sala([DIAPOSITIVAS.find(d => d.tipo === 'pizarra') as Diapositiva])
  const [ana, leo] = [entrar('Ana'), entrar('Leo')]
  siguiente(s)
  for (const [quien, texto] of [
    [ana, 'Mía'],
    [leo, 'Sol'],
    [leo, 'Luna'],
  ] as const)
    responde(quien, { tipo: 'pizarra', notas: [{ texto, x: 0.5, y: 0.5 }] })
  // Votes are given once the notes are revealed.
  revelar(s)
  const votable = () => boton(pagina, /^Votar la nota/)
  await mostrar(pagina, ve(ana))
  await pagina.getByText('Te quedan 2 votos').waitFor()
  // There are three notes and two buttons: nobody can vote for their own.
  expect(await votable().count()).toBe(2)
  await votable().first().click()
  await pagina.getByText('Te quedan 0 votos').waitFor()
  expect(await votable().last().isDisabled()).toBe(true)

  // The phone here only records what it sends, so the test hands the voted note to the room and
  // shows the view that comes back: one of two votes spent.
  votar(s, ana.id, 'nota', (await enviadas(pagina))[0]?.[1])
  await mostrar(pagina, ve(ana))
  await pagina.getByText('Te queda 1 voto').waitFor()
  await boton(pagina, 'Quitar tu voto a «Sol»').waitFor()
})
