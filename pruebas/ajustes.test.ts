/** Lo que vale para toda la presentación, cambiado en el editor como lo haría una persona. */
import type { Locator, Page } from 'playwright-core'
import { expect, onTestFinished, test } from 'vitest'
import type { Presentacion } from '#shared/presentaciones'
import { problemasDeAcceso } from './navegador'
import { montarSitio } from './sitio'

const sitio = montarSitio()

/** El editor abierto por quien ha entrado en su cuenta. */
async function editar(datos: object, hoja: string) {
  const { navegador, servidor } = sitio
  const contexto = await navegador.newContext({ baseURL: servidor.base, reducedMotion: 'reduce' })
  onTestFinished(() => contexto.close())
  const entrada = { correo: 'luz@correo.es', contrasena: 'una clave larga' }
  await contexto.request.post('/api/cuenta/entrar', { data: entrada })
  const { id } = await (await contexto.request.post('/api/presentaciones', { data: datos })).json()
  const pagina = await contexto.newPage()
  const abrir = async () => {
    await pagina.goto(`/editar/${id}`)
    await pagina.getByRole('tab', { name: hoja }).click()
  }
  await abrir()
  /** Lo que ha quedado en el servidor, con la página abierta de nuevo. */
  async function guardar(): Promise<Presentacion> {
    await pagina.getByText('Guardado', { exact: true }).waitFor()
    await abrir()
    return (await contexto.request.get(`/api/presentaciones/${id}`)).json()
  }
  return { pagina, panel: pagina.getByRole('tabpanel'), guardar }
}

/** Lo que dice cada control, en orden. */
const valores = (panel: Locator) =>
  panel
    .locator('input, select, textarea')
    .evaluateAll(controles =>
      controles.map(c =>
        /radio|checkbox/.test((c as HTMLInputElement).type)
          ? (c as HTMLInputElement).checked
          : (c as HTMLInputElement).value,
      ),
    )
const pulsar = async (pagina: Page, panel: Locator, nombres: string[]) => {
  const casillas = panel.locator('label', { has: pagina.locator('[type=radio], [type=checkbox]') })
  for (const nombre of nombres) await casillas.filter({ hasText: RegExp(`^${nombre}`) }).click()
}
const conFoco = (pagina: Page) => pagina.evaluate(() => (document.activeElement as HTMLInputElement).value)

test('el título se cambia desde la barra, y todo lo demás se guarda y se vuelve a leer igual', async () => {
  const { pagina, panel, guardar } = await editar({ titulo: 'El sol' }, 'Diapositiva')
  await pagina.getByRole('button', { name: 'El sol' }).click()
  expect(await conFoco(pagina)).toBe('El sol')
  await pagina.keyboard.type('Los planetas')
  await pulsar(pagina, panel, [
    ...['English', '中文', 'Reacciones', 'Preguntas del público', 'Modo seguro', 'Por equipos', '5'],
    ...['El acierto', 'Confianza', 'Marcador entre preguntas', 'Sonido'],
  ])
  await panel.getByLabel('Está escrita en').selectOption('en')
  await panel.getByLabel('Celebración').selectOption('globos')
  const antes = await valores(panel)
  const { titulo, ajustes } = await guardar()
  await pagina.getByRole('tab', { name: 'Ajustes' }).click()
  expect(await valores(panel)).toEqual(antes)
  expect({ titulo, ajustes }).toEqual({
    titulo: 'Los planetas',
    ajustes: {
      marcadorEntrePreguntas: false,
      sonido: false,
      equipos: { activo: true, numero: 5 },
      reacciones: false,
      preguntasAbiertas: true,
      puntuacion: 'acierto',
      confianza: true,
      modoSeguro: true,
      celebracion: 'globos',
      idiomas: ['en', 'es', 'zh'],
    },
  })
  expect(await problemasDeAcceso(pagina)).toEqual([])
})

test('un formulario de entrada a medio escribir se guarda, y sus traducciones siguen a sus opciones', async () => {
  const { pagina, panel, guardar } = await editar({ ajustes: { idiomas: ['es', 'fr'] } }, 'Ajustes')
  const campo = (name: string) => panel.getByRole('textbox', { name, exact: true })
  await panel.getByRole('button', { name: 'Añadir campo' }).click()
  await expect.poll(() => pagina.evaluate(() => document.activeElement?.tagName)).toBe('INPUT')
  await pagina.keyboard.type('  Color ')
  await panel.getByLabel('Se contesta con').selectOption('lista')
  await campo('Opciones').fill('Rojo\n\n')
  await panel.getByLabel('Traducciones').selectOption('fr')
  await campo('Rojo').fill('Rouge')
  await campo('Opciones').fill('Azul\nRojo\nVerde')
  await panel.getByRole('button', { name: 'Añadir campo' }).click()
  await panel.getByLabel('Se contesta con').selectOption('pais')
  await campo('Aviso de privacidad').fill('Solo los verá Luz. ')
  const { ajustes } = await guardar()
  expect(ajustes.avisoDatos).toBe('Solo los verá Luz.')
  expect(ajustes.camposEntrada).toMatchObject([
    {
      etiqueta: 'Color',
      tipo: 'lista',
      opciones: ['Azul', 'Rojo', 'Verde'],
      traducciones: { fr: { opciones: ['Azul', 'Rouge', 'Verde'] } },
    },
    { etiqueta: 'País', tipo: 'pais', obligatorio: false },
  ])
  await panel.getByRole('button', { name: /Color/ }).click()
  expect(await problemasDeAcceso(pagina)).toEqual([])
})
