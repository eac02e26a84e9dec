/** De la cuenta nueva a su panel: los tres pasos, y lo que pasa si el último falla. */
import type { Page } from 'playwright-core'
import { expect, onTestFinished, test } from 'vitest'
import { ID_DEMO } from '#shared/presentaciones'
import { textos } from '@/components/publico/textos/es'
import { problemasDeAcceso } from './navegador'
import { montarSitio } from './sitio'

/**
 * Labels and messages are taken from the application's own Spanish texts, so rewording them there
 * does not break these tests.
 */
const { cuentas, bienvenida: t } = textos
const sitio = montarSitio()
const PLANTILLA = t.nombresPlantillas['plantilla-retro']

/**
 * Every visit has its own browser context, so sessions are not mixed between tests, and it is
 * closed when the test ends even if it fails.
 */
async function visitar(ruta: string, width = 1280) {
  const contexto = await sitio.navegador.newContext({
    baseURL: sitio.servidor.base,
    reducedMotion: 'reduce',
    viewport: { width, height: 844 },
  })
  onTestFinished(() => contexto.close())
  const pagina = await contexto.newPage()
  await pagina.goto(ruta)
  return pagina
}

/** Con la cuenta recién creada, en el primer paso. */
async function registrarse(quien: string, width?: number) {
  const pagina = await visitar('/registro?plan=pro', width)
  const datos = {
    nombre: `${quien} Luna`,
    correo: `${quien}@correo.es`.toLowerCase(),
    contrasena: 'un gato azul 7',
    uso: 'educacion',
    aceptaTerminos: true,
  }
  // pagina.request shares its cookies with the page, so registering this way leaves the browser
  // signed in for the next goto.
  expect((await pagina.request.post('/api/cuenta/registro', { data: datos })).status()).toBe(201)
  await pagina.goto('/bienvenida?plan=pro')
  await pagina.getByRole('heading', { name: `${quien}, ¿para qué lo usarás?` }).waitFor()
  return pagina
}

/**
 * Pressed with Enter and not clicked, so whoever uses this helper also checks that the button
 * works from the keyboard.
 */
const pulsar = (pagina: Page, name: string) =>
  pagina.getByRole('button', { name, exact: true }).press('Enter')
const titulos = async (pagina: Page) => {
  const propias: { id: string; titulo: string; plantilla?: boolean }[] = await (
    await pagina.request.get('/api/presentaciones')
  ).json()
  // Leaves out templates and the demo, so what remains is what the walkthrough itself has created.
  return propias.filter(p => !p.plantilla && p.id !== ID_DEMO).map(p => p.titulo)
}

/** Los tres pasos con el teclado, hasta el botón que los acaba. */
async function elegirPlantilla(pagina: Page) {
  // The first step is passed without choosing anything: what was given at registration is enough.
  await pulsar(pagina, t.continuar)
  await pagina.getByRole('radio', { name: PLANTILLA }).press('Space')
  await pulsar(pagina, t.continuar)
  await pagina.getByRole('heading', { name: t.pasos[2]?.titulo }).waitFor()
}

test.each([360, 820, 1440])(
  'a %i px, los tres pasos caben, se oyen y dejan la plantilla copiada',
  async ancho => {
    const pagina = await registrarse(`Ana${ancho}`, ancho)
    const revisar = async () => {
      expect(await pagina.evaluate(() => document.documentElement.scrollWidth)).toBe(ancho)
      expect(await problemasDeAcceso(pagina)).toEqual([])
    }
    await revisar()
    // Quien se va antes de acabar pierde lo escrito: la cabecera no lo ofrece.
    expect(await pagina.locator('header a[href="/app"]').count()).toBe(0)
    // Registration said educacion. Choosing another use here lets the final check on the account
    // show that this step is saved.
    await pagina.getByRole('radio', { name: cuentas.usos.familia.nombre }).press('Space')
    await pulsar(pagina, t.continuar)
    const titulo = pagina.getByRole('heading', { name: t.pasos[1]?.titulo })
    // On changing step the focus goes to the new heading, so a screen reader announces where one
    // is.
    expect(await titulo.evaluate(e => e === document.activeElement)).toBe(true)
    await pagina.getByRole('radio').nth(6).waitFor()
    await revisar()
    await pagina.getByRole('radio').nth(1).press('Space')
    await pulsar(pagina, t.continuar)

    const campo = pagina.getByLabel(t.correosEtiqueta)
    // The comma separates addresses. The valid one moves to the list in lower case; the other
    // stays in the field to be corrected, with its warning.
    await campo.pressSequentially('Leo@correo.es,eva@correo')
    await campo.press('Enter')
    await pagina.getByRole('alert').getByText('«eva@correo» no parece un correo válido.').waitFor()
    expect(await campo.inputValue()).toBe('eva@correo')
    await pagina.getByRole('button', { name: 'Quitar leo@correo.es' }).waitFor()
    await revisar()
    // Lo escrito pasa a la lista, y el botón sigue bajo el ratón.
    await campo.fill('eva@correo.es')
    // Clicked without pressing Enter first: the address still in the field is taken in at that
    // moment, and that must not move the button away from the click.
    await pagina.getByRole('button', { name: t.irPanel, exact: true }).click()
    await pagina.waitForURL('/app/cuenta/plan')
    expect(await titulos(pagina)).toHaveLength(1)
    const cuenta = await (await pagina.request.get('/api/cuenta')).json()
    expect(cuenta).toMatchObject({ uso: 'familia', bienvenidaHecha: true })
  },
)

test('si falla lo último, repetir no copia la plantilla otra vez', async () => {
  const pagina = await registrarse('Noa')
  await elegirPlantilla(pagina)
  // Only the first request to the account itself fails; the pattern does not cover longer paths
  // such as /api/cuenta/invitar.
  await pagina.route('**/api/cuenta', ruta => ruta.abort(), { times: 1 })
  await pulsar(pagina, t.irPanel)
  await pagina.getByText(cuentas.errores.red).waitFor()
  // The copy is made before the account is updated, so it already exists when the error shows.
  // Finishing by the other button must not add a second.
  expect(await titulos(pagina)).toEqual([PLANTILLA])
  await pulsar(pagina, t.ahoraNo)
  await pagina.waitForURL('/app/cuenta/plan')
  expect(await titulos(pagina)).toEqual([PLANTILLA])
})

test('tampoco si la copia se hizo y se perdió la respuesta', async () => {
  const pagina = await registrarse('Eva')
  await elegirPlantilla(pagina)
  const alCopiar = '**/duplicar'
  await pagina.route(
    alCopiar,
    async ruta => {
      // The server does receive the request and makes the copy; only then is the answer cut off,
      // so the page sees the same as with a failed request.
      await ruta.fetch()
      await ruta.abort()
    },
    { times: 1 },
  )
  await pulsar(pagina, t.irPanel)
  await pagina.getByText(cuentas.errores.red).waitFor()
  await pulsar(pagina, t.irPanel)
  await pagina.waitForURL('/app/cuenta/plan')
  // A single title after two attempts: the repeated request did not produce another copy.
  expect(await titulos(pagina)).toEqual([PLANTILLA])
})

test('si los correos no salen, se dice antes de irse, y siguen ahí', async () => {
  const pagina = await registrarse('Gal')
  // The page is told that this server can send mail, and the sending itself is answered here, so
  // no message goes out.
  await pagina.route('**/api/red', ruta => ruta.fulfill({ json: { correo: true } }))
  let enviados = 0
  // The variable is read on each request, so setting it to 1 further down changes the answer
  // without defining the route again.
  await pagina.route('**/api/cuenta/invitar', ruta => ruta.fulfill({ json: { enviados } }))
  // Goes through the walkthrough from the start each time, with the same account, keeping the
  // first two steps as they come.
  async function invitarA(correo: string) {
    await pagina.goto('/bienvenida?plan=pro')
    await pulsar(pagina, t.continuar)
    await pulsar(pagina, t.continuar)
    await pagina.getByLabel(t.correosEtiqueta).fill(correo)
    await pulsar(pagina, t.irPanel)
  }
  // A una misma no se le manda nada, y no es un fallo.
  await invitarA('gal@correo.es')
  await pagina.waitForURL('/app/cuenta/plan')
  await invitarA('leo@correo.es')
  // Zero sent for someone else's address does stop the exit, and the address stays listed so that
  // pressing again is enough.
  await pagina.getByText(t.falloInvitar).first().waitFor()
  await pagina.getByRole('button', { name: 'Quitar leo@correo.es' }).waitFor()
  enviados = 1
  await pulsar(pagina, t.irPanel)
  await pagina.waitForURL('/app/cuenta/plan')
})

test('sin cuenta, primero hay que entrar', async () => {
  const pagina = await visitar('/en/bienvenida')
  await pagina.getByRole('main').getByRole('link', { name: 'Log in' }).click()
  // The way back keeps the language: /en/bienvenida goes encoded in volver, and the login page is
  // the English one too.
  await pagina.waitForURL('/en/entrar?volver=%2Fen%2Fbienvenida')
})
