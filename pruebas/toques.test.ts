/** Móviles de verdad: lo que se responde tocando, hasta lo guardado, y lo que quien presenta cambia a mitad de algo. */
import type { Page } from 'playwright-core'
import { expect, test, vi } from 'vitest'
import type { DiapositivaDe } from '#shared/diapositivas'
import { zonasPorDefecto } from '#shared/pizarra'
import { abrirBaseDatos } from '../server/db/base-datos'
import { DIAPOSITIVAS } from './rondas'
import { entrarEnSala, montarSitio } from './sitio'

const sitio = montarSitio()

const boton = (movil: Page, name: string | RegExp) => movil.getByRole('button', { name }).last()
/** Con el dedo, en partes del ancho y del alto de lo que se toca. */
async function tocar(movil: Page, x: number, y: number) {
  const caja = await movil.locator('.superficie').boundingBox()
  if (caja) await movil.touchscreen.tap(caja.x + x * caja.width, caja.y + y * caja.height)
}

const RESPONDER: Record<string, (movil: Page, sitio: number) => Promise<unknown>> = {
  async cuadrante(movil, x) {
    await boton(movil, 'Coloca 3 más').waitFor()
    for (const y of [0.2, 0.5, 0.8]) await tocar(movil, x, y)
    await boton(movil, 'Enviar').click()
  },
  async dibujo(movil, x) {
    const { x: izquierda, y: arriba } = (await movil.locator('.lienzo').boundingBox()) as DOMRect
    await movil.mouse.move(izquierda + 200 * x, arriba + 20)
    await movil.mouse.down()
    await movil.mouse.move(izquierda + 100, arriba + 90, { steps: 5 })
    await movil.mouse.up()
    await boton(movil, 'Enviar dibujo').click()
  },
  async pizarra(movil, x) {
    await boton(movil, 'Nota').click()
    await movil.getByRole('textbox').fill(`Nota ${x}`)
    await tocar(movil, x, 0.5)
    await boton(movil, 'Pegar nota').click()
    await movil.getByText('¡Nota pegada!').or(movil.getByText('Nota enviada.')).waitFor()
  },
  async pin(movil, x) {
    await boton(movil, 'Pon al menos un pin').waitFor()
    await tocar(movil, x, 0.5)
    await boton(movil, 'Enviar pin').click()
  },
}
const TIPOS = Object.keys(RESPONDER)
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
  const moviles = await Promise.all(
    [0.2, 0.4, 0.5, 0.8].map(async x => ({ x, movil: await entrarEnSala(sitio, pin, `Ana ${x}`) })),
  )
  await vi.waitFor(() => expect(presenta.vista.participantes).toHaveLength(4))
  await orden('empezar')
  for (const [i, tipo] of TIPOS.entries()) {
    await Promise.all(moviles.map(({ movil, x }) => RESPONDER[tipo]?.(movil, x)))
    if (modo === 'en_vivo') {
      // Pasar antes de que llegue la última respuesta la dejaría fuera.
      await vi.waitFor(() => expect(presenta.vista.respondidas).toBe(4))
      await orden('ir', { indice: i + 1 })
    } else for (const { movil } of moviles) await boton(movil, /^(Siguiente|Terminar)/).click()
  }
  await orden('terminar')

  const db = abrirBaseDatos(sitio.servidor.rutaDb)
  const respuestas = db.respuestas(presenta.vista.sesionId)
  for (const tipo of TIPOS) expect(respuestas.filter(r => r.respuesta.tipo === tipo)).toHaveLength(4)
  db.cerrar()
})

test('a una sala cerrada se entra en cuanto se abre, y una pregunta a medias espera a otra diapositiva', async () => {
  const turno = DIAPOSITIVAS.filter(d => d.tipo === 'preguntas')
  const sondeo = DIAPOSITIVAS.filter(d => d.tipo === 'sondeo')
  const { pin, orden } = await sitio.servidor.presentar([...sondeo, ...turno, ...sondeo], {
    ajustes: { preguntasAbiertas: true },
  })
  await orden('bloquear', { bloqueada: true })
  const movil = await entrarEnSala(sitio, pin, 'Ana')
  await movil.getByText('Pide al presentador que la abra.', { exact: false }).last().waitFor()
  await orden('bloquear', { bloqueada: false })
  await boton(movil, '¡Entrar!').click()

  await boton(movil, 'Preguntar al presentador').click()
  await movil.getByLabel('Tu pregunta').fill('¿Habrá')
  await movil.getByLabel('Enviar sin mi apodo').check()
  await orden('ir', { indice: 1 })
  await movil.getByRole('dialog').waitFor({ state: 'detached' })
  expect(await movil.getByLabel('Tu pregunta').inputValue()).toBe('¿Habrá')
  expect(await movil.getByLabel('Enviar sin mi apodo').isChecked()).toBe(true)
  await orden('ir', { indice: 2 })
  await boton(movil, 'Preguntar al presentador').waitFor()
  expect(await movil.getByRole('dialog').count()).toBe(0)
})
