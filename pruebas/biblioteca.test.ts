/** El panel de quien presenta, con una cuenta gratis: su marco, el inicio y la biblioteca. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { TIPOS_DIAPOSITIVA } from '@/components/comun/diapos'
import { problemasDeAcceso } from './navegador'
import { ESCRITORIO, entrarEn, MOVIL } from './personas'
import { arrancar } from './servidor'
import { montarCon } from './sitio'

/**
 * The tests in this file run against this one site, so each signs in under a different name and
 * the totals it checks are those of its own account. A signed-in visit gives back the page and,
 * where a test needs them, an api caller, the ids of the presentations listed as titles and the
 * account's email.
 */
const sitio = montarCon(arrancar)
const entrar = entrarEn(sitio)

/**
 * The text filter matches substrings and ignores case: 'Ríos' also finds 'Ríos (copia)'. Actions
 * and waits on a locator that finds two elements throw, so a title must match a single row when it
 * is used.
 */
const fila = (pagina: Page, titulo: string) => pagina.locator('.filas > li').filter({ hasText: titulo })
/**
 * The thing's name completes the button's label, which is why a folder is passed as 'la carpeta
 * Agua'. Without exact, asking for 'Ríos' would also match the button of 'Ríos (copia)'.
 */
const elegir = async (pagina: Page, cosa: string, accion: string) => {
  await pagina.getByRole('button', { name: `Más acciones para ${cosa}`, exact: true }).click()
  await pagina.getByRole('menuitem', { name: accion }).click()
}

test('del inicio a la primera presentación hay un clic, y un doble clic no crea dos', async () => {
  const { pagina, api } = await entrar('Ana', '/app')
  await pagina.getByRole('heading', { name: 'Hola, Ana' }).waitFor()
  await pagina.getByRole('radio', { name: 'Pro' }).check()
  // A double click sends two clicks in a row, so the second arrives while the first may still be
  // creating.
  await pagina.getByRole('button', { name: 'Crear un Reto que empieza con Elige' }).dblclick()
  // Waiting for the editor's address means the creation has finished before the list is read.
  await pagina.waitForURL(/\/editar\/[\w-]{12}$/)
  const creadas = await api('GET', '/presentaciones')
  // An array given to toMatchObject must also agree in length, so a second 'Mi cuestionario' would
  // fail here. The order matters too: the demo comes first, and creadas[1] below is the new one.
  expect(creadas).toMatchObject([
    { demo: true },
    { titulo: 'Mi cuestionario', tipo: 'reto', ambiente: 'pro' },
  ])
  expect(pagina.url()).toContain(creadas[1].id)
})

test('una lista pegada o un CSV de Windows son una presentación, y desde el editor se suman a la abierta', async () => {
  const { pagina } = await entrar('Teo', '/app')
  const vista = () => pagina.getByRole('button', { name: 'Ver vista previa →' }).click()
  // Looks inside the dialog only, so text already shown in the page behind it cannot satisfy the
  // check.
  const pregunta = (titulo: string) => pagina.getByRole('dialog').getByText(titulo, { exact: true })
  await pagina.getByRole('button', { name: 'Nueva', exact: true }).click()
  await pagina.getByRole('button', { name: /^Crear rápido/ }).click()
  await pagina.getByRole('tab', { name: 'Subir CSV' }).click()
  // In latin1 the letters ¿, í and ó take one byte each, and those bytes are not valid UTF-8. The
  // accented question expected in the preview therefore appears only if the reader copes with that
  // encoding.
  const csv = Buffer.from('¿Qué río pasa por León?;Ebro;Bernesga;2', 'latin1')
  const archivo = pagina.getByLabel('Archivo CSV')
  // Same bytes and MIME type as the file accepted next: only the name differs, so the refusal has
  // to come from the extension, capitals included.
  await archivo.setInputFiles({ name: 'ríos.XLSX', mimeType: 'text/csv', buffer: csv })
  await pagina.getByText('Ese archivo es una hoja de cálculo.').waitFor()
  await archivo.setInputFiles({ name: 'ríos.csv', mimeType: 'text/csv', buffer: csv })
  await pagina.getByText('ríos.csv · 1 fila leída en tu navegador').waitFor()
  // Here the name and type are those of a CSV and the content is not: it starts with PK, as zip
  // files do, and holds a null byte.
  await archivo.setInputFiles({ name: 'lagos.csv', mimeType: 'text/csv', buffer: Buffer.from('PK\0') })
  await pagina.getByText('No pudimos leer el archivo.').waitFor()
  // The failed file must also clear the summary of the one read before, or the screen would show
  // an error beside rows that no longer belong to the chosen file.
  expect(await pagina.getByText('ríos.csv').count()).toBe(0)
  // The failure left nothing loaded, so the good file goes in again before asking for the preview.
  await archivo.setInputFiles({ name: 'ríos.csv', mimeType: 'text/csv', buffer: csv })
  await vista()
  await pregunta('¿Qué río pasa por León?').waitFor()
  await pagina.getByRole('button', { name: 'Añadir 1 diapositiva a una presentación nueva' }).click()
  await pagina.waitForURL('**/editar/*')

  await pagina.getByRole('button', { name: 'Elegir el tipo de diapositiva' }).click()
  await pagina.getByRole('button', { name: /^Crear rápido/ }).click()
  await pagina.getByRole('button', { name: 'Pegar el ejemplo' }).click()
  await vista()
  await pregunta('Se acepta: África').waitFor()
  await pagina.getByRole('button', { name: 'Añadir 4 diapositivas' }).click()
  // One slide from the CSV and four from the example make five, and the counter stands at 2, right
  // after the slide that was already there.
  await pagina.getByText('2 de 5').waitFor()

  // Lo añadido ya no está; lo que no, se pregunta antes de perderlo.
  await pagina.getByText('Guardado', { exact: true }).waitFor()
  await pagina.getByRole('button', { name: 'Elegir el tipo de diapositiva' }).click()
  await pagina.getByRole('button', { name: /^Crear rápido/ }).click()
  // A locator is looked up again at each use, so this one still serves after the dialog is closed
  // and reopened.
  const preguntas = pagina.getByLabel('Tus preguntas')
  expect(await preguntas.inputValue()).toBe('')
  // Typed key by key, so that the browser has its own undo history for this text before the button
  // adds to it.
  await preguntas.pressSequentially('¿Otra?')
  await pagina.getByRole('button', { name: 'Pegar el ejemplo' }).click()
  // Undo has to take back just the pasted example. Had the button replaced the value without going
  // through the browser's editing history, '¿Otra?' would not come back like this.
  await pagina.keyboard.press('Control+z')
  expect(await preguntas.inputValue()).toBe('¿Otra?')
  // Cancelada, sigue ahí, y ya no se pregunta por ella hasta que se vuelve a abrir.
  const seVaSinMas = () =>
    pagina.evaluate(() => dispatchEvent(new Event('beforeunload', { cancelable: true })))
  // dispatchEvent returns false when a listener cancels the event, so false means the page would
  // ask before leaving and true, after cancelling the dialog, that it would not.
  expect(await seVaSinMas()).toBe(false)
  await pagina.getByRole('button', { name: 'Cancelar' }).click()
  expect(await seVaSinMas()).toBe(true)
  await pagina.getByRole('button', { name: 'Elegir el tipo de diapositiva' }).click()
  await pagina.getByRole('button', { name: /^Crear rápido/ }).click()
  // Reopening brings the draft back, and with it the question before leaving, which the last lines
  // of this test depend on.
  expect(await preguntas.inputValue()).toBe('¿Otra?')
  // Con la sesión caducada, tampoco se va con la página.
  await pagina.request.post('/api/cuenta/salir')
  await vista()
  await pagina.getByText('Entra en tu cuenta para continuar.').waitFor()
  // The wait is set up before closing, otherwise the dialog could appear with nobody listening.
  // Without runBeforeUnload the page would close without running its beforeunload handlers.
  const [aviso] = await Promise.all([pagina.waitForEvent('dialog'), pagina.close({ runBeforeUnload: true })])
  expect(aviso.type()).toBe('beforeunload')
  // Once a test listens for a dialog it has to answer it, or the page stays blocked.
  await aviso.accept()
})

test('el límite del plan lo cuenta un diálogo, y nada más', async () => {
  const { pagina } = await entrar('Leo', '/app', ['1', '2', '3', '4', '5'])
  // La demo, que también está en la lista, no cuenta
  await pagina.getByText('5 de 5 presentaciones').waitFor()
  await pagina.getByRole('button', { name: 'Nueva', exact: true }).click()
  await pagina.getByRole('button', { name: 'Charla Sondeos' }).click()
  // Shared by the three ways of reaching the limit tried below: creating, pasting a list and using
  // a template. Each must show this same dialog.
  const dialogo = pagina.getByRole('dialog', { name: 'Has llegado al límite de tu plan Gratis' })
  // [\s\S]* also crosses line breaks, which a plain dot would not, so the two phrases may sit in
  // different paragraphs.
  expect(await dialogo.innerText()).toMatch(
    /hasta 5 presentaciones[\s\S]*Con el plan Pro puedes seguir sin límites/,
  )
  await dialogo.getByRole('button', { name: 'Ahora no' }).click()
  // The filter skips alerts with no text: an empty region waiting for messages is allowed, a
  // second notice of the limit is not.
  expect(await pagina.locator('main').getByRole('alert').filter({ hasText: /./ }).count()).toBe(0)
  expect(pagina.url()).toBe(`${sitio.servidor.base}/app`)
  // Pegando una lista, se dice antes de escribirla
  await pagina.getByRole('button', { name: 'Nueva', exact: true }).click()
  await pagina.getByRole('button', { name: 'Crear rápido' }).click()
  await dialogo.getByRole('button', { name: 'Ahora no' }).click()
  // Dismissing the notice must leave no dialog at all, neither the quick creation one nor the
  // chooser it was opened from.
  expect(await pagina.getByRole('dialog').count()).toBe(0)

  // A template is opened in the editor itself. Using it would make a sixth presentation, so the
  // same notice comes up, and declining leaves the reader on the read-only template.
  await pagina.goto(`${sitio.servidor.base}/editar/plantilla-repaso`)
  await pagina.getByRole('button', { name: 'Usar esta plantilla' }).click()
  await dialogo.getByRole('button', { name: 'Ahora no' }).click()
  await pagina.getByText('Es una plantilla de solo lectura.').waitFor()
})

test('las presentaciones se guardan en carpetas con el menú o arrastrándolas', async () => {
  const { pagina } = await entrar('Eva', '/app/presentaciones', ['Ríos', 'Mares'])
  await elegir(pagina, 'Ríos', 'Mover a carpeta…')
  // The spaces around the name are there on purpose: the message awaited below has «Agua» without
  // them.
  await pagina.getByRole('textbox', { name: 'Nombre' }).fill('  Agua ')
  await pagina.keyboard.press('Enter')
  await pagina.getByText('«Ríos» está ahora en «Agua».').waitFor()
  const carpeta = pagina.getByRole('link', { name: 'Agua' })
  expect(await carpeta.innerText()).toContain('1 presentación')

  // The second way in, by dragging the row onto the folder's link. The folder's count has to go
  // from 1 to 2 without reloading.
  await fila(pagina, 'Mares').dragTo(carpeta)
  await pagina.getByText('Movida a «Agua».').waitFor()
  expect(await carpeta.innerText()).toContain('2 presentaciones')
  // Both titles have left the top level, so the single row remaining is one this test did not
  // create.
  expect(await pagina.locator('.filas > li').count()).toBe(1)

  await carpeta.click()
  await pagina.getByRole('heading', { name: 'Agua' }).waitFor()
  expect(await pagina.locator('.filas > li').count()).toBe(2)
  // Lo que se crea con la carpeta abierta nace en ella.
  const deLaCarpeta = pagina.url()
  const crear = () => pagina.getByRole('main').getByRole('button', { name: 'Nueva presentación' }).click()
  await crear()
  await pagina.getByRole('button', { name: /^Charla/ }).click()
  await pagina.waitForURL(/\/editar\//)
  await pagina.goto(deLaCarpeta)
  await crear()
  await pagina.getByRole('link', { name: 'Desde plantilla' }).click()
  await pagina.getByRole('radio', { name: 'Fiesta' }).last().press('Space')
  await pagina.getByRole('button', { name: 'Usar la plantilla Búsqueda del tesoro' }).click()
  await pagina.waitForURL(/\/editar\//)
  await pagina.goto(deLaCarpeta)
  await fila(pagina, 'Búsqueda del tesoro').waitFor()
  // Two moved in plus two created from here, one blank and one from a template, make four.
  expect(await pagina.locator('.filas > li').count()).toBe(4)
  // Clicks a detail of the row instead of its title, to check that the row opens the editor from
  // there too. With force, Playwright skips its check that no other element would receive the
  // click.
  await fila(pagina, 'Mares').locator('> small').last().click({ force: true })
  await pagina.waitForURL(/\/editar\//)
  await pagina.goBack()
  // Going back returns to the folder, and the breadcrumb's link leads out of it, to the list where
  // the folder itself has a menu.
  await pagina.getByRole('navigation', { name: 'Estás en' }).getByRole('link').click()

  await elegir(pagina, 'la carpeta Agua', 'Borrar carpeta')
  await pagina.getByRole('dialog').getByRole('button', { name: 'Borrar carpeta' }).click()
  await fila(pagina, 'Ríos').waitFor()
  // Deleting the folder does not delete what it holds: its four presentations return to the list
  // and join the one that never left, five in all.
  expect(await pagina.locator('.filas > li').count()).toBe(5)
})

test('duplicar, borrar e importar dejan la lista al día, y lo que falla se cuenta', async () => {
  const { pagina } = await entrar('Noa', '/app/presentaciones', ['Ríos'])
  await elegir(pagina, 'Ríos', 'Duplicar')
  await pagina.getByText('Duplicada «Ríos».').waitFor()
  await elegir(pagina, 'Ríos (copia)', 'Borrar')
  await pagina.getByRole('dialog').getByRole('button', { name: 'Borrar' }).click()
  // Besides checking the deletion, this leaves a single row containing 'Ríos', which measuring it
  // below requires.
  await fila(pagina, 'Ríos (copia)').waitFor({ state: 'detached' })

  // Hands the file straight to the input, so no system file chooser opens. The declared type is
  // JSON even for notas.txt, so that alone cannot give the wrong file away.
  const subir = (name: string, texto: string) =>
    pagina
      .locator('main input[type=file]')
      .setInputFiles({ name, mimeType: 'application/json', buffer: Buffer.from(texto) })
  // Position and size before the error, compared afterwards: the message must not push the list
  // down under someone's pointer.
  const antes = await fila(pagina, 'Ríos').boundingBox()
  await subir('notas.txt', 'hola')
  // Polls the text because the alert may already be on the page, still empty, when it is first
  // looked at.
  await expect
    .poll(() => pagina.locator('main').getByRole('alert').innerText())
    .toContain('«notas.txt» no es un archivo JSON')
  expect(await fila(pagina, 'Ríos').boundingBox()).toEqual(antes)
  await subir('lagos.json', '{"presentacion":{"titulo":"Lagos","diapositivas":[]}}')
  await pagina.getByText('Importada «Lagos». Ya está en tus presentaciones.').waitFor()
  await fila(pagina, 'Lagos').waitFor()
  // Y lo de una cuenta entera, tal como se lo llevó de otro ordenador
  const cuenta = await (await pagina.request.get('/api/cuenta/exportar')).text()
  // Each replace changes the first match only. The new titles tell the imported presentations
  // apart from the Ríos and Lagos already listed, which would otherwise make the waits ambiguous.
  await subir('velmot-mis-datos.json', cuenta.replace('"Ríos"', '"Mares"').replace('"Lagos"', '"Costas"'))
  await pagina.getByText('Importadas 2 presentaciones. Ya están en tus presentaciones.').waitFor()
  await fila(pagina, 'Mares').waitFor()
  await fila(pagina, 'Costas').waitFor()

  // Sin red no se sabe qué hay: la lista sigue, y sin ella no se dice que no haya nada
  const alerta = pagina.getByRole('alert').filter({ hasText: 'No hay conexión con Velmot: mira si sigue' })
  // The route stays in place across reloads, so it serves both cases: first with the list already
  // on screen, then with a page that never managed to load it.
  await pagina.route('**/api/presentaciones', r => r.abort())
  await elegir(pagina, 'Lagos', 'Duplicar')
  await alerta.waitFor()
  await fila(pagina, 'Lagos').waitFor()
  await pagina.reload()
  await alerta.waitFor()
  // Failing to load is not the same as having none, so the message for an empty library must not
  // appear.
  expect(await pagina.getByText('Aún no tienes presentaciones').count()).toBe(0)
})

test('una presentación se guarda como plantilla sin que ella cambie', async () => {
  const { pagina, api } = await entrar('Iria', '/app/presentaciones', ['Ríos'])
  await elegir(pagina, 'Ríos', 'Guardar como plantilla')
  // Selects the name already in the focused field so that typing replaces it. This only works if
  // the dialog opens with the focus there.
  await pagina.keyboard.press('Control+a')
  await pagina.keyboard.type('  Repaso de ríos ')
  await pagina.keyboard.press('Enter')
  await pagina.getByText('Guardada en Mis plantillas').waitFor()
  // The answer mixes in templates that are not the account's own. The ones it made are told apart
  // by having the plantillaPropia key.
  const propias = (await api('GET', '/presentaciones?plantillas=1')).filter(
    (p: object) => 'plantillaPropia' in p,
  )
  expect(propias).toMatchObject([{ titulo: 'Repaso de ríos' }])
  await pagina.getByRole('button', { name: 'Seguir aquí' }).click()
  // También ocupa sitio en el plan, y se ve en el momento
  await pagina.getByText('2 de 5 presentaciones').waitFor()
  // The template is called 'Repaso de ríos', which this filter would match as well. The wait
  // passes only with one matching row, so the template must not be listed among the presentations.
  await fila(pagina, 'Ríos').waitFor()
})

test('en la galería, la dirección dice la categoría, y usar una plantilla abre una copia', async () => {
  const { pagina, api, ids } = await entrar('Lía', '/plantillas?categoria=fiesta', ['Ríos'])
  const tarjetas = pagina.getByRole('article')
  const titulos = () => tarjetas.locator('b').allInnerTexts()
  const deFiesta = ['Cumpleaños: ¿cuánto me conoces?', 'Planear un viaje con amigos', 'Búsqueda del tesoro']
  await expect.poll(titulos).toEqual(deFiesta)
  // In a radio group the arrow keys change the choice, so one press to the left is enough to move
  // to another category, and the address has to follow.
  await pagina.getByRole('radio', { name: 'Fiesta' }).last().press('ArrowLeft')
  await pagina.waitForURL('**/plantillas?categoria=eventos')
  // The address may change before the cards do, hence the polling instead of a single count.
  await expect.poll(() => tarjetas.count()).toBe(4)

  // Made through the API while the gallery is open. The goto that follows loads the page afresh,
  // and the new template with it.
  await api('POST', `/presentaciones/${ids[0]}/plantilla`, { titulo: 'La mía' })
  await pagina.goto('/plantillas?ver=mias&categoria=fiesta')
  await pagina.getByRole('radio', { name: 'Pro' }).check()
  // One template exists but the Pro filter hides it, so the message speaks of the filter. Going
  // back to 'Todas' brings it into view again.
  await pagina.getByText('No hay plantillas propias con este filtro.').waitFor()
  await pagina.getByRole('radio', { name: 'Todas' }).check()
  expect(await problemasDeAcceso(pagina)).toEqual([])
  await pagina.getByRole('button', { name: 'Borrar la plantilla La mía' }).click()
  await pagina.getByRole('dialog').getByRole('button', { name: 'Borrar' }).click()
  await pagina.getByRole('tab', { name: 'Mis plantillas (0)' }).waitFor()
  await pagina.getByRole('button', { name: 'Ver las plantillas de Velmot' }).click()
  // The category has survived the visit to the account's own templates: it is still fiesta, with
  // the same three cards in the same order.
  await expect.poll(titulos).toEqual(deFiesta)

  await pagina.getByRole('button', { name: 'Usar la plantilla Búsqueda del tesoro' }).click()
  await pagina.waitForURL(/\/editar\/[\w-]{12}$/)
  // The editor's address ends in the id of what it has open. Finding that id in the account's own
  // list shows that a copy was opened and not the template itself.
  const copia = (await api('GET', '/presentaciones')).find((p: { id: string }) => pagina.url().endsWith(p.id))
  expect(copia).toMatchObject({ titulo: 'Búsqueda del tesoro' })
})

test('la búsqueda encuentra también lo compartido, esté donde esté', async () => {
  // Two accounts: Mar is the one who searches, and Pau only exists to share a presentation with
  // her through the API.
  const { pagina, correo } = await entrar('Mar', '/app/presentaciones', ['Ríos de España'])
  const { api, ids } = await entrar('Pau', '/app', ['Ríos de Europa'])
  await api('POST', `/presentaciones/${ids[0]}/compartido`, { correo, rol: 'ver' })
  // Mar's page was loaded before Pau shared anything, so it has to ask again.
  await pagina.reload()
  await pagina.getByRole('button', { name: 'Compartidas conmigo (1)' }).click()
  const campo = pagina.getByRole('searchbox')
  // A leading space, capitals and no accent, and it still has to find both titles: 'rios de e' is
  // the start of 'Ríos de España' and of 'Ríos de Europa'.
  await campo.fill(' RIOS de e')
  await pagina.getByText('2 resultados').waitFor()
  await campo.press('Enter')
  // The address carries the text trimmed, with its capitals as typed.
  await pagina.waitForURL('**/app/presentaciones?buscar=RIOS%20de%20e')
  await fila(pagina, 'Ríos de España').waitFor()
  expect(await fila(pagina, 'Ríos de Europa').innerText()).toContain('Compartida · solo ver')

  await pagina.getByRole('radio', { name: 'Pro' }).check()
  await pagina.getByText('No hay presentaciones Pro aquí. Cambia el filtro a «Todas».').waitFor()
  await pagina.getByRole('radio', { name: 'Todas' }).check()
  await pagina.getByRole('button', { name: 'Quitar búsqueda' }).click()
  await elegir(pagina, 'Ríos de Europa', 'Quitarme')
  await pagina.getByText('Ya no tienes acceso a «Ríos de Europa».').waitFor()
  await campo.focus()
  // Of the two results, the one Mar has just left must be gone, which leaves one. Exact, so that a
  // longer count ending the same way does not pass for it.
  const encontradas = pagina.getByText('1 resultado', { exact: true })
  await encontradas.waitFor()
  // Quien sigue con el teclado no los deja encima de la página
  await campo.press('Shift+Tab')
  await encontradas.waitFor({ state: 'detached' })
})

test('quien no la creó ve con quién se comparte, y nada que no pueda hacer', async () => {
  const { pagina, correo } = await entrar('Gala', '/app')
  const { api, ids } = await entrar('Hugo', '/app', ['Ríos de Asia'])
  await api('POST', '/cuenta/plan', { plan: 'pro' })
  const plantilla = await api('POST', `/presentaciones/${ids[0]}/plantilla`, { titulo: 'Ríos' })
  await api('POST', `/presentaciones/${ids[0]}/compartido`, { correo, rol: 'editar' })
  // Same person, two permissions: she may edit the presentation but only view the template. The
  // loop below compares what each one offers her.
  await api('POST', `/presentaciones/${plantilla.id}/compartido`, { correo, rol: 'ver' })

  const dialogo = pagina.getByRole('dialog')
  const controles = dialogo.getByRole('tabpanel').locator('input, select, button')
  const copiar = pagina.getByRole('button', { name: 'Hacer una copia' })
  // The last value is how many 'Hacer una copia' buttons are expected: none for who can already
  // edit, one for who can only look.
  for (const [id, permiso, copias] of [
    [ids[0], 'Puede editar', 0],
    [plantilla.id, 'Puede ver', 1],
  ]) {
    await pagina.goto(`/editar/${id}`)
    await pagina.getByRole('button', { name: 'Compartir' }).click()
    await dialogo.getByRole('listitem').filter({ hasText: correo }).getByText(permiso).waitFor()
    // Counting does not wait for anything. The wait for her own entry in the list comes first, or
    // zero controls could simply mean that the panel had not loaded.
    expect([await controles.count(), await copiar.count()]).toEqual([0, copias])
  }
  await pagina.goto('/editar/demo-vupa')
  await pagina.getByRole('button', { name: 'Compartir' }).click()
  await dialogo.getByRole('button', { name: 'Descargar' }).waitFor()
  // For the demo there is no one to share with, so the dialog is left with the export tab alone.
  expect(await dialogo.getByRole('tab').allInnerTexts()).toEqual(['Exportar'])
})

test('quien oye la biblioteca la oye entera, también lo que aún no se ve', async () => {
  const { pagina, api } = await entrar('Gil', '/app')
  // Forty presentations would not fit in the free plan, which stops at five.
  await api('POST', '/cuenta/plan', { plan: 'pro' })
  for (let i = 0; i < 40; i++)
    await api('POST', '/presentaciones', { titulo: `Clase ${i}`, diapositivas: [] })
  await pagina.goto('/app/presentaciones')
  await fila(pagina, 'Clase 39').waitFor()
  // The browser's own accessibility tree, asked for through Chromium's debugging protocol, is what
  // assistive technology receives. It shows whether rows outside the window are exposed as well.
  const cdp = await pagina.context().newCDPSession(pagina)
  const { nodes } = await cdp.send('Accessibility.getFullAXTree')
  const titulos = nodes.flatMap(n =>
    n.role?.value === 'link' && /^Clase \d+$/.test(n.name?.value) ? n.name?.value : [],
  )
  // A Set, because the same title may appear on more than one node; what matters is that none of
  // the forty is absent.
  expect(new Set(titulos).size).toBe(40)
})

test('con el teclado se llega a todo, y lo que se abre devuelve el foco', async () => {
  const { pagina } = await entrar('Gal', '/app', [], MOVIL)
  // Falls back to the ARIA label when the focused element has no text, as happens with a button
  // that is only an icon.
  const conFoco = () =>
    pagina.evaluate(() => document.activeElement?.textContent || document.activeElement?.ariaLabel)
  await pagina.getByRole('heading', { name: 'Hola, Gal' }).waitFor()
  // The first Tab on the page must land on the skip link, before any of the frame's controls, and
  // Enter has to move the focus itself and not just the scroll.
  await pagina.keyboard.press('Tab')
  expect(await conFoco()).toBe('Saltar al contenido')
  await pagina.keyboard.press('Enter')
  expect(await pagina.evaluate(() => document.activeElement?.id)).toBe('contenido')

  await pagina.getByRole('button', { name: 'Abrir menú' }).press('Enter')
  await pagina
    .getByRole('dialog', { name: 'Menú' })
    .getByRole('link', { name: 'Mis presentaciones' })
    .press('Enter')
  await pagina.waitForURL('**/app/presentaciones')
  // Following a link inside the menu changes the page without a reload, so the menu has to close
  // by itself.
  expect(await pagina.getByRole('dialog').count()).toBe(0)

  // From here on the desktop frame is tested, with the same session and page.
  await pagina.setViewportSize(ESCRITORIO)
  await pagina.getByRole('button', { name: 'Nueva', exact: true }).press('Enter')
  // Opening 'Nueva' puts the focus on a choice inside it; after Escape it must return to the
  // button that opened it, or a keyboard user would lose their place.
  expect(
    await pagina
      .getByRole('radio', { name: 'Fiesta' })
      .first()
      .evaluate(e => e === document.activeElement),
  ).toBe(true)
  await pagina.keyboard.press('Escape')
  expect(await conFoco()).toBe('Nueva')
  await pagina.getByRole('button', { name: /^Tu cuenta: Gal Gil, plan Gratis/ }).press('Enter')
  await pagina.getByRole('button', { name: 'Cerrar sesión' }).press('Enter')
  await pagina.waitForURL(`${sitio.servidor.base}/`)
  await pagina.goto('/app/presentaciones?buscar=a')
  // The whole destination, with its search, travels encoded inside volver: ? becomes %3F and =
  // becomes %3D, so they are not taken for parameters of the login page.
  expect(pagina.url()).toBe(`${sitio.servidor.base}/entrar?volver=%2Fapp%2Fpresentaciones%3Fbuscar%3Da`)
})

test('los botones pierden su icono si así se prefiere; en papel no hay marco', async () => {
  const { pagina } = await entrar('Paz', '/app/presentaciones')
  const iconos = pagina.locator('.icono-boton:visible')
  // Counting does not wait, so a known row is awaited first, both here and after the reload.
  await fila(pagina, 'Datos Curiosos').waitFor()
  // Proves that the selector does find icons, without which the zero expected later would mean
  // nothing.
  expect(await iconos.count()).toBeGreaterThan(3)
  // Written directly to storage, so the page only takes it into account once reloaded.
  await pagina.evaluate(() => localStorage.setItem('orvane:iconos-botones', '0'))
  await pagina.reload()
  await fila(pagina, 'Datos Curiosos').waitFor()
  await expect.poll(() => iconos.count()).toBe(0)
  await pagina.emulateMedia({ media: 'print' })
  expect(await pagina.locator('aside:visible, search:visible').count()).toBe(0)
})

test('la guía de la marca enseña cada tipo de diapositiva una vez', async () => {
  const { pagina } = await entrar('Iris', '/mascota', [], MOVIL)
  const guia = pagina.getByRole('main')
  await guia.getByRole('heading', { name: 'La marca Velmot' }).waitFor()
  const nombres = Object.values(TIPOS_DIAPOSITIVA).map(t => t.nombre)
  const tipos = guia.getByRole('region', { name: 'Iconos de los tipos' }).getByRole('listitem')
  // Order is of no interest, so both lists are sorted. Comparing them whole catches a missing type
  // as well as a repeated one.
  expect((await tipos.allInnerTexts()).sort()).toEqual(nombres.sort())
  expect(await problemasDeAcceso(pagina)).toEqual([])
  // Anything wider than the screen would raise scrollWidth above the window's width, so equality
  // means there is no sideways scrolling.
  expect(await pagina.evaluate(() => document.documentElement.scrollWidth)).toBe(MOVIL.width)
})

test.each([
  ['un móvil', MOVIL],
  ['un ordenador', ESCRITORIO],
])('en %s, nada estorba a nadie ni se sale de la pantalla', async (_, viewport) => {
  // Both runs use the same site, so the width goes into the name to give each its own account.
  const quien = `Sol${viewport.width}`
  // Two kinds of long title: one with spaces, which can wrap, and eighty W in a row, which offer
  // no place to break.
  const { pagina, api, ids } = await entrar(
    quien,
    '/app',
    ['Un título muy largo que no cabe '.repeat(5), 'W'.repeat(80)],
    viewport,
  )
  const { id } = await api('POST', '/carpetas', { nombre: 'M'.repeat(60), color: 'uva' })
  // Without a presentation inside, the folder's route in the loop below would have no row to wait
  // for.
  await api('PATCH', `/presentaciones/${ids[0]}/carpeta`, { carpetaId: id })
  for (const ruta of [
    '/app',
    '/app/presentaciones',
    `/app/presentaciones?carpeta=${id}`,
    '/app/presentaciones?buscar=w',
    '/plantillas',
  ]) {
    await pagina.goto(ruta)
    await pagina.locator('.filas > li, article').first().waitFor()
    // The route appears on both sides only so that a failure says which page it came from.
    expect([ruta, await problemasDeAcceso(pagina)]).toEqual([ruta, []])
    expect(await pagina.evaluate(() => document.documentElement.scrollWidth)).toBe(viewport.width)
  }
})

test('de un Reto sale un enlace para retar, que se copia también sin HTTPS', async () => {
  const { pagina, api } = await entrar('Sol', '/app/presentaciones', ['Sin preguntas'])
  // One question with points, the least a challenge needs. The presentation created by entrar has
  // none and serves for the refusal.
  const diapositivas = [{ tipo: 'verdadero_falso', titulo: '¿Sí?', puntos: 1000 }]
  await api('POST', '/presentaciones', { tipo: 'reto', titulo: 'Mares', diapositivas })
  await api('POST', '/presentaciones', { tipo: 'charla', titulo: 'Charla', diapositivas: [] })
  // Como en la dirección de una red local: sin portapapeles.
  await pagina.addInitScript(() => Object.defineProperty(navigator, 'clipboard', { value: undefined }))
  // Init scripts run before the page's own, but only from the next load. The reload applies it and
  // also brings in the two presentations just created through the API.
  await pagina.reload()
  const dialogo = pagina.getByRole('dialog', { name: 'Reta a alguien' })
  const crear = dialogo.getByRole('button', { name: 'Crear reto' })

  await elegir(pagina, 'Sin preguntas', 'Reta a alguien')
  await crear.click()
  await dialogo.getByText('Este Reto no tiene preguntas rápidas con puntos').waitFor()
  await pagina.keyboard.press('Escape')

  await elegir(pagina, 'Mares', 'Reta a alguien')
  expect(await dialogo.getByRole('radio', { name: 'Cara a cara' }).isChecked()).toBe(true)
  await dialogo.getByText('Por parejas').click()
  await crear.click()
  await dialogo.getByText('Reto por parejas listo: 1 pregunta (').waitFor()
  await dialogo.getByRole('img', { name: 'Código QR del reto' }).waitFor()
  expect(await problemasDeAcceso(pagina)).toEqual([])
  const enlace = await dialogo.getByLabel('Enlace del reto').inputValue()
  const { base } = await api('GET', '/red')
  const suyo = await dialogo.getByRole('link', { name: 'Jugar yo' }).getAttribute('href')
  // The QR code and the link are for another device, so the link is the server's network address
  // followed by the same path that 'Jugar yo' uses.
  expect(enlace).toBe(base + suyo)
  await dialogo.getByRole('button', { name: 'Copiar enlace' }).click()
  await dialogo.getByRole('button', { name: 'Enlace copiado' }).waitFor()
  await pagina.keyboard.press('Escape')
  const buscador = pagina.getByPlaceholder('Buscar presentaciones')
  // The button saying it has copied is not proof enough: pasting into another field shows what
  // really reached the clipboard.
  await buscador.press('ControlOrMeta+v')
  expect(await buscador.inputValue()).toBe(enlace)

  for (const otra of ['Charla', 'La Gran Fiesta de los Datos Curiosos']) {
    await pagina.getByRole('button', { name: `Más acciones para ${otra}`, exact: true }).click()
    // Waits for an option that is present, so that the absence checked next is that of an open
    // menu and not of one still to appear.
    await pagina.getByRole('menuitem', { name: 'Duplicar' }).waitFor()
    expect(await pagina.getByRole('menuitem', { name: 'Reta a alguien' }).count()).toBe(0)
    await pagina.keyboard.press('Escape')
  }
})
