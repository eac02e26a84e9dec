/** El programa de vendedores, de la tarjeta con el código al pago, con los dos lados delante. */
import Sqlite from 'better-sqlite3'
import { expect, onTestFinished, test } from 'vitest'
import { navegadorEn, peticionesA } from '../server/api/peticiones-de-prueba'
import { problemasDeAcceso } from './navegador'
import { abrirServidor } from './servidor'
import { montarCon } from './sitio'

/** Cada cuenta, con su propio plan. */
const sitio = montarCon(() => abrirServidor({ VUPA_PLAN_LOCAL: '' }))

/** Una página con la sesión de esa persona. */
async function abrirComo(cookie: string, ruta: string) {
  const { navegador, servidor } = sitio
  // A separate context per call keeps the sessions apart, so the administrator, the seller and the
  // customer can be open at the same time. It closes when the running test ends, which is why this
  // can only be called from inside one.
  const contexto = await navegador.newContext({ baseURL: servidor.base, locale: 'es-ES' })
  onTestFinished(() => contexto.close())
  // Keeps only the first `name=value` pair and drops attributes after the semicolon. A value
  // containing '=' would be cut at that sign.
  const [name = '', value = ''] = cookie.split(';')[0]?.split('=') ?? []
  // Set before the first visit, so the page already loads with the session.
  await contexto.addCookies([{ name, value, url: servidor.base }])
  const pagina = await contexto.newPage()
  await pagina.goto(ruta)
  return pagina
}

test('un código trae a un cliente, su comisión se pide, se rechaza y se paga', async () => {
  const { servidor } = sitio
  // Registers through the API and returns the client that holds the session, whose cookie
  // `abrirComo` later takes to the browser. `extra` goes last, so it can add fields or replace the
  // usual ones.
  const persona = async (nombre: string, extra: object = {}) => {
    const suyo = navegadorEn(servidor.base)
    const correo = `${nombre.toLowerCase()}@correo.es`
    const datos = { nombre, correo, contrasena: 'una clave larga', aceptaTerminos: true, ...extra }
    expect((await suyo.pedir('POST', '/api/cuenta/registro', datos)).estado).toBe(201)
    return suyo
  }
  const ana = await persona('Ana')

  // Quien administra la da de alta y le hace un código.
  const admin = await abrirComo(servidor.cookie, '/app/vendedores')
  await admin.getByLabel('Correo de su cuenta').fill('ana@correo.es')
  await admin.getByLabel('Código (opcional)').fill('ana')
  await admin.getByRole('button', { name: 'Dar de alta' }).click()
  await admin.getByText('Ana ya es vendedor con el código ANA.').waitFor()
  // Typed with a decimal comma, as someone using the Spanish locale would write it.
  await admin.getByLabel('Comisión de Ana').fill('7,5')
  await admin.getByRole('button', { name: 'Guardar' }).click()
  await admin.getByText(/^Comisión de Ana: 7,5/).waitFor()
  await admin.getByRole('link', { name: 'Códigos promocionales' }).click()
  await admin.getByRole('button', { name: 'Nuevo código' }).first().click()
  // Typed in lower case and with a space; the confirmation below expects it joined and in
  // capitals. The three months are not filled in anywhere here: they are what the form proposes.
  await admin.getByLabel('Código', { exact: true }).fill('feria 50')
  await admin.getByLabel('Descuento (%)').fill('50')
  await admin.getByLabel('Asignado a').selectOption({ label: 'Ana (ANA)' })
  await admin.getByText('Pro mensual: 12 US$ → 6 US$').waitFor()
  await admin.keyboard.press('Enter')
  await admin.getByText('Código FERIA50 creado: 50 % durante 3 meses.').waitFor()

  // The customer registers with the code in lower case, and that links the account to Ana from the
  // start.
  const leo = await persona('Leo', { promo: 'feria50' })
  // Lo que se devuelve no da comisión.
  for (const plan of ['pro', 'gratis', 'equipo'])
    expect((await leo.pedir('POST', '/api/cuenta/plan', { plan, facturacion: 'anual' })).estado).toBe(200)

  const cuenta = await abrirComo(leo.cookie(), '/app/cuenta/plan')
  await cuenta.getByText(/Código promocional FERIA50: −50\s% de descuento hasta el/).waitFor()
  await cuenta.getByRole('cell', { name: /^Anulada el/ }).waitFor()

  const panel = await abrirComo(ana.cookie(), '/app/vendedor')
  await panel.getByText('Leo').first().waitFor()
  // The seller sees the customer's name but not the email address.
  expect(await panel.getByText('leo@correo.es').count()).toBe(0)
  // Still disabled: there are no payment details saved, and the commission has not got past its
  // guarantee period.
  expect(await panel.getByRole('button', { name: 'Solicitar cobro' }).isDisabled()).toBe(true)
  await panel.getByLabel('Titular').fill('Ana Ruiz')
  // Too short to be an IBAN, so saving is refused. Switching to PayPal must remove that message,
  // since the field it refers to no longer applies.
  await panel.getByRole('textbox', { name: 'IBAN' }).fill('CH00')
  await panel.getByRole('button', { name: 'Guardar datos de cobro' }).click()
  const fallo = panel.getByText(/^Ese IBAN no es válido/)
  await fallo.waitFor()
  await panel.getByLabel('PayPal').check()
  expect(await fallo.count()).toBe(0)
  await panel.getByLabel('Correo de PayPal').fill('ana@pago.es')
  await panel.getByRole('button', { name: 'Guardar datos de cobro' }).click()
  await panel.getByText('Datos de cobro guardados.').waitFor()

  // Pasa la garantía, y las comisiones valen para pedir el cobro.
  const base = new Sqlite(servidor.rutaDb)
  // The date goes back years so that the guarantee has passed without waiting. The update sets
  // every row to 120, so a later request for 120 also proves that just one commission counts: two
  // would add up to 240.
  base.exec("UPDATE comisiones SET fecha = '2020-01-01T00:00:00.000Z', importe = 120")
  base.close()
  // Playwright dismisses native dialogs when nobody listens, and a dismissed confirmation would
  // stop the request. The listener stays for both rounds.
  panel.on('dialog', dialogo => dialogo.accept())
  const pagos = await abrirComo(servidor.cookie, '/app/vendedores/pagos')
  // Rejection goes first because it gives the commission back: the second round can request the
  // same 120 again and have it paid. In reverse order nothing would be left to request.
  for (const [boton, escribir, hecho, alFinal] of [
    ['Rechazar', 'Motivo', /^Solicitud de Ana rechazada/, 'Motivo: ya está'],
    ['Marcar como pagada', 'Referencia del pago', /^Anotado: .* pagados a Ana/, 'ya está'],
  ] as const) {
    // Each side reloads before acting, because the other one has changed the data since its last
    // load.
    await panel.reload()
    await panel.getByRole('button', { name: 'Solicitar cobro' }).click()
    await panel.getByText(/^Cobro solicitado: 120/).waitFor()
    await pagos.reload()
    await pagos.getByText('ana@pago.es').waitFor()
    await pagos.getByRole('button', { name: boton }).click()
    await pagos.getByLabel(escribir).fill('ya está')
    // The dialog's last button is the one that confirms.
    await pagos.getByRole('dialog').getByRole('button').last().click()
    await pagos.getByText(hecho).waitFor()
    // Once settled, the request must leave the list of pending ones, in either outcome.
    await pagos.getByText('ana@pago.es').waitFor({ state: 'detached' })
    await panel.reload()
    await panel.getByText(alFinal).first().waitFor()
  }

  // Accessibility is checked at the end, when the pages are full of data and have already shown
  // their messages.
  for (const pagina of [panel, pagos, admin]) expect(await problemasDeAcceso(pagina)).toEqual([])
})

test('al cambiar de plan, el código se comprueba antes, y baja el total', async () => {
  const { base, cookie } = sitio.servidor
  const promo = { codigo: 'MITAD', tipo: 'porcentaje', descuento: 50, meses: 2 }
  // Created through the API, since this test is about using the code and not about the form that
  // makes it.
  expect((await peticionesA(base)('POST', '/api/admin/promos', promo, { cookie })).estado).toBe(201)
  const sol = navegadorEn(base)
  const datos = {
    nombre: 'Sol',
    correo: 'sol@correo.es',
    contrasena: 'una clave larga',
    aceptaTerminos: true,
  }
  await sol.pedir('POST', '/api/cuenta/registro', datos)
  const pagina = await abrirComo(sol.cookie(), '/app/cuenta/plan')
  await pagina.getByText('No hay facturas: tu plan es gratuito.').waitFor()
  await pagina.getByRole('button', { name: 'Cambiar a Pro' }).click()
  const codigo = pagina.getByLabel('Código promocional')
  const confirmar = pagina.getByRole('button', { name: 'Confirmar (simulado)' })
  // A code that is written but not applied blocks the confirmation: the plan does not change, and
  // the page asks for the check first. Otherwise someone could pay full price believing they had
  // the discount.
  await codigo.fill('nada')
  await confirmar.click()
  await pagina.getByText('Pulsa «Aplicar» para comprobar el código').waitFor()
  // Enter inside the field checks the code, just like the button; this one does not exist, and the
  // page says so.
  await codigo.press('Enter')
  await pagina.getByText(/no existe|No encontramos/i).waitFor()
  await codigo.fill('mitad')
  await pagina.getByRole('button', { name: 'Aplicar' }).click()
  await pagina.getByText('Código MITAD: 50 % de descuento durante 2 meses.').waitFor()
  // The label and the amount are separate elements, so the text is read from their parent. Half of
  // the 12 a month is 6,00.
  expect(await pagina.getByText('Total al mes').locator('..').innerText()).toContain('6,00')
  await confirmar.click()
  await pagina.getByText('¡Hecho! Ya tienes el plan Pro.').waitFor()
  await pagina.getByText('Simulada · nada cobrado').waitFor()
})

test('lo más largo que alguien escribe cabe en cada ancho, y las listas largas se abren poco a poco', async () => {
  const { base, cookie } = sitio.servidor
  const pedir = peticionesA(base)
  // No spaces, so it cannot wrap at a word: 60 letters, the at sign, five labels of 13 characters
  // counting the dot, and 11 more, 137 in total.
  const correo = `${'w'.repeat(60)}@${'departamento.'.repeat(5)}example.com`
  const wim = navegadorEn(base)
  const datos = { nombre: 'W'.repeat(60), correo, contrasena: 'una clave larga', aceptaTerminos: true }
  expect((await wim.pedir('POST', '/api/cuenta/registro', datos)).estado).toBe(201)
  const alta = { correo, comision: 12.5, codigo: 'W'.repeat(20) }
  const { estado, cuerpo } = await pedir('POST', '/api/admin/vendedores', alta, { cookie })
  expect(estado).toBe(201)
  // Starting at 10 keeps the suffix at two digits, so the twenty codes are distinct and each has
  // exactly 20 characters.
  for (let i = 10; i < 30; i++) {
    const promo = { codigo: `${'M'.repeat(18)}${i}`, tipo: 'importe', descuento: 10.5, meses: 12 }
    const suya = { ...promo, vendedorId: cuerpo.usuarioId, comision: 12.5 }
    expect((await pedir('POST', '/api/admin/promos', suya, { cookie })).estado).toBe(201)
  }
  for (const [quien, ruta] of [
    [cookie, '/app/vendedores'],
    [cookie, '/app/vendedores/promociones'],
    [wim.cookie(), '/app/vendedor'],
    [wim.cookie(), '/app/cuenta'],
  ] as const) {
    const pagina = await abrirComo(quien, ruta)
    // Waits for the long text to be on screen; measuring before the data arrives would approve an
    // almost empty page.
    await pagina
      .getByText(/W{20}|w{20}/)
      .first()
      .waitFor()
    // The window is resized without reloading, so the layout must adapt while open and not just at
    // load.
    for (const width of [1440, 1280, 1024, 768, 390]) {
      await pagina.setViewportSize({ width, height: 800 })
      // An element whose content is wider than its own box overflows sideways. Its label or tag is
      // returned instead of a boolean, so a failure names the culprit.
      const anchas = await pagina
        .locator('html, .hoja')
        .evaluateAll(cajas =>
          cajas.filter(c => c.scrollWidth > c.clientWidth).map(c => c.ariaLabel ?? c.tagName),
        )
      expect(anchas, `${ruta} a ${width}`).toEqual([])
    }
  }
  const codigos = await abrirComo(cookie, '/app/vendedores/promociones')
  const filas = codigos.locator('tbody > tr')
  await codigos.getByRole('button', { name: /^Ver más/ }).click()
  // One press is enough to show the rest, and the button then disappears. The count is a minimum
  // because the list may hold codes besides these twenty.
  await expect.poll(() => filas.count()).toBeGreaterThanOrEqual(20)
  expect(await codigos.getByRole('button', { name: /^Ver más/ }).count()).toBe(0)
})

test('quien no administra no ve más que el porqué', async () => {
  const eva = navegadorEn(sitio.servidor.base)
  const datos = {
    nombre: 'Eva',
    correo: 'eva@correo.es',
    contrasena: 'una clave larga',
    aceptaTerminos: true,
  }
  await eva.pedir('POST', '/api/cuenta/registro', datos)
  // An ordinary account gets a reason for each page and a way back, instead of a blank screen or
  // an error.
  for (const [ruta, motivo] of [
    ['/app/vendedores', 'Solo la persona que administra este Velmot'],
    ['/app/vendedores/pagos', 'Solo la persona que administra este Velmot'],
    ['/app/vendedor', 'Tu cuenta no tiene alta de vendedor'],
  ] as const) {
    const pagina = await abrirComo(eva.cookie(), ruta)
    await pagina.getByRole('alert').filter({ hasText: motivo }).waitFor()
    await pagina.getByRole('link', { name: 'Volver a mis presentaciones' }).waitFor()
  }
})
