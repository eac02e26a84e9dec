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
  // Registered before anything else can fail, so the context is closed even when an assertion
  // throws.
  onTestFinished(() => contexto.close())
  const entrada = { correo: 'luz@correo.es', contrasena: 'una clave larga' }
  // Requests made through the context share its cookies with its pages, so this login also opens
  // the account in `pagina`.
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
    // Hasta salir del campo, «Guardado» puede hablar de lo de antes.
    await pagina.evaluate(() => (document.activeElement as HTMLElement).blur())
    await pagina.getByText('Guardado', { exact: true }).waitFor()
    // Reopening discards what the page had in memory, so later checks on the panel see what was
    // really stored. `panel` is a locator and finds the new elements by itself. The page comes
    // back on the tab given in `hoja`.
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
/**
 * Clicks the label of each radio or checkbox, in order. The name goes into the expression
 * unescaped and anchored at the start, so it must have no special characters and match a single
 * label: Playwright refuses to click when several match.
 */
const pulsar = async (pagina: Page, panel: Locator, nombres: string[]) => {
  const casillas = panel.locator('label', { has: pagina.locator('[type=radio], [type=checkbox]') })
  for (const nombre of nombres) await casillas.filter({ hasText: RegExp(`^${nombre}`) }).click()
}
const conFoco = (pagina: Page) => pagina.evaluate(() => (document.activeElement as HTMLInputElement).value)

test('el título se cambia desde la barra, y todo lo demás se guarda y se vuelve a leer igual', async () => {
  const { pagina, panel, guardar } = await editar({ titulo: 'El sol' }, 'Diapositiva')
  await pagina.getByRole('button', { name: 'El sol' }).click()
  expect(await conFoco(pagina)).toBe('El sol')
  // Typed with no selecting first: the saved title must be 'Los planetas' without 'El sol', so the
  // field has to open with its text selected.
  await pagina.keyboard.type('Los planetas')
  await pulsar(pagina, panel, [
    ...['English', '中文', 'Reacciones', 'Preguntas del público', 'Modo seguro', 'Por equipos', '5'],
    ...['Acierto', 'Confianza', 'Marcador entre preguntas', 'Sonido'],
  ])
  await panel.getByLabel('Está escrita en').selectOption('en')
  await panel.getByLabel('Celebración').selectOption('globos')
  const antes = await valores(panel)
  const { titulo, ajustes } = await guardar()
  // `guardar` reopens on 'Diapositiva', so the settings tab has to be chosen before its controls
  // can be compared with `antes`.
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
  // Keys go to whatever has the focus, so typing has to wait until the new field has received it.
  await expect.poll(() => pagina.evaluate(() => document.activeElement?.tagName)).toBe('INPUT')
  // The surrounding spaces are deliberate: the stored label is expected to be 'Color'.
  await pagina.keyboard.type('  Color ')
  await pagina.keyboard.press('Tab')
  await panel.getByLabel('Tipo de respuesta').selectOption('lista')
  await campo('Opciones').fill('Rojo\n\n')
  await panel.getByLabel('Traducciones').selectOption('fr')
  await campo('Rojo').fill('Rouge')
  // 'Rouge' was written when 'Rojo' was the first option. With 'Azul' put in front it must move to
  // second place along with its option, while 'Azul' and 'Verde', still untranslated, keep their
  // own text in the French list.
  await campo('Opciones').fill('Azul\nRojo\nVerde')
  await panel.getByRole('button', { name: 'Añadir campo' }).click()
  // Nothing is typed as this field's label, yet 'País' is expected: choosing the type is enough to
  // name it.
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

test('lo que se toca sin quitar el foco del campo parte de lo último escrito', async () => {
  const { panel, guardar } = await editar({}, 'Ajustes')
  await panel.getByRole('button', { name: 'Añadir campo' }).click()
  // Everything happens in one call inside the page, with synthetic events that don't move the
  // focus, so the text field never blurs. If the change of type started from an older copy of the
  // field, 'Ciudad' would be lost.
  await panel.getByRole('textbox', { name: 'Qué se pregunta' }).evaluate((campo: HTMLInputElement) => {
    const lista = document.querySelector('option[value=pais]')?.parentElement as HTMLSelectElement
    campo.setRangeText('Ciudad')
    // `setRangeText` changes the value without firing any event, so the input event has to be sent
    // by hand.
    campo.dispatchEvent(new Event('input', { bubbles: true }))
    lista.dispatchEvent(new Event('pointerdown', { bubbles: true }))
    lista.value = 'pais'
    lista.dispatchEvent(new Event('change', { bubbles: true }))
  })
  const { ajustes } = await guardar()
  expect(ajustes.camposEntrada).toMatchObject([{ etiqueta: 'Ciudad', tipo: 'pais' }])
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
  // White text on a white background was chosen, but the stage shows a dark colour instead: the
  // preview replaces an unreadable colour without waiting for the fix.
  await expect.poll(() => titulo.evaluate(t => getComputedStyle(t).color)).toBe('rgb(10, 37, 48)')
  // Two colours fail against white, text and main, so two buttons are expected. Each fix removes
  // its own button, which is why the first one is taken every time.
  for (let quedan = 2; quedan; quedan--)
    await panel.getByRole('button', { name: 'Arreglarlo' }).first().press('Enter')
  expect(await panel.getByRole('button', { name: 'Arreglarlo' }).count()).toBe(0)
  // The button that was pressed no longer exists; the focus must land on a colour field rather
  // than be lost.
  expect(await pagina.evaluate(() => (document.activeElement as HTMLInputElement).type)).toBe('color')
  // Yellow `#ffff00` is darkened to `#7a7a00`, with the hue kept. Against white that gives a
  // contrast of about 4.55 to 1, and the grey `#757575` expected for the text about 4.6.
  expect(await color('Principal').getAttribute('aria-description')).toBe('#7a7a00')

  const trazos = '<svg xmlns="http://www.w3.org/2000/svg" width="24" height="6"><path d="M0 0h24v6z"/></svg>'
  // The wait for the file chooser has to start before the click, or the event could pass
  // unnoticed.
  const [selector] = await Promise.all([
    pagina.waitForEvent('filechooser'),
    panel.getByRole('button', { name: 'Añadir un logo' }).click(),
  ])
  await selector.setFiles({ name: 'logo.svg', mimeType: 'image/svg+xml', buffer: Buffer.from(trazos) })
  const logo = pagina.locator('.escenario-logo')
  // `naturalWidth` means nothing until the image is decoded. The drawing is 24 wide and arrives as
  // 1280; further down it is also expected to be stored as webp rather than SVG.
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
  // Opens the one menu whose button starts with 'Más acciones para' and picks an action. It relies
  // on there being a single such button, so the theme to act on must already be chosen.
  const elegir = async (accion: string) => {
    await pagina.getByRole('button', { name: /^Más acciones para / }).click()
    await pagina.getByRole('menuitem', { name: accion }).click()
  }
  await expect.poll(() => tema('Pro Ejecutivo').isChecked()).toBe(true)
  // An arrow key in a radio group moves the focus and selects at once, so no further key is
  // needed.
  await tema('Pro Ejecutivo').press('ArrowRight')
  expect(await tema('Sobrio Pro').isChecked()).toBe(true)
  await pagina.getByLabel('Fondo', { exact: true }).fill('#101820')
  await pagina.getByRole('button', { name: 'Guardar este tema' }).press('Enter')
  await pagina.keyboard.type('Feria')
  await pagina.keyboard.press('Enter')
  await tema('Feria').waitFor()
  expect(await tema('Feria').isChecked()).toBe(true)
  await elegir('Cambiar el nombre')
  // Selects the old name so that typing replaces it instead of adding to it.
  await pagina.keyboard.press('Control+a')
  await pagina.keyboard.type('Feria de ciencias')
  await pagina.keyboard.press('Enter')
  await pagina.locator('dialog[open]').waitFor({ state: 'detached' })
  // `force` skips Playwright's checks that the element can be clicked, such as whether something
  // else covers it.
  await tema('Velmot Noche').check({ force: true })
  // Reopens the page with another theme chosen, so that 'Feria de ciencias' has to come back from
  // what was stored, with its background `#101820`.
  await guardar()
  await expect.poll(() => tema('Velmot Noche').isChecked()).toBe(true)
  await tema('Feria de ciencias').check({ force: true })
  expect((await guardar()).ajustes.marca).toMatchObject({ colorFondo: '#101820', fuente: 'moderna' })
  expect(await problemasDeAcceso(pagina)).toEqual([])
  await elegir('Borrar')
  await pagina.getByRole('button', { name: 'Borrar' }).click()
  await tema('Feria de ciencias').waitFor({ state: 'detached' })
  // The deleted theme held the focus, so it must move to a button that still exists.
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
      // Leaves out the controls where no text is read or typed: radios, checkboxes, sliders,
      // colours and files.
      const campos = document.querySelectorAll<HTMLElement>(
        '.editor :is(textarea, select, input:not([type=radio], [type=checkbox], [type=range], [type=color], [type=file]))',
      )
      const alto = () => document.querySelector('.escenario-area')?.getBoundingClientRect().height
      // Measured before any field takes the focus; if focusing one changes the height of the
      // stage, that field is reported.
      const antes = alto()
      return [...campos].flatMap(c => {
        c.focus()
        const { left, right } = c.getBoundingClientRect()
        const letra = Number.parseFloat(getComputedStyle(c).fontSize)
        // Below 16 px, Safari on iOS zooms in when a field is focused. The rest asks that the
        // field stays within the width of the screen and that its content isn't wider than its
        // box.
        const bien = letra >= 16 && left >= 0 && right <= innerWidth && c.scrollWidth <= c.clientWidth
        return bien && alto() === antes ? [] : [`${letra} px: ${c.outerHTML.slice(0, 150)}`]
      })
    })
  for (const { id } of diapositivas) {
    await pagina.locator(`[data-fila="${id}"]`).click()
    // Waits for this slide's own title, since otherwise the fields of the previous slide could be
    // measured.
    await pagina.locator(`#escenario-titulo-${id}`).waitFor()
    expect(await malos()).toEqual([])
  }
  await pagina.getByRole('tab', { name: 'Ajustes' }).click()
  await pagina.getByRole('button', { name: 'Añadir campo' }).click()
  expect(await malos()).toEqual([])
})

test('una lista se teclea de corrido o se pega, y lo escrito no se quita de un clic', async () => {
  const { pagina } = await editar({ diapositivas: [nuevaDiapositiva('sondeo', 'charla')] }, 'Diapositiva')
  const opciones = pagina.getByRole('textbox', { name: /^Opción/ })
  const textos = () => opciones.evaluateAll(campos => campos.map(c => (c as HTMLTextAreaElement).value))
  const lugares = ['Playa', 'Monte', 'Museo', 'Zoo', 'Cine']
  await pagina.getByRole('textbox', { name: 'Pregunta' }).fill('¿Adónde vamos?')
  // The empty first turn types nothing: its Enter goes from the question to the first option. Each
  // later turn fills one option and its Enter opens the next, leaving an empty sixth at the end.
  for (const lugar of ['', ...lugares]) {
    // Una errata corregida al momento, antes de que se pinte nada.
    if (lugar) await Promise.all(['x', 'Backspace'].map(tecla => pagina.keyboard.press(tecla)))
    await pagina.keyboard.type(lugar)
    await pagina.keyboard.press('Enter')
  }
  expect(await textos()).toEqual([...lugares, ''])
  await pagina.keyboard.type('Río')
  await pagina.keyboard.press('Enter')
  // Six is the limit here: Enter on the sixth option adds no other and leaves the cursor in place,
  // so this text continues 'Río'.
  await pagina.keyboard.type(' o mar')
  await expect.poll(textos).toEqual([...lugares, 'Río o mar'])
  await pagina.getByText('1 de 1', { exact: true }).waitFor()

  await pagina.getByRole('button', { name: 'Quitar Opción B' }).click()
  await pagina
    .getByRole('dialog', { name: '¿Quitar «Monte»?' })
    .getByRole('button', { name: 'Cancelar' })
    .click()
  expect((await textos()).length).toBe(6)
  // Removed from last to first because the letters follow position: taking away C first would turn
  // D into C.
  for (const letra of 'FEDC') {
    await pagina.getByRole('button', { name: `Quitar Opción ${letra}` }).click()
    await pagina.getByRole('button', { name: 'Quitar', exact: true }).click()
  }
  expect(await textos()).toEqual(['Playa', 'Monte'])
  expect(await conFoco(pagina)).toBe('Monte')

  // Pegada antes de que se pinte lo último que se ha tecleado.
  await opciones.last().evaluate((campo: HTMLTextAreaElement) => {
    // With 'Monte' selected, 'Ro' replaces it, and the paste comes in the same task. Its first
    // line must join that fresh text: 'Ro' plus 'jo' gives 'Rojo'.
    campo.select()
    document.execCommand('insertText', false, 'Ro')
    const clipboardData = new DataTransfer()
    // List numbers, a tab, Windows line breaks and an empty line, none of which may reach the
    // options. A synthetic paste inserts nothing by itself, so the result comes entirely from the
    // editor's own handling.
    clipboardData.setData('text/plain', '1. jo\r\n\r\n2. Verde\r\n3.\tAzul')
    campo.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
  })
  await expect.poll(textos).toEqual(['Playa', 'Rojo', 'Verde', 'Azul'])
  expect(await conFoco(pagina)).toBe('Azul')
  await pagina.keyboard.type('!')
  await pagina.keyboard.press('Control+z')
  expect(await textos()).toEqual(['Playa', 'Rojo', 'Verde', 'Azul'])
  // The first undo took back the '!', and this one the whole paste in a single step: it returns to
  // 'Ro', the text typed just before, not to 'Monte'.
  await pagina.keyboard.press('Control+z')
  expect(await textos()).toEqual(['Playa', 'Ro'])
  expect(await pagina.getByRole('textbox', { name: 'Pregunta' }).inputValue()).toBe('¿Adónde vamos?')

  // Junto al borde de la ficha también se escribe.
  await pagina
    .locator('.ficha-respuesta')
    .first()
    .click({ position: { x: 12, y: 12 } })
  // The click lands on the padding of the card, yet the cursor must go to the end of its text:
  // 'Playa' becomes 'Playa o río'.
  await pagina.keyboard.type(' o río')
  await expect.poll(textos).toEqual(['Playa o río', 'Ro'])
})

test('tras el título, Intro no le pega lo siguiente: lleva al panel, si es allí donde se escribe', async () => {
  const diapositivas = (['escribe', 'contenido', 'deslizador', 'nube'] as const).map(t => nuevaDiapositiva(t))
  const { pagina, guardar } = await editar({ diapositivas }, 'Diapositiva')
  for (const { id } of diapositivas) {
    await pagina.locator(`[data-fila="${id}"]`).click()
    await pagina.locator(`#escenario-titulo-${id}`).fill('Ríos')
    await pagina.keyboard.press('Enter')
    await pagina.keyboard.type('Ebro')
  }
  // Where 'Ebro' ends up depends on the type: among the accepted answers, or in the body. The
  // slider keeps its minimum of 0 and the cloud has no place for it, but no title may become
  // 'RíosEbro'.
  expect((await guardar()).diapositivas).toMatchObject([
    { titulo: 'Ríos', aceptadas: ['Ebro'] },
    { titulo: 'Ríos', cuerpo: 'Ebro' },
    { titulo: 'Ríos', min: 0 },
    { titulo: 'Ríos' },
  ])
})

test('un texto que llegó largo se corrige, y lo que no cabe en uno nuevo se dice', async () => {
  // Eight characters 25 times make 200. Fifty deletions leave 150 and the new sentence brings it
  // to 169, so the text is still shorter than it arrived and no warning is due.
  const titulo = 'Palabra '.repeat(25)
  const { pagina } = await editar(
    { diapositivas: [{ ...nuevaDiapositiva('sondeo'), titulo }] },
    'Diapositiva',
  )
  const aviso = pagina.getByRole('alert').filter({ hasText: 'No ha cabido todo' })
  const pregunta = pagina.getByRole('textbox', { name: 'Pregunta' })
  await pregunta.press('Control+End')
  for (let i = 0; i < 50; i++) await pagina.keyboard.press('Backspace')
  await pagina.keyboard.type('Esto va en su lugar')
  expect(await pregunta.inputValue()).toBe(`${titulo.slice(0, 150)}Esto va en su lugar`)
  expect(await aviso.count()).toBe(0)
  await pagina.getByRole('textbox', { name: 'Opción A' }).press('a')
  // Inserted in one go, as a paste would be: with the 'a' already there it makes 76 characters,
  // too many for an option, and the warning must appear.
  await pagina.keyboard.insertText('b'.repeat(75))
  await aviso.waitFor()
})

test('un archivo soltado fuera de su campo no saca del editor', async () => {
  const { pagina } = await editar({ diapositivas: [nuevaDiapositiva('eleccion')] }, 'Diapositiva')
  const detenido = await pagina.locator('main').evaluate(lienzo => {
    const dataTransfer = new DataTransfer()
    dataTransfer.items.add(new File([], 'foto.png'))
    // `dispatchEvent` returns false when a listener cancels the event, so true here means that the
    // editor stopped it. Uncancelled, the browser would handle the drop itself and could open the
    // file in place of the editor.
    return !lienzo.dispatchEvent(new DragEvent('dragover', { bubbles: true, cancelable: true, dataTransfer }))
  })
  expect(detenido).toBe(true)
})

test('el segundo clic de un doble clic en la flecha cae en el menú, y no elige nada', async () => {
  const { pagina } = await editar({ diapositivas: [nuevaDiapositiva('eleccion')] }, 'Diapositiva')
  await pagina.getByRole('button', { name: 'Elegir el tipo de diapositiva' }).dblclick()
  await pagina.getByRole('dialog', { name: 'Nueva diapositiva' }).waitFor()
  // The first click opens the menu and the second falls on it. The count still at one slide shows
  // that nothing was chosen.
  await pagina.getByText('1 de 1', { exact: true }).waitFor()
})

test.each([1300, 900])('a %i px, duplicar y borrar con el teclado no pierden el foco', async width => {
  const diapositivas = ['Uno', 'Dos'].map(titulo => ({ ...nuevaDiapositiva('eleccion'), titulo }))
  const { pagina } = await editar({ diapositivas }, 'Diapositiva', { viewport: { width, height: 800 } })
  const conElFoco = pagina.locator(':focus')
  async function elegir(accion: string) {
    // Keeps the button on show at this width, in case another with the same name is present but
    // hidden.
    const menu = pagina.getByRole('button', { name: /^Más acciones/ }).filter({ visible: true })
    await menu.press('Enter')
    await pagina.getByRole('menuitem', { name: accion }).press('Enter')
  }
  await elegir('Duplicar')
  await expect.poll(() => pagina.locator('[data-fila]').count()).toBe(3)
  // When the focus is lost it falls back to the body, which `:focus` doesn't match, so a count of
  // one proves that some element holds it.
  expect(await conElFoco.count()).toBe(1)
  await elegir('Borrar')
  await pagina.getByRole('dialog').getByRole('button', { name: 'Borrar' }).press('Enter')
  await expect.poll(() => pagina.locator('[data-fila]').count()).toBe(2)
  expect(await pagina.getByRole('dialog').count()).toBe(0)
  expect(await conElFoco.count()).toBe(1)
})

test('con las cien que caben no se añaden más, y sin ninguna se dice cómo empezar', async () => {
  const llena = await editar(
    { diapositivas: Array.from({ length: 100 }, () => nuevaDiapositiva('nube', 'charla', 'fiesta')) },
    'Diapositiva',
  )
  await llena.pagina.getByText('Hay 100 diapositivas, el máximo').waitFor()
  // `count` doesn't wait, so the notice awaited above has to come first: a zero taken before the
  // editor is drawn would prove nothing.
  expect(await llena.pagina.getByRole('button', { name: /Nueva pregunta|tipo de diapositiva/ }).count()).toBe(
    0,
  )

  const { pagina } = await editar({ titulo: 'Vacía' }, 'Diapositiva')
  await pagina.getByText('Aquí no hay ninguna diapositiva').waitFor()
  await pagina.getByRole('button', { name: /^Nueva pregunta/ }).click()
  await pagina.getByRole('textbox', { name: 'Pregunta' }).waitFor()
})
