/** El editor de verdad, usado como lo haría una persona: lo que vale para toda la presentación, y en un móvil. */
import type { BrowserContextOptions, Locator, Page } from 'playwright-core'
import { expect, onTestFinished, test } from 'vitest'
import { TIPOS } from '#shared/diapositivas'
import type { Presentacion } from '#shared/presentaciones'
import { nuevaDiapositiva } from '@/components/comun/diapos'
import { problemasDeAcceso } from './navegador'
import { montarSitio } from './sitio'

const sitio = montarSitio()

/** El editor abierto por quien ha entrado en su cuenta. */
async function editar(datos: object, hoja: string, aparato: BrowserContextOptions = {}) {
  const { navegador, servidor } = sitio
  const contexto = await navegador.newContext({
    baseURL: servidor.base,
    reducedMotion: 'reduce',
    ...aparato,
  })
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
    ...['Acierto', 'Confianza', 'Marcador entre preguntas', 'Sonido'],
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
  await panel.getByLabel('Tipo de respuesta').selectOption('lista')
  await campo('Opciones').fill('Rojo\n\n')
  await panel.getByLabel('Traducciones').selectOption('fr')
  await campo('Rojo').fill('Rouge')
  await campo('Opciones').fill('Azul\nRojo\nVerde')
  await panel.getByRole('button', { name: 'Añadir campo' }).click()
  await panel.getByLabel('Tipo de respuesta').selectOption('pais')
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

test('unos colores que no se leen traen su arreglo, y un logo de cualquier tamaño cabe', async () => {
  const { pagina, panel, guardar } = await editar(
    { diapositivas: [{ tipo: 'sondeo', opciones: [] }] },
    'Aspecto',
  )
  const color = (name: string) => panel.getByLabel(name, { exact: true })
  for (const [nombre, valor] of [
    ['Fondo', '#ffffff'],
    ['Texto', '#ffffff'],
    ['Principal', '#ffff00'],
  ] as const)
    await color(nombre).fill(valor)
  // La sala lo leería igualmente.
  const titulo = pagina.locator('.titulo-proyectado textarea')
  await expect.poll(() => titulo.evaluate(t => getComputedStyle(t).color)).toBe('rgb(10, 37, 48)')
  for (let quedan = 2; quedan; quedan--)
    await panel.getByRole('button', { name: 'Arreglarlo' }).first().press('Enter')
  expect(await panel.getByRole('button', { name: 'Arreglarlo' }).count()).toBe(0)
  expect(await pagina.evaluate(() => (document.activeElement as HTMLInputElement).type)).toBe('color')
  expect(await color('Principal').getAttribute('aria-description')).toBe('#7a7a00')

  const trazos = '<svg xmlns="http://www.w3.org/2000/svg" width="24" height="6"><path d="M0 0h24v6z"/></svg>'
  const [selector] = await Promise.all([
    pagina.waitForEvent('filechooser'),
    panel.getByRole('button', { name: 'Añadir un logo' }).click(),
  ])
  await selector.setFiles({ name: 'logo.svg', mimeType: 'image/svg+xml', buffer: Buffer.from(trazos) })
  const logo = pagina.locator('.escenario-logo')
  expect(await logo.evaluate((l: HTMLImageElement) => l.decode().then(() => l.naturalWidth))).toBe(1280)
  await panel.getByRole('radio', { name: 'Rayas' }).press('Space')
  const antes = await valores(panel)
  const { ajustes } = await guardar()
  expect(await valores(panel)).toEqual(antes)
  expect(ajustes.marca).toEqual({
    logo: expect.stringMatching(/^data:image\/webp/),
    colorFondo: '#ffffff',
    colorTexto: '#757575',
    colorPrincipal: '#7a7a00',
    estiloBarras: 'rayas',
  })
})

test('un tema se guarda con su nombre, se cambia, se elige con las flechas y se borra', async () => {
  const { pagina, guardar } = await editar({ ajustes: { ambiente: 'pro' } }, 'Aspecto')
  const tema = (name: string) => pagina.getByRole('radio', { name, exact: true })
  const elegir = async (accion: string) => {
    await pagina.getByRole('button', { name: /^Más acciones para / }).click()
    await pagina.getByRole('menuitem', { name: accion }).click()
  }
  await expect.poll(() => tema('Pro Ejecutivo').isChecked()).toBe(true)
  await tema('Pro Ejecutivo').press('ArrowRight')
  expect(await tema('Sobrio Pro').isChecked()).toBe(true)
  await pagina.getByLabel('Fondo', { exact: true }).fill('#101820')
  await pagina.getByRole('button', { name: 'Guardar este tema' }).press('Enter')
  await pagina.keyboard.type('Feria')
  await pagina.keyboard.press('Enter')
  await tema('Feria').waitFor()
  expect(await tema('Feria').isChecked()).toBe(true)
  await elegir('Cambiar el nombre')
  await pagina.keyboard.press('Control+a')
  await pagina.keyboard.type('Feria de ciencias')
  await pagina.keyboard.press('Enter')
  await pagina.locator('dialog[open]').waitFor({ state: 'detached' })
  await tema('Velmot Noche').check({ force: true })
  await guardar()
  await expect.poll(() => tema('Velmot Noche').isChecked()).toBe(true)
  await tema('Feria de ciencias').check({ force: true })
  expect((await guardar()).ajustes.marca).toMatchObject({ colorFondo: '#101820', fuente: 'moderna' })
  expect(await problemasDeAcceso(pagina)).toEqual([])
  await elegir('Borrar')
  await pagina.getByRole('button', { name: 'Borrar' }).click()
  await tema('Feria de ciencias').waitFor({ state: 'detached' })
  await expect
    .poll(() => pagina.evaluate(() => document.activeElement?.textContent))
    .toBe('Guardar este tema')
})

test('en un móvil, el campo que se toca se lee entero y nada se mueve', async () => {
  const diapositivas = TIPOS.map(tipo => ({ ...nuevaDiapositiva(tipo), titulo: 'Una pregunta' }))
  const { pagina } = await editar({ diapositivas, ajustes: { idiomas: ['es', 'en'] } }, 'Diapositiva', {
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
  })
  /** Los que hay a la vista y, con el foco, se leen mal o se salen. */
  const malos = () =>
    pagina.evaluate(() => {
      const campos = document.querySelectorAll<HTMLElement>(
        '.editor :is(textarea, select, input:not([type=radio], [type=checkbox], [type=range], [type=color], [type=file]))',
      )
      const alto = () => document.querySelector('.escenario-area')?.getBoundingClientRect().height
      const antes = alto()
      return [...campos].flatMap(c => {
        c.focus()
        const { left, right } = c.getBoundingClientRect()
        const letra = Number.parseFloat(getComputedStyle(c).fontSize)
        const bien = letra >= 16 && left >= 0 && right <= innerWidth && c.scrollWidth <= c.clientWidth
        return bien && alto() === antes ? [] : [`${letra} px: ${c.outerHTML.slice(0, 150)}`]
      })
    })
  for (const { id } of diapositivas) {
    await pagina.locator(`[data-fila="${id}"]`).click()
    await pagina.locator(`#escenario-titulo-${id}`).waitFor()
    expect(await malos()).toEqual([])
  }
  await pagina.getByRole('tab', { name: 'Ajustes' }).click()
  await pagina.getByRole('button', { name: 'Añadir campo' }).click()
  expect(await malos()).toEqual([])
})

test('lo cambiado se deshace paso a paso, allí donde se cambió, y se guarda como queda', async () => {
  const { pagina, panel, guardar } = await editar({ titulo: 'Mares' }, 'Diapositiva')
  const ver = () =>
    pagina.evaluate(() => ({
      filas: [...document.querySelectorAll('[data-fila] .texto')].map(f => f.textContent),
      hoja: document.querySelector('[role=tab][aria-selected=true]')?.textContent,
    }))
  for (const titulo of ['Norte', 'Sur']) {
    await pagina.getByRole('button', { name: /^Nueva pregunta/ }).click()
    await pagina.locator('.titulo-proyectado textarea:focus').waitFor()
    await pagina.keyboard.type(titulo)
  }
  await pagina.getByRole('button', { name: 'Más acciones para Sur' }).click()
  await pagina.getByRole('menuitem', { name: 'Borrar' }).click()
  await pagina.getByRole('dialog').getByRole('button', { name: 'Borrar' }).click()
  await pagina.getByRole('tab', { name: 'Ajustes' }).click()
  await pulsar(pagina, panel, ['Sonido'])
  await pagina.getByRole('tab', { name: 'Aspecto' }).click()

  const vistas = []
  for (let i = 0; i < 5; i++) {
    await pagina.keyboard.press('Control+z')
    vistas.push(await ver())
  }
  expect(vistas).toEqual([
    { filas: ['Norte'], hoja: 'Ajustes' },
    { filas: ['Norte', 'Sur'], hoja: 'Diapositiva' },
    { filas: ['Norte', 'Elige'], hoja: 'Diapositiva' },
    { filas: ['Norte'], hoja: 'Diapositiva' },
    { filas: ['Elige'], hoja: 'Diapositiva' },
  ])
  await pagina.getByRole('button', { name: 'Rehacer' }).click()
  await pagina.keyboard.press('Control+Shift+Z')
  await pagina.keyboard.press('Control+y')
  expect((await guardar()).diapositivas.map(d => d.titulo)).toEqual(['Norte', 'Sur'])
})

test('lo copiado de una hoja, de un documento o de la pantalla cae en su sitio', async () => {
  const { pagina, guardar } = await editar(
    { diapositivas: [{ ...nuevaDiapositiva('eleccion'), titulo: 'Una' }] },
    'Diapositiva',
  )
  /** Como si lo trajera de otro programa. */
  const traer = (donde: Locator, como: 'paste' | 'drop', texto: string, imagen = false) =>
    donde.evaluate(
      async (campo, [como, texto, imagen]) => {
        const datos = new DataTransfer()
        if (texto) datos.setData('text/plain', texto)
        if (imagen) {
          const lienzo = new OffscreenCanvas(40, 20)
          lienzo.getContext('2d')?.fillRect(0, 0, 9, 9)
          datos.items.add(new File([await lienzo.convertToBlob()], 'captura.png', { type: 'image/png' }))
        }
        const que = { bubbles: true, cancelable: true }
        ;(campo as HTMLElement).focus()
        const evento =
          como === 'paste'
            ? new ClipboardEvent(como, { ...que, clipboardData: datos })
            : new DragEvent(como, { ...que, dataTransfer: datos })
        // Si nadie lo recoge, el navegador abriría el archivo en lugar del editor
        return !campo.dispatchEvent(evento)
      },
      [como, texto, imagen] as const,
    )
  const campo = (name: string) => pagina.getByRole('textbox', { name, exact: true })
  expect(await traer(campo('Opción A'), 'paste', 'Ebro\r\nTajo\r\nDuero\r\nMiño\r\nSegura\r\n')).toBe(true)
  await traer(campo('Opción B'), 'paste', '', true)
  await pagina.getByRole('button', { name: 'Cambiar la imagen de la opción B' }).waitFor()
  expect(await traer(campo('Pregunta'), 'drop', '', true)).toBe(true)
  await pagina.getByRole('button', { name: 'Cambiar imagen' }).waitFor()
  const [una] = (await guardar()).diapositivas
  expect(una).toMatchObject({
    imagen: expect.stringMatching(/^data:image/),
    opciones: ['Ebro', 'Tajo', 'Duero', 'Miño', 'Segura'].map((texto, i) => ({
      texto,
      ...(i === 1 && { imagen: expect.stringMatching(/^data:image/) }),
    })),
  })

  await traer(campo('Pregunta'), 'paste', '¿Cuánto es 7 × 8?\t54\t56\t2\r\n¿Y 6 × 6?\t36\t63\t1\r\n')
  await pagina.getByRole('button', { name: 'Ver vista previa →' }).click()
  await pagina.getByRole('button', { name: 'Añadir 2 diapositivas' }).click()
  const [, , dos] = (await guardar()).diapositivas
  expect(dos).toMatchObject({ titulo: '¿Y 6 × 6?', opciones: [{ texto: '36' }, { texto: '63' }] })
})

test('el segundo clic de un doble clic en la flecha cae en el menú, y no elige nada', async () => {
  const { pagina } = await editar({ diapositivas: [nuevaDiapositiva('eleccion')] }, 'Diapositiva')
  await pagina.getByRole('button', { name: 'Elegir el tipo de diapositiva' }).dblclick()
  await pagina.getByRole('dialog', { name: 'Nueva diapositiva' }).waitFor()
  await pagina.getByText('1 de 1', { exact: true }).waitFor()
})

test.each([1300, 900])('a %i px, duplicar y borrar con el teclado no pierden el foco', async width => {
  const diapositivas = ['Uno', 'Dos'].map(titulo => ({ ...nuevaDiapositiva('eleccion'), titulo }))
  const { pagina } = await editar({ diapositivas }, 'Diapositiva', { viewport: { width, height: 800 } })
  const conElFoco = pagina.locator(':focus')
  async function elegir(accion: string) {
    const menu = pagina.getByRole('button', { name: /^Más acciones/ }).filter({ visible: true })
    await menu.press('Enter')
    await pagina.getByRole('menuitem', { name: accion }).press('Enter')
  }
  await elegir('Duplicar')
  await expect.poll(() => pagina.locator('[data-fila]').count()).toBe(3)
  expect(await conElFoco.count()).toBe(1)
  await elegir('Borrar')
  await pagina.getByRole('dialog').getByRole('button', { name: 'Borrar' }).press('Enter')
  await expect.poll(() => pagina.locator('[data-fila]').count()).toBe(2)
  expect(await pagina.getByRole('dialog').count()).toBe(0)
  expect(await conElFoco.count()).toBe(1)
})

test('con las flechas se recorre la lista, se mueve la elegida y se llega a cualquier tipo', async () => {
  const diapositivas = ['Uno', 'Dos', 'Tres'].map(titulo => ({ ...nuevaDiapositiva('eleccion'), titulo }))
  const { pagina } = await editar({ diapositivas }, 'Diapositiva', { viewport: { width: 1300, height: 800 } })
  await pagina.locator('[data-fila]').first().focus()
  for (const tecla of ['ArrowDown', 'Alt+ArrowDown', 'ArrowUp', 'Alt+ArrowUp', 'Alt+ArrowUp'])
    await pagina.keyboard.press(tecla)
  expect(await pagina.locator('[data-fila] .texto').allInnerTexts()).toEqual(['Tres', 'Uno', 'Dos'])
  expect(await pagina.locator(':focus .texto').innerText()).toBe('Tres')
  await pagina.getByText('Ahora es la 1 de 3.').waitFor()

  await pagina.getByRole('button', { name: 'Elegir el tipo de diapositiva' }).press('Enter')
  for (const tecla of ['ArrowDown', 'ArrowDown', 'ArrowDown', 'ArrowRight', 'Enter'])
    await pagina.keyboard.press(tecla)
  await pagina.locator('[data-fila][aria-current]').getByText('Nube de palabras').waitFor()
})

test('lo que no se escribe sobre la diapositiva se encuentra desde ella', async () => {
  const { pagina } = await editar(
    { diapositivas: (['escribe', 'contenido'] as const).map(tipo => nuevaDiapositiva(tipo)) },
    'Aspecto',
  )
  await pagina.getByRole('textbox', { name: 'Pregunta' }).click()
  await pagina.keyboard.type('¿Capital de Perú?')
  await pagina.keyboard.press('Enter')
  await pagina.keyboard.type('Lima')
  expect(await pagina.getByLabel('Respuestas aceptadas').inputValue()).toBe('Lima')

  await pagina.getByRole('button', { name: 'Diapositiva siguiente' }).click()
  await pagina.locator('.contenido-escenario').click({ position: { x: 9, y: 9 } })
  await pagina.keyboard.type('Fin')
  await pagina.locator('.contenido-cuerpo').getByText('Fin').waitFor()
})

test('con las cien que caben no se añaden más, y sin ninguna se dice cómo empezar', async () => {
  const llena = await editar(
    { diapositivas: Array.from({ length: 100 }, () => nuevaDiapositiva('nube', 'charla', 'fiesta')) },
    'Diapositiva',
  )
  await llena.pagina.getByText('Hay 100 diapositivas, el máximo').waitFor()
  expect(await llena.pagina.getByRole('button', { name: /Nueva pregunta|tipo de diapositiva/ }).count()).toBe(
    0,
  )

  const { pagina } = await editar({ titulo: 'Vacía' }, 'Diapositiva')
  await pagina.getByText('Aquí no hay ninguna diapositiva').waitFor()
  await pagina.getByRole('button', { name: /^Nueva pregunta/ }).click()
  await pagina.getByRole('textbox', { name: 'Pregunta' }).waitFor()
})
