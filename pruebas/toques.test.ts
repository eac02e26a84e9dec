/** Móviles de verdad: lo que se responde tocando, hasta lo guardado, y lo que quien presenta cambia a mitad de algo. */
import type { Page } from 'playwright-core'
import { expect, test, vi } from 'vitest'
import type { DiapositivaDe, TipoDiapositiva } from '#shared/diapositivas'
import { zonasPorDefecto } from '#shared/pizarra'
import { abrirBaseDatos } from '../server/db/base-datos'
import { DIAPOSITIVAS } from './rondas'
import { entrarEnSala, montarSitio } from './sitio'

const sitio = montarSitio()

/**
 * A text name matches part of the label, ignoring case, so more than one button can fit; `last`
 * takes the one latest in the document.
 */
const boton = (movil: Page, name: string | RegExp) => movil.getByRole('button', { name }).last()
/** Con el dedo, en partes del ancho y del alto de lo que se toca. */
async function tocar(movil: Page, x: number, y: number) {
  // Measured on each tap, because the layout may have moved. With a box starting at 10 and 300
  // wide, x = 0.2 touches at 70. If the surface is not visible there is no box and the tap is
  // skipped without an error, so the failure shows up later, in the step that follows.
  const caja = await movil.locator('.superficie').boundingBox()
  if (caja) await movil.touchscreen.tap(caja.x + x * caja.width, caja.y + y * caja.height)
}

/**
 * Only the starting point depends on `x`: 0.2 begins 40 pixels from the left edge, 0.8 begins at
 * 160, and both end at the same place. The five intermediate moves make it a stroke with points
 * along the way rather than a single jump. A missing canvas fails right here, when the box is
 * destructured.
 */
async function trazar(movil: Page, x = 0.2) {
  const { x: izquierda, y: arriba } = (await movil.locator('.lienzo').boundingBox()) as DOMRect
  await movil.mouse.move(izquierda + 200 * x, arriba + 20)
  await movil.mouse.down()
  await movil.mouse.move(izquierda + 100, arriba + 90, { steps: 5 })
  await movil.mouse.up()
}

/**
 * Each entry answers one kind of slide through to sending. The order of the keys also matters:
 * `TIPOS` comes from it, and that sets the order of the slides.
 */
const RESPONDER: Record<string, (movil: Page, sitio: number) => Promise<unknown>> = {
  async cuadrante(movil, x) {
    // The button's label proves that the new slide is on the phone and still lacks three points;
    // tapping earlier could land on the previous slide.
    await boton(movil, 'Coloca 3 más').waitFor()
    // One after another, not in parallel: the three taps share the same x and differ in height.
    for (const y of [0.2, 0.5, 0.8]) await tocar(movil, x, y)
    await boton(movil, 'Enviar').click()
  },
  async dibujo(movil, x) {
    await trazar(movil, x)
    await boton(movil, 'Enviar dibujo').click()
  },
  async pizarra(movil, x) {
    await boton(movil, 'Nota').click()
    await movil.getByRole('textbox').fill(`Nota ${x}`)
    await tocar(movil, x, 0.5)
    await boton(movil, 'Pegar nota').click()
    // Either message ends the wait, since a note may appear at once or just be reported as sent.
    await movil.getByText('¡Nota pegada!').or(movil.getByText('Nota enviada.')).waitFor()
  },
  async pin(movil, x) {
    await boton(movil, 'Pon al menos un pin').waitFor()
    await tocar(movil, x, 0.5)
    await boton(movil, 'Enviar pin').click()
  },
}
const TIPOS = Object.keys(RESPONDER)
/**
 * Slides are regrouped to follow `TIPOS`, so that position `i` in the test's loop is also the
 * slide's index. That holds while `DIAPOSITIVAS` has exactly one slide of each of these kinds; a
 * second one would shift those behind it.
 */
const diapositivas = TIPOS.flatMap(tipo => DIAPOSITIVAS.filter(d => d.tipo === tipo)).map(d =>
  d.tipo === 'pizarra' ? ({ ...d, zonas: zonasPorDefecto('retro') } satisfies DiapositivaDe<'pizarra'>) : d,
)

test.each([
  ['en_vivo', 'fiesta'],
  ['a_tu_ritmo', 'pro'],
] as const)('cuatro móviles responden a todo, %s y en %s', async (modo, ambiente) => {
  const { pin, orden, presenta } = await sitio.servidor.presentar(diapositivas, {
    modo,
    ajustes: { ambiente },
  })
  // The same number names the person and places their answers, so the four phones answer at
  // different spots.
  const moviles = await Promise.all(
    [0.2, 0.4, 0.5, 0.8].map(async x => ({ x, movil: await entrarEnSala(sitio, pin, `Ana ${x}`) })),
  )
  // Starting before the four have joined would let the first slide run without someone.
  await vi.waitFor(() => expect(presenta.vista.participantes).toHaveLength(4))
  await orden('empezar')
  for (const [i, tipo] of TIPOS.entries()) {
    // The four answer at once, so their submissions overlap on the server.
    await Promise.all(moviles.map(({ movil, x }) => RESPONDER[tipo]?.(movil, x)))
    if (modo === 'en_vivo') {
      // Pasar antes de que llegue la última respuesta la dejaría fuera.
      await vi.waitFor(() => expect(presenta.vista.respondidas).toBe(4))
      // In live mode the presenter moves everyone; in the other mode each phone advances by its
      // own button, whose label changes on the last slide.
      await orden('ir', { indice: i + 1 })
    } else for (const { movil } of moviles) await boton(movil, /^(Siguiente|Terminar)/).click()
  }
  await orden('terminar')

  // Counted in the database rather than in the presenter's view, because what matters is what was
  // stored. Four answers of each kind means that none was lost or duplicated.
  const db = abrirBaseDatos(sitio.servidor.rutaDb)
  const respuestas = db.respuestas(presenta.vista.sesionId)
  for (const tipo of TIPOS) expect(respuestas.filter(r => r.respuesta.tipo === tipo)).toHaveLength(4)
  db.cerrar()
})

/**
 * Returns the action instead of running it, so the table below can hold it ready for whichever
 * phone comes.
 */
const escribir = (texto: string) => (movil: Page) => movil.getByRole('textbox').first().fill(texto)
/** Media respuesta de cada clase. */
const A_MEDIAS: Partial<Record<TipoDiapositiva, (movil: Page) => Promise<unknown>>> = {
  sondeo: movil => boton(movil, /^Opción B/).click(),
  nube: escribir('mareas'),
  abierta: escribir('Llevo un buen rato escribiendo'),
  escala: movil => movil.getByRole('radio', { name: '4' }).first().press('Space'),
  ranking: movil => boton(movil, /^Subir/).click(),
  reparte100: movil => boton(movil, /^Sumar 5 a b/).click(),
  cuadrante: movil => tocar(movil, 0.2, 0.3),
  dibujo: trazar,
  async pizarra(movil) {
    await boton(movil, 'Nota').click()
    await escribir('Más recreo')(movil)
  },
  async busqueda(movil) {
    await movil.getByText('¿No puedes escanear? Escribe el código').click()
    await escribir('ABCD')(movil)
  },
  // A screenshot of the phone itself serves as a real PNG. The preview has to be visible before
  // going on, or the picture of the screen taken next would lack it.
  async foto(movil) {
    const buffer = await movil.screenshot()
    await movil.locator('input[capture]').setInputFiles({ name: 'foto.png', mimeType: 'image/png', buffer })
    await movil.getByRole('img', { name: 'Vista previa' }).waitFor()
  },
  preguntas: escribir('¿Habrá'),
  verdadero_falso: movil => boton(movil, 'Verdadero').click(),
  eleccion: movil => boton(movil, /^Opción B/).click(),
  escribe: escribir('So'),
  ordenar: movil => boton(movil, /^Subir/).click(),
  deslizador: movil => boton(movil, 'Subir').click(),
  pin: movil => tocar(movil, 0.3, 0.4),
}

test('media respuesta de cada clase sigue en el móvil tras cerrar y abrir, ir y volver, y recargar', async () => {
  const { pin, orden, abrirRespuestas, presenta } = await sitio.servidor.presentar(DIAPOSITIVAS)
  const movil = await entrarEnSala(sitio, pin, 'Ana')
  await vi.waitFor(() => expect(presenta.vista.participantes).toHaveLength(1))
  await orden('empezar')
  /** Sin lo que se dice una vez. */
  const ver = async () =>
    (await movil.getByRole('main').ariaSnapshot()).replace(/^ *- (paragraph|status).*/gm, '')
  // One phone goes through the slides in order; kinds without an entry in `A_MEDIAS` are skipped.
  for (const [i, { tipo }] of DIAPOSITIVAS.entries()) {
    const empezar = A_MEDIAS[tipo]
    if (!empezar) continue
    // Slides that give points need their answers opened after arriving, both the first time and on
    // returning, or there would be nothing to fill in.
    const ir = async (indice: number) => {
      await orden('ir', { indice })
      if (DIAPOSITIVAS[indice]?.puntos) await abrirRespuestas(indice)
    }
    await ir(i)
    await empezar(movil)
    // Taken once the half answer is in place; the checks that follow compare the accessible tree
    // with this exact text.
    const antes = await ver()
    const sigue = (tras: string) => expect.poll(ver, { message: `${tipo}, tras ${tras}` }).toBe(antes)
    if (presenta.vista.controlRespuestas) {
      await orden('cerrarRespuestas', { cerrar: true })
      await movil.getByRole('heading', { name: 'Respuestas cerradas' }).waitFor()
      await orden('cerrarRespuestas', { cerrar: false })
      await sigue('abrir')
    }
    // Goes to the previous slide, or to the second when standing on the first.
    await ir(i ? i - 1 : 1)
    // Waits until the phone has really left. Without it, the check after returning could pass on
    // the old screen, which never went away.
    await expect.poll(ver).not.toBe(antes)
    await ir(i)
    await sigue('volver')
    await movil.reload()
    await sigue('recargar')
  }
  // Being expelled must also erase the drafts kept on the device, so no storage key containing
  // 'borrador' may remain.
  await orden('expulsar', { participanteId: presenta.vista.participantes[0]?.id })
  await movil.getByRole('heading', { name: 'Te han sacado de la sala' }).waitFor()
  expect(await movil.evaluate(() => Object.keys(localStorage).filter(x => x.includes('borrador')))).toEqual(
    [],
  )
})

test('a una sala cerrada se entra en cuanto se abre, y una pregunta a medias espera a otra diapositiva y deja ver la que da puntos', async () => {
  const turno = DIAPOSITIVAS.filter(d => d.tipo === 'preguntas')
  const sondeo = DIAPOSITIVAS.filter(d => d.tipo === 'sondeo')
  const conPuntos = DIAPOSITIVAS.filter(d => d.tipo === 'eleccion')
  // With one slide of each kind, the indices are 0 poll, 1 questions, 2 poll again and 3 the one
  // with points.
  const { pin, orden } = await sitio.servidor.presentar([...sondeo, ...turno, ...sondeo, ...conPuntos], {
    ajustes: { preguntasAbiertas: true },
  })
  // Locked before the phone arrives, so that it meets the closed door first; once unlocked, the
  // same page offers the button without reloading.
  await orden('bloquear', { bloqueada: true })
  const movil = await entrarEnSala(sitio, pin, 'Ana')
  await movil.getByText('Pide al presentador que la abra.', { exact: false }).last().waitFor()
  await orden('bloquear', { bloqueada: false })
  await boton(movil, '¡Entrar!').click()

  await boton(movil, 'Preguntar al presentador').click()
  await movil.keyboard.type('¿Habrá')
  await movil.getByLabel('Enviar sin mi apodo').check()
  // The slide for questions has its own field, so the dialog closes and the draft moves there,
  // with both the text and the anonymity box intact.
  await orden('ir', { indice: 1 })
  await movil.getByRole('dialog').waitFor({ state: 'detached' })
  expect(await movil.getByLabel('Tu pregunta').inputValue()).toBe('¿Habrá')
  expect(await movil.getByLabel('Enviar sin mi apodo').isChecked()).toBe(true)
  await orden('ir', { indice: 2 })
  await boton(movil, 'Preguntar al presentador').waitFor()
  expect(await movil.getByRole('dialog').count()).toBe(0)
  // Another dialog is left open on purpose: arriving at a slide with points must close it, so that
  // nothing covers the countdown.
  await boton(movil, 'Idioma y accesibilidad').click()
  await orden('ir', { indice: 3 })
  await movil.getByRole('heading', { name: '¡Prepárate!' }).waitFor()
  await movil.getByRole('dialog').waitFor({ state: 'detached' })
})
