/** Lo que queda de las sesiones pasadas, como lo lee quien presentó: historial, informes y ligas. */
import { expect, onTestFinished, test } from 'vitest'
import type { CampoEntrada } from '#shared/entrada'
import { abrirBaseDatos, type BaseDatos } from '../server/db/base-datos'
import { contestada, persona, presentacion, sesion } from '../server/db/datos-de-prueba'
import type { SesionNueva } from '../server/db/sesiones'
import { problemasDeAcceso } from './navegador'
import { montarSitio } from './sitio'

/**
 * Seeds finished or half-played sessions straight into the database file the running server reads,
 * then opens the history, report and league pages in a browser and compares their rendered text
 * with numbers that follow from that data. Every page is opened through `abrir`, which signs in
 * with the server's cookie, and direct database access goes through `guardar`. The tests share one
 * `sitio`, so sessions left by one can still be listed in another; locators therefore pick out
 * their own group by title or launch count. The last test goes the other way and creates its
 * session through the presenter's own screen.
 */
const sitio = montarSitio()

const ESCRITORIO = { width: 1440, height: 900 }
const MOVIL = { width: 390, height: 844 }

/** En el archivo del servidor, con la cuenta de Luz. */
function guardar<T>(hacer: (db: BaseDatos, luz: string) => T): T {
  // Each call has its own connection, closed as soon as the callback returns. The callback must
  // therefore finish synchronously and hand back plain values, not something still to be read from
  // the database.
  const db = abrirBaseDatos(sitio.servidor.rutaDb)
  try {
    return hacer(db, db.usuarioPorCorreo('luz@correo.es')?.id as string)
  } finally {
    db.cerrar()
  }
}

/**
 * Every call gets a fresh context, so no storage carries over between tests. Its closing is
 * registered with the test, which runs it even when an assertion fails.
 */
async function abrir(ruta: string, viewport = ESCRITORIO) {
  const { navegador, servidor } = sitio
  const contexto = await navegador.newContext({
    baseURL: servidor.base,
    reducedMotion: 'reduce',
    timezoneId: 'Europe/Zurich', // al oeste de Greenwich, el 1 de enero aún sería el 31 de diciembre
    viewport,
  })
  onTestFinished(() => contexto.close())
  // The cookie arrives as one `name=value` string. Only the first two pieces of the split are
  // kept, so the value itself must not contain an equals sign.
  const [name = '', value = ''] = servidor.cookie.split('=')
  await contexto.addCookies([{ name, value, url: servidor.base }])
  const pagina = await contexto.newPage()
  await pagina.goto(ruta)
  return pagina
}

const vf = { tipo: 'verdadero_falso', tiempo: 20, puntos: 1000, correcta: true } as const
const mares = presentacion('mares', {
  titulo: 'Mares',
  diapositivas: [
    { ...vf, id: 'd1', titulo: '¿Hay mares en la Luna?' },
    { ...vf, id: 'd2', titulo: '¿Y en Marte?' },
  ],
})
/**
 * Being optional, the field can be left blank, which is what produces the "Sin responder" row in
 * the report.
 */
const grupo: CampoEntrada = {
  id: 'g',
  etiqueta: 'Grupo',
  tipo: 'lista',
  obligatorio: false,
  opciones: ['A', 'B'],
}

/** Una sesión de Luz: Noa acierta las dos preguntas, y Leo solo la primera. */
function presentar(db: BaseDatos, propietario: string, id: string, cambios: Partial<SesionNueva> = {}) {
  // The entry field is added to the session's copy only. The saved presentation lacks it, so a
  // report grouped by this field has to take it from the session.
  const copia = { ...mares, ajustes: { ...mares.ajustes, camposEntrada: [grupo] } }
  // Runs once per seeded session, so saving has to accept an id that is already stored.
  db.guardarPresentacion(mares, propietario)
  db.crearSesion(
    sesion(id, { presentacionId: 'mares', titulo: 'Mares', presentacion: copia, propietario, ...cambios }),
  )
  // The index does all the work: Noa (0) gets 900 points, 2 hits and group B; Leo (1) gets 899
  // points, 1 hit and a blank group.
  for (const [i, apodo] of ['Noa', 'Leo'].entries()) {
    const datos = { g: i ? '' : 'B' }
    db.guardarParticipante(id, persona(`${id}${apodo}`, { apodo, puntos: 900 - i, aciertos: 2 - i, datos }))
    for (const d of mares.diapositivas) {
      // The right answer to both questions is true, so `valor` also serves as `correcta`. Three of
      // the four answers are right: 75 % for the session, 100 % for d1 and 50 % for d2.
      const valor = i === 0 || d.id === 'd1'
      const respuesta = { tipo: 'verdadero_falso', valor } as const
      db.guardarRespuesta(id, 0, contestada(`${id}${apodo}`, d.id, respuesta, { correcta: valor }))
    }
  }
  db.guardarValoracion(id, `${id}Noa`, 4, 'Otro, porfa')
}

test('el historial agrupa los lanzamientos, y lo que ya no está no se puede lanzar', async () => {
  guardar((db, luz) => {
    // Stopping at day 7 keeps the day to one digit, which the literal zero in the date needs.
    for (let dia = 1; dia < 8; dia++)
      presentar(db, luz, `ayer${dia}`, { empezadaEn: `2026-02-0${dia}T10:00:00.000Z` })
    // No presentation is saved under `borrada`, so this session stands in a group of its own.
    // 00:45 UTC is 01:45 in Zurich, still 1 January.
    presentar(db, luz, 'huerfana', { presentacionId: 'borrada', terminadaEn: '2026-01-01T00:45:00.000Z' })
    presentar(db, luz, 'de-plantilla', { presentacionId: 'plantilla-clase', titulo: 'Clase' })
  })
  const pagina = await abrir('/historial')
  // Inside this test `mares` is a section of the page and hides the presentation constant of the
  // same name.
  const mares = pagina.getByRole('main').locator('section').filter({ hasText: '7 lanzamientos' })
  const filas = mares.getByRole('row')
  await filas.filter({ hasText: '75 %' }).first().waitFor()
  // Row 0 is the header, so row 1 is the latest launch: number 7, two participants, 75 % right, a
  // rating of 4 and one opinion. The hour is left open and only the minutes are fixed.
  expect(await filas.nth(1).innerText()).toMatch(
    /^N\.º 7\s+7 feb 2026, \d\d:00\s+Sin terminar\s+2\s+75\s%\s+4[\s\S]+1 opinión/,
  )
  await filas.getByRole('link', { name: /^Ver el informe de Mares, lanzamiento 7 \(7 feb 2026, / }).waitFor()
  // Six rows are the header plus five launches; the button reveals the other two, which makes
  // eight.
  expect(await filas.count()).toBe(6)
  await mares.getByRole('button', { name: 'Ver los 7 lanzamientos' }).press('Enter')
  await expect.poll(() => filas.count()).toBe(8)
  expect(await mares.getByRole('link', { name: 'Lanzar de nuevo Mares' }).getAttribute('href')).toBe(
    '/presentar/mares?nuevo=1',
  )

  const borrada = pagina.getByRole('main').locator('section').filter({ hasText: 'presentación borrada' })
  expect(await borrada.innerText()).toMatch(/1 lanzamiento · desde el 1 ene 2026 · presentación borrada/)
  // One of the two is the CSV link clicked below. Neither may be a launch link, as there is
  // nothing left to launch.
  expect(await borrada.getByRole('link').count()).toBe(2)
  // Una plantilla se presenta tal cual, y no está borrada
  expect(await pagina.getByRole('link', { name: 'Lanzar de nuevo Clase' }).count()).toBe(1)
  expect(await problemasDeAcceso(pagina)).toEqual([])
  // The narrow layout words the launch differently, so its text is awaited before accessibility is
  // checked a second time.
  await pagina.setViewportSize(MOVIL)
  await pagina.getByText('Lanzamiento 7', { exact: true }).waitFor()
  expect(await problemasDeAcceso(pagina)).toEqual([])

  // Listening starts before the click; otherwise the download could begin with nobody waiting for
  // it.
  const descarga = pagina.waitForEvent('download')
  await borrada
    .getByRole('link', { name: /^Descargar los resultados en CSV de Mares, lanzamiento 1/ })
    .click()
  expect((await descarga).suggestedFilename()).toBe('velmot-mares-2026-01-01.csv')
})

test('una sesión se borra desde el historial, después de decir qué se va con ella', async () => {
  guardar((db, luz) => presentar(db, luz, 'con-noa', { presentacionId: 'borrable', titulo: 'Borrable' }))
  const pagina = await abrir('/historial')
  const borrar = pagina.getByRole('button', { name: /^Borrar la sesión de Borrable, lanzamiento 1/ })
  // Goes through the whole dialog each time, so the warning about the two participants is checked
  // before cancelling as well as before deleting.
  const decidir = async (boton: string) => {
    await borrar.click()
    const dialogo = pagina.getByRole('dialog', { name: /^¿Borrar la sesión del / })
    await dialogo.getByText('con los nombres y las respuestas de 2 participantes').waitFor()
    await dialogo.getByRole('button', { name: boton }).click()
  }
  await decidir('Cancelar')
  // The spread reads all the rows while the connection is still open; only the count leaves the
  // callback.
  expect(guardar(db => [...db.participantes('con-noa')].length)).toBe(2)
  await decidir('Borrar sesión')
  // Waiting for the button to go gives the server time to delete before the database is read.
  await borrar.waitFor({ state: 'detached' })
  expect(guardar(db => [...db.participantes('con-noa')].length)).toBe(0)
})

test('el informe dice qué repasar, se compara con otro y se imprime entero', async () => {
  guardar((db, luz) => {
    presentar(db, luz, 'hoy', { empezadaEn: '2026-04-02T10:00:00.000Z', grupo: '3.º B' })
    presentar(db, luz, 'otra', { empezadaEn: '2026-04-01T10:00:00.000Z' })
  })
  const pagina = await abrir('/historial/hoy')
  await pagina
    .getByText(/^Informe de la sesión\s· Reto\s· .+\s· Sin terminar\s· Clásico\s· Liga «3\.º B»$/)
    .waitFor()
  // Both people answered d2 but only Noa got it right: 100 % participation, 50 % right, and the
  // single mark for the worst figure.
  const floja = pagina.getByRole('row', { name: '¿Y en Marte?' })
  expect(await floja.innerText()).toMatch(/^2\s+¿Y en Marte\?\s+Verdadero o falso\s+2\s+100\s%\s+50\s%$/)
  expect(await floja.locator('[data-peor]').count()).toBe(1)
  await floja.getByRole('link').press('Enter')
  // The anchors count from zero, so the second question is `diapo-1`.
  await expect
    .poll(() => pagina.locator('#diapo-1').innerText())
    .toMatch(/2 respuestas · participación 100\s% · acierto 50\s%\s+Verdadero/)
  // This group is Leo alone: one person, one hit out of two, 899 points.
  expect(await pagina.getByRole('row', { name: 'Sin responder' }).innerText()).toMatch(
    /1\s+50\s%\s+50\s%\s+899$/,
  )

  const seccion = pagina.locator('section', { has: pagina.getByLabel('Comparar con:') })
  await pagina.emulateMedia({ media: 'print' })
  // With no session chosen, the comparison is left out on paper. Once `otra` is selected it does
  // print, as checked further down.
  expect(await seccion.isVisible()).toBe(false)
  expect(await pagina.getByRole('heading', { level: 1 }).allInnerTexts()).toEqual(['Mares'])
  await pagina.emulateMedia({ media: 'screen' })
  await pagina.getByLabel('Comparar con:').selectOption('otra')
  await pagina.getByRole('row', { name: 'Media de la sesión' }).waitFor()
  // Both sessions hold the same answers, so 75 % against 75 % gives a difference of zero points.
  expect(await pagina.getByRole('row', { name: 'Media de la sesión' }).innerText()).toMatch(
    /75\s%\s+75\s%\s+= ?±0 pp$/,
  )
  expect(await problemasDeAcceso(pagina)).toEqual([])
  await pagina.setViewportSize(MOVIL)
  expect(await problemasDeAcceso(pagina)).toEqual([])
  await pagina.emulateMedia({ media: 'print' })
  expect(await seccion.isVisible()).toBe(true)

  await pagina.goto('/historial/nada')
  await pagina.getByText('No encontramos esa sesión. Vuelve al historial y elige otra sesión.').waitFor()
})

test('cada liga suma sus sesiones, se llame como se llame', async () => {
  // The names test order and addresses at once. Sorting by character code would put Ávila after b,
  // and the slash, the percent sign and the quotes must survive being part of a URL.
  const grupos = ['b', 'Ávila', 'avena / 3.º «50 %»']
  guardar((db, propietario) => {
    // The last name is repeated, giving four sessions: one for each of the first two leagues and
    // two for the third.
    for (const [i, grupo] of [...grupos, ...grupos.slice(2)].entries()) {
      db.crearSesion(sesion(`liga${i}`, { propietario }))
      const fila = (apodo: string, puntos: number, ganador: boolean) => ({
        ...persona(apodo),
        puntos,
        ganador,
      })
      db.guardarLiga(`liga${i}`, grupo, [
        fila('Noa', 6000, true),
        fila('Eva', 6000, false),
        fila('Leo', 900, false),
      ])
    }
  })
  const pagina = await abrir('/ligas')
  const enlaces = pagina.getByRole('main').getByRole('listitem')
  await enlaces.first().waitFor()
  expect(await enlaces.allInnerTexts()).toEqual([
    'avena / 3.º «50 %»\n2 sesiones jugadas',
    'Ávila\n1 sesión jugada',
    'b\n1 sesión jugada',
  ])
  expect(await problemasDeAcceso(pagina)).toEqual([])
  await enlaces.first().getByRole('link').press('Enter')
  await pagina.getByRole('heading', { name: 'Liga «avena / 3.º «50 %»»' }).waitFor()
  const filas = pagina.getByRole('row')
  await filas.nth(3).waitFor()
  // Two sessions double each score: 12,000 for Noa and Eva, 1,800 for Leo. The tie shares first
  // place despite Noa's two wins, and the next place is third, not second. Spanish formatting puts
  // no separator in four-digit numbers.
  expect(await filas.allInnerTexts()).toEqual([
    expect.stringContaining('Puesto'),
    expect.stringMatching(/^1\.º\s+🦊\s+Noa\s+12\.000\s+2\s+2\s+—$/),
    expect.stringMatching(/^1\.º\s+🦊\s+Eva\s+12\.000\s+2\s+0\s+—$/),
    expect.stringMatching(/^3\.º\s+🦊\s+Leo\s+1800\s+2\s+0\s+—$/),
  ])
  expect(await problemasDeAcceso(pagina)).toEqual([])

  // En una tableta un nombre corto sigue en una línea
  await pagina.setViewportSize({ width: 768, height: 1024 })
  // A height under 30 pixels leaves no room for a second line.
  expect((await pagina.getByText('Leo', { exact: true }).boundingBox())?.height).toBeLessThan(30)
  await pagina.setViewportSize(MOVIL)
  await pagina.getByText('2 sesiones · 2 victorias').waitFor()
  expect(await problemasDeAcceso(pagina)).toEqual([])
  // A lone percent sign is not a valid escape, yet the page must still show the name as typed.
  await pagina.goto('/ligas/nadie%')
  await pagina.getByText('No pudimos cargar la liga «nadie%» (No hay ninguna liga con ese nombre).').waitFor()
})

test('al despedirse de la sala, el informe y la liga están a un clic', async () => {
  guardar((db, luz) => db.guardarPresentacion(mares, luz))
  const pagina = await abrir('/presentar/mares')
  await pagina.getByLabel(/^Liga/).fill('3.º C')
  await pagina.getByRole('button', { name: 'Abrir la sala' }).click()
  await pagina.waitForURL(/pin=\d{6}/)
  // Ana joins by sending the event directly, without a second browser page.
  const ana = sitio.servidor.pantalla()
  const pin = new URL(pagina.url()).searchParams.get('pin')
  expect(await ana.pedir('participante:unirse', { pin, apodo: 'Ana' })).toMatchObject({ ok: true })
  await pagina.getByText('1 persona dentro').waitFor()
  await pagina.keyboard.press('t')
  await pagina.getByRole('button', { name: 'Terminar', exact: true }).last().click()
  const liga = pagina.getByRole('link', { name: 'Ver la liga «3.º C»' })
  // In UTF-8 the º takes two bytes, hence `%C2%BA`; the space becomes `%20`.
  expect(await liga.getAttribute('href')).toBe('/ligas/3.%C2%BA%20C')
  expect(await problemasDeAcceso(pagina)).toEqual([])
  await pagina.getByRole('link', { name: 'Ver el informe' }).click()
  await pagina.getByRole('heading', { level: 1, name: 'Mares' }).waitFor()
  await pagina.getByText(/^Informe de la sesión\s· .+\s· Liga «3\.º C»$/).waitFor()
})
