/** Las preguntas que se responden tocando un sitio: lo que hace cada gesto y lo que sale hacia la sala. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { DiapositivaDe, TipoDiapositiva } from '#shared/diapositivas'
import { enviadas, montarMoviles, mostrar, preguntada } from './moviles'
import { DIAPOSITIVAS } from './rondas'

const abrir = montarMoviles()
const boton = (pagina: Page, name: string | RegExp) => pagina.getByRole('button', { name })

/** Un móvil ante una pregunta de ese tipo, y cómo tocar en su superficie, en partes de su ancho y su alto. */
async function ante<T extends TipoDiapositiva>(tipo: T, cambios: Partial<DiapositivaDe<T>> = {}) {
  const pagina = await abrir()
  const d = DIAPOSITIVAS.find(({ tipo: suyo }) => suyo === tipo)
  await mostrar(pagina, preguntada({ ...d, ...cambios } as DiapositivaDe<T>))
  const { x, y, width, height } = (await pagina.locator('.superficie, .lienzo').boundingBox()) as DOMRect
  const ir = (parteX: number, parteY: number) => pagina.mouse.move(x + parteX * width, y + parteY * height)
  const tocar = async (parteX: number, parteY: number) => {
    await ir(parteX, parteY)
    await pagina.mouse.down()
    await pagina.mouse.up()
  }
  return { pagina, ir, tocar }
}
const respuesta = async (pagina: Page) => (await enviadas(pagina))[0]?.[2]

test('en el plano, al soltar un elemento le toca al siguiente, y un solo eje también coloca', async () => {
  const { pagina, tocar } = await ante('cuadrante')
  await boton(pagina, 'Coloca 3 más').waitFor()
  await tocar(0.5, 0.5)
  await tocar(0.998, 0.002)
  await pagina.getByLabel('y ↑ —').press('ArrowUp')
  await boton(pagina, 'Enviar').click()
  expect(await respuesta(pagina)).toEqual({
    tipo: 'cuadrante',
    posiciones: { a: { x: 5, y: 5 }, b: { x: 10, y: 10 }, c: { x: 5, y: 5.5 } },
  })
})

test('un pin se pone tocando, se mueve arrastrándolo y se quita tocándolo', async () => {
  const { pagina, ir, tocar } = await ante('pin', { maxPines: 3 })
  for (const x of [0.2, 0.5, 0.8, 0.9]) await tocar(x, 0.5)
  await tocar(0.21, 0.5)
  await ir(0.5, 0.5)
  await pagina.mouse.down()
  await ir(0.75, 0.25)
  await pagina.mouse.up()
  await boton(pagina, 'Quitar pin 2').click()
  await boton(pagina, 'Colocar con flechas').click()
  for (let i = 0; i < 13; i++) await boton(pagina, 'Derecha').click()
  await boton(pagina, 'Poner pin aquí').click()
  await boton(pagina, 'Enviar 2 pines').click()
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
  const [BLANCO, TINTA] = ['255,255,255,255', '10,37,48,255']
  expect(await color()).toBe(BLANCO)
  await ir(0.2, 0.5)
  await pagina.mouse.down()
  await ir(0.8, 0.5)
  await pagina.setViewportSize({ width: 740, height: 360 })
  await expect.poll(color).toBe(TINTA)
  // El sistema se queda con el dedo.
  await lienzo.evaluate(hoja => hoja.releasePointerCapture(1))
  await pagina.mouse.move(0, 0)
  await pagina.getByRole('img', { name: 'Un gato. 1 trazo.' }).waitFor()
  await boton(pagina, 'Borrar todo').click()
  expect(await color()).toBe(BLANCO)
  await boton(pagina, 'Deshacer').click()
  expect(await color()).toBe(TINTA)

  await boton(pagina, 'Enviar dibujo').click()
  const { imagen } = (await respuesta(pagina)) as { imagen: string }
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
