/** Crear una cuenta, entrar y volver a entrar sin la contraseña, como lo hace una persona en su navegador. */
import type { BrowserContextOptions, Locator, Page } from 'playwright-core'
import { expect, type TestContext, test } from 'vitest'
import { CLAVE_REFERIDO } from '#shared/referidos'
import { textos } from '@/components/publico/textos/es'
import { peticionesA } from '../server/api/peticiones-de-prueba'
import { problemasDeAcceso } from './navegador'
import { montarSitio } from './sitio'

/**
 * The tests look for the same Spanish texts that the components folder holds, so rewording a label
 * there doesn't break them, except where a phrase is written out below.
 */
const { cuentas, comun } = textos
const { campos, validacion, errores } = cuentas
const CLAVE = 'un gato azul 7'
const DENTRO = '/app'

/**
 * One server and one browser serve the whole file, and the concurrent tests share them. What a
 * test stores on the server must therefore not collide with another's accounts or codes.
 */
const sitio = montarSitio()

const MOVIL = { viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true }
const ESCRITORIO = { viewport: { width: 1440, height: 900 } }

/** Cada visita estrena navegador, sin cookies ni nada guardado, y lo cierra al acabar su prueba. */
async function visitar(prueba: TestContext, ruta: string, como: BrowserContextOptions = ESCRITORIO) {
  // The options in como are spread last, so a test can override the defaults, as the one without
  // scripts does by adding javaScriptEnabled.
  const contexto = await sitio.navegador.newContext({
    baseURL: sitio.servidor.base,
    reducedMotion: 'reduce',
    ...como,
  })
  prueba.onTestFinished(() => contexto.close())
  const pagina = await contexto.newPage()
  await pagina.goto(ruta)

  // Searches stay inside main because the header has links of its own, among them one to sign in.
  const formulario = pagina.getByRole('main')
  return {
    contexto,
    pagina,
    formulario,
    // Names are matched exactly, since by default a part of the label is enough and one field's
    // name may sit inside another's.
    campo: (nombre: string) => formulario.getByLabel(nombre, { exact: true }),
    boton: (nombre: string) => formulario.getByRole('button', { name: nombre, exact: true }),
    enlace: (nombre: string) => formulario.getByRole('link', { name: nombre, exact: true }),
    /** Lo que se lee arriba tras un intento fallido. */
    resumen: () => formulario.getByRole('alert').innerText(),
    oir: () => oir(pagina),
  }
}

/** Lo que oye quien no ve la página: dónde está el foco y qué se dice de lo que está mal. */
async function oir(pagina: Page) {
  // Reads the browser's own accessibility tree through the DevTools protocol, so it checks what is
  // announced and not just which attributes are set. This ties the helper to Chromium.
  const cdp = await pagina.context().newCDPSession(pagina)
  const { nodes } = await cdp.send('Accessibility.getFullAXTree')
  // Properties come as a list of names and values. Comparing as text accepts both the boolean true
  // and the string 'true'.
  const es = (n: (typeof nodes)[number], que: string) =>
    String(n.properties?.find(p => p.name === que)?.value.value) === 'true'
  // When several nodes are marked as focused, the last one in the tree is taken.
  const foco = nodes.findLast(n => es(n, 'focused'))
  // A field counts if it is invalid and also has a description, so an error that isn't tied to its
  // field won't show up here. Groups are let in without the invalid mark: that is how the message
  // for the choice of use is picked up.
  const avisos = nodes.filter(n => n.description?.value && (es(n, 'invalid') || n.role?.value === 'group'))
  return {
    foco: `${foco?.role?.value}: ${foco?.name?.value}`,
    avisos: avisos.map(n => `${n.name?.value} → ${n.description?.value}`),
  }
}

/** De una vez, como el teclado de un móvil: letra a letra, la prueba duraría una cuarta parte más. */
const teclear = (l: Locator, texto: string) => l.page().keyboard.insertText(texto)

/** Con el ratón o el dedo. */
const raton = {
  // These three gestures are the whole contract between the long test and the way of handling the
  // page; teclado offers the same ones.
  pulsar: (l: Locator) => l.click(),
  marcar: (l: Locator) => l.click(),
  escribir: async (l: Locator, texto: string) => {
    await l.click()
    await teclear(l, texto)
  },
}
/** Solo con el teclado: a todo se llega con el tabulador. */
async function llegar(l: Locator) {
  await l.waitFor()
  // Focus is checked before each Tab, so an element that already has it needs no key press. Sixty
  // steps bound the search: a control outside the tab order ends in the error below instead of an
  // endless loop.
  for (let i = 0; i < 60; i++) {
    if (await l.evaluate(e => e === document.activeElement)) return
    await l.page().keyboard.press('Tab')
  }
  throw new Error(`Con el tabulador no se llega a ${l}`)
}
/**
 * Enter follows links and presses buttons, while Space ticks checkboxes and radios. Typed as
 * raton, it can replace it in the same test.
 */
const teclado: typeof raton = {
  pulsar: l => llegar(l).then(() => l.page().keyboard.press('Enter')),
  marcar: l => llegar(l).then(() => l.page().keyboard.press('Space')),
  escribir: (l, texto) => llegar(l).then(() => teclear(l, texto)),
}

test.concurrent.for<[con: string, en: string, manos: typeof raton, como: BrowserContextOptions]>([
  ['el dedo', 'un móvil', raton, MOVIL],
  ['el teclado', 'un móvil', teclado, MOVIL],
  ['el ratón', 'un ordenador', raton, ESCRITORIO],
  ['el teclado', 'un ordenador', teclado, ESCRITORIO],
])(
  'con %s en %s se crea la cuenta, se cambia la clave y se entra',
  async ([con, en, manos, como], prueba) => {
    // Each row needs its own address, as the four run at once against one server. 'el dedo' and
    // 'un móvil' give 'el-dedo.un-móvil' before the at sign.
    const correo = `${con}.${en}@correo.es`.replaceAll(' ', '-')
    const { contexto, pagina, formulario, campo, boton, enlace } = await visitar(
      prueba,
      '/registro?plan=pro',
      como,
    )
    await manos.escribir(campo(campos.nombre), 'Ana')
    await manos.escribir(campo(campos.correo), correo)
    await manos.escribir(campo(campos.contrasena), 'la primera clave')
    await manos.marcar(campo(cuentas.usos.educacion.nombre))
    await manos.marcar(formulario.getByRole('checkbox'))
    await manos.pulsar(boton(cuentas.registro.enviar))
    await pagina.waitForURL('/bienvenida?plan=pro')

    // Without its cookie the browser is a stranger again, so the private page leads to where the
    // forgotten-password link is.
    await contexto.clearCookies()
    await pagina.goto('/ensayo/x')
    await manos.pulsar(enlace(cuentas.entrar.olvidada))
    await pagina.waitForURL('/recuperar')
    await manos.escribir(campo(campos.correo), correo)
    await manos.pulsar(boton(cuentas.recuperar.enviar))
    // The link to set a new password is on the page itself, so the journey goes on without reading
    // any mail.
    await manos.pulsar(enlace(cuentas.recuperar.crearNueva))
    await manos.escribir(campo(campos.nueva), CLAVE)
    await manos.escribir(campo(campos.repetir), CLAVE)
    await manos.pulsar(boton(cuentas.restablecer.enviar))
    await manos.pulsar(enlace(cuentas.restablecer.entrar))
    await pagina.waitForURL('/entrar')
    await manos.escribir(campo(campos.correo), correo)
    await manos.escribir(campo(campos.contrasena), CLAVE)
    await manos.pulsar(boton(cuentas.entrar.enviar))
    await pagina.waitForURL(DENTRO)
    // pagina.request shares the cookies of the page, so a 200 proves there is a session and not
    // just a change of address.
    expect((await pagina.request.get('/api/cuenta')).status()).toBe(200)
  },
)

test.concurrent.for([
  [true, cuentas.recuperar.porCorreo],
  [false, cuentas.recuperar.sinEnlace],
] as const)(
  'si Velmot manda correos (%s), se dice que el enlace llega por ahí',
  async ([correo, texto], prueba) => {
    // visitar navigates at once, so it is sent to a plain text file first. That leaves time to set
    // up the fake reply before a page of the site asks for it. Other tests below start there for
    // the same reason.
    const { pagina, campo, boton, formulario } = await visitar(prueba, '/robots.txt')
    await pagina.route('**/api/red', ruta => ruta.fulfill({ json: { correo } }))
    await pagina.goto('/recuperar')
    await campo(campos.correo).fill('nadie@correo.es')
    await boton(cuentas.recuperar.enviar).click()
    await formulario.getByText(texto).waitFor()
  },
)

test.concurrent('cada error se ve y se oye junto a su campo, y el resumen lleva hasta él', async prueba => {
  const { campo, boton, enlace, oir } = await visitar(prueba, '/registro')
  await campo(campos.correo).fill('ana@correo')
  await boton(cuentas.registro.enviar).click()
  // The focus moves some time after the click, hence the polling. The five are name, incomplete
  // address, short password, use and terms.
  await expect.poll(async () => (await oir()).foco).toBe('alert: Revisa 5 campos')
  // Sorting makes the order of the form irrelevant. The expected list follows the alphabetical
  // order of the labels, so renaming one may mean moving its line.
  expect((await oir()).avisos.sort()).toEqual([
    expect.stringMatching(
      `^${campos.contrasena} → ${cuentas.contrasena.minimo} ?: pendiente .+ ${validacion.contrasenaCorta}$`,
    ),
    `${campos.correo} → ${validacion.correoIncompleto}`,
    expect.stringMatching(`^He leído y acepto .+ → ${validacion.terminos}$`),
    `${campos.uso} → ${cuentas.registro.usoAyuda} ${validacion.usoVacio}`,
    `${campos.nombre} → ${validacion.nombreVacio}`,
  ])
  // A group can't take the focus itself, so the link in the summary has to land on its first
  // option.
  await enlace(campos.uso).click()
  expect((await oir()).foco).toBe(`radio: ${cuentas.usos.educacion.nombre}`)
})

test.concurrent('el correo que ya tiene cuenta se señala en su campo', async prueba => {
  // No account is created beforehand: the test counts on the one that the shared server already
  // has for this address, the same one that signs in later while the scripts are held back.
  const { formulario, campo, boton, oir } = await visitar(prueba, '/registro')
  await campo(campos.nombre).fill('Luz')
  await campo(campos.correo).fill('luz@correo.es')
  await campo(campos.contrasena).fill('otra clave larga')
  await campo(cuentas.usos.otro.nombre).check()
  await formulario.getByRole('checkbox').check()
  await boton(cuentas.registro.enviar).click()
  await formulario.getByRole('alert').waitFor()
  const { foco, avisos } = await oir()
  expect(foco).toBe(`alert: ${cuentas.resumen.unCampo}`)
  expect(avisos).toContain(`${campos.correo} → ${errores.correo_en_uso}`)
})

test.concurrent('el código promocional se comprueba una vez y va con la cuenta, y con él quien la trajo', async prueba => {
  const { base, cookie } = sitio.servidor
  // Calls the administration API with the server's own cookie, apart from the page, which remains
  // a visitor with no account.
  const administrar = (metodo: string, que: string, datos?: object) =>
    peticionesA(base)(metodo, `/api/admin/${que}`, datos, { cookie })
  await administrar('POST', 'vendedores', { correo: 'luz@correo.es', codigo: 'SOL7' })
  await administrar('POST', 'promos', { codigo: 'HOLA', descuento: 12.5, meses: 3 })
  await administrar('POST', 'promos', { codigo: 'VIEJO', descuento: 50, meses: 1, caducaEn: '2020-12-31' })

  const { promo } = cuentas.registro
  // The seller's code was saved as SOL7 and arrives as sol-7, so it has to be recognised in spite
  // of the case and the hyphen.
  const { pagina, formulario, campo, boton, oir } = await visitar(prueba, '/?ref=sol-7')
  const comprobados: unknown[] = []
  // Notes each code sent to be checked. The final list must hold just the two typed attempts,
  // which shows that sending the form doesn't check the code again.
  pagina.on('request', r => {
    if (r.url().endsWith('/api/promos/validar')) comprobados.push(r.postDataJSON().codigo)
  })
  // The referral is kept in localStorage by a script; leaving before it has run would lose it.
  await pagina.waitForFunction(clave => localStorage.getItem(clave), CLAVE_REFERIDO)
  await pagina.goto('/registro')
  await pagina.getByText('Te ha recomendado Luz').waitFor()
  await campo(campos.nombre).fill('Eva')
  await campo(campos.correo).fill('eva@correo.es')
  await campo(campos.contrasena).fill('una clave larga')
  await campo(cuentas.usos.otro.nombre).check()
  await formulario.getByRole('checkbox').check()

  await boton(promo.abrir).click()
  await boton(promo.quitar).click()
  // No element is named here: Enter works only if removing the code returned the focus to the
  // button that opens it, and the typing that follows only if opening put it in the field.
  await pagina.keyboard.press('Enter')
  await pagina.keyboard.type('viejo')
  await pagina.keyboard.press('Enter')
  await formulario.getByText(promo.errores.promo_caducada, { exact: true }).waitFor()
  await expect.poll(async () => (await oir()).foco).toBe(`textbox: ${promo.etiqueta}`)
  // The accent and the lower case are deliberate: 'hóla' must be accepted as HOLA.
  await campo(promo.etiqueta).fill('hóla')
  await pagina.keyboard.press('Enter')
  await pagina.getByText('Código HOLA aplicado: 12,5 % de descuento durante 3 meses').waitFor()

  await boton(cuentas.registro.enviar).click()
  await pagina.waitForURL('/bienvenida')
  expect(comprobados).toEqual(['viejo', 'hóla'])
  const { filas } = (await administrar('GET', 'licencias')).cuerpo
  // toMatchObject also compares the length of arrays, so Eva's must be the only licence listed,
  // even with other tests creating accounts meanwhile.
  expect(filas).toMatchObject([{ correo: 'eva@correo.es', codigo: 'HOLA', vendedorNombre: 'Luz' }])
})

test.concurrent('la cabecera pregunta por la cuenta una sola vez, y solo a quien trae su cookie', async prueba => {
  const { contexto, pagina } = await visitar(prueba, '/robots.txt')
  let preguntas = 0
  pagina.on('request', r => {
    if (r.url().endsWith('/api/cuenta')) preguntas++
  })
  // Waiting for the network to go quiet gives a late request the chance to appear before zero is
  // asserted.
  await pagina.goto('/entrar', { waitUntil: 'networkidle' })
  expect(preguntas).toBe(0)
  // The value belongs to no session. Its mere presence must make the header ask, and the answer
  // must still leave the link to sign in.
  await contexto.addCookies([{ name: 'vupa_sesion', value: 'vieja', url: sitio.servidor.base }])
  await pagina.reload()
  await pagina.getByRole('banner').getByRole('link', { name: comun.acciones.entrar }).waitFor()
  expect(preguntas).toBe(1)
})

test.concurrent('lo que rechaza el servidor se explica, y lo escrito sigue ahí', async prueba => {
  const { contexto, campo, boton, resumen, oir } = await visitar(prueba, '/entrar')
  await campo(campos.correo).fill(' nadie@correo.es ')
  await campo(campos.contrasena).fill('no es esta')
  // Five attempts, i from 0 to 4, get the wrong-credentials message; the sixth, i = 5, gets the
  // one for too many.
  for (let i = 0; i < 6; i++) {
    await boton(cuentas.entrar.enviar).click()
    const mensaje = i < 5 ? errores.credenciales : errores.demasiados_intentos
    await expect.poll(resumen).toBe(`${cuentas.resumen.general}\n\n${mensaje}`)
  }
  await contexto.setOffline(true)
  await boton(cuentas.entrar.enviar).click()
  await expect.poll(resumen).toContain(errores.red)
  expect(await campo(campos.contrasena).inputValue()).toBe('no es esta')
  expect((await oir()).foco).toBe(`alert: ${cuentas.resumen.general}`)
})

test.concurrent('a quien pide demasiados enlaces no se le dice que recupere la contraseña', async prueba => {
  const { pagina, campo, boton, resumen } = await visitar(prueba, '/recuperar')
  const json = { error: 'demasiados_intentos', mensaje: 'Demasiadas peticiones seguidas.' }
  // The reply is faked, so the case doesn't depend on using up the real limit. It carries the same
  // error code as a blocked sign-in, yet this page must show its own text.
  await pagina.route('**/api/cuenta/recuperar', r => r.fulfill({ status: 429, json }))
  await campo(campos.correo).fill('ana@correo.es')
  await boton(cuentas.recuperar.enviar).click()
  await expect.poll(resumen).toBe(`${cuentas.resumen.general}\n\n${cuentas.recuperar.fallo}`)
})

// The second token is broken percent-encoding, on which decodeURIComponent throws. It must end in
// the same message as a used link, not in a crash.
test.concurrent.for(['gastado', '%E0%A4%A'])('el enlace «%s» no vale, y lo dice', async (token, prueba) => {
  const { campo, boton, resumen } = await visitar(prueba, `/restablecer/${token}`)
  await campo(campos.nueva).fill(CLAVE)
  await campo(campos.repetir).fill(CLAVE)
  await boton(cuentas.restablecer.enviar).click()
  await expect.poll(resumen).toContain(cuentas.restablecer.caducado)
})

test.concurrent('sin guiones, la contraseña no acaba en la dirección', async prueba => {
  const sinGuiones = { ...ESCRITORIO, javaScriptEnabled: false }
  const { pagina, campo, boton } = await visitar(prueba, '/entrar', sinGuiones)
  await campo(campos.contrasena).fill(CLAVE)
  // The asterisk at the end also admits an address with a query. If the password went there, the
  // request would be caught and the exact comparison would fail.
  const enviado = pagina.waitForRequest('**/entrar*')
  await boton(cuentas.entrar.enviar).click()
  expect((await enviado).url()).toBe(`${sitio.servidor.base}/entrar`)
})

test.concurrent('lo que se escribe y se envía antes de que llegue el guion no se pierde', async prueba => {
  const { pagina, campo, boton } = await visitar(prueba, '/robots.txt')
  let soltar = () => {}
  const llegue = new Promise<void>(r => {
    soltar = r
  })
  // Holds back the scripts until soltar is called, which leaves the page drawn but without its
  // code.
  await pagina.route('**/*.js', r => llegue.then(() => r.continue()))
  // The load event would wait for the scripts being held, so it is enough that the navigation has
  // begun.
  await pagina.goto('/entrar', { waitUntil: 'commit' })
  await campo(campos.correo).fill('luz@correo.es')
  await campo(campos.contrasena).fill('una clave larga')
  await boton(cuentas.entrar.enviar).click()
  soltar()
  await pagina.waitForURL(DENTRO)
})

test.concurrent.for<[ruta: string, como: BrowserContextOptions]>([
  ['/entrar', MOVIL],
  ['/registro?plan=equipo', MOVIL],
  ['/registro', ESCRITORIO],
  ['/recuperar', ESCRITORIO],
  ['/restablecer/x', MOVIL],
  ['/no-existe', MOVIL],
])('%s se puede usar con cualquier ayuda, también cuando algo está mal', async ([ruta, como], prueba) => {
  const { pagina, formulario } = await visitar(prueba, ruta, como)
  // A button with no type submits its form. Sending it empty brings out the errors, so they are
  // examined too; a page with no such button is examined as it is.
  const enviar = formulario.locator('button:not([type])')
  if (await enviar.count()) await enviar.click()
  const menu = pagina.getByRole('button', { name: comun.cabecera.menu })
  if (await menu.isVisible()) await menu.click()
  expect(await problemasDeAcceso(pagina)).toEqual([])
})

test.concurrent('el menú del móvil se cierra con Escape y devuelve el foco', async prueba => {
  const { pagina, oir } = await visitar(prueba, '/entrar', MOVIL)
  const menu = pagina.getByRole('button', { name: comun.cabecera.menu })
  const enlaces = pagina.getByRole('navigation', { name: comun.cabecera.navMovil })
  await menu.click()
  // The focus is placed inside the menu on purpose: closing it hides that link, and the focus
  // would be lost if it weren't sent back to the button.
  await enlaces.getByRole('link', { name: comun.cabecera.funciones }).focus()
  await pagina.keyboard.press('Escape')
  expect(await enlaces.isVisible()).toBe(false)
  expect((await oir()).foco).toBe(`button: ${comun.cabecera.menu}`)
})

test.concurrent('la página de entrar trae menos de 170 KB de guiones', async prueba => {
  const { pagina } = await visitar(prueba, '/robots.txt')
  const pesos: Promise<number>[] = []
  pagina.on('requestfinished', p => {
    // sizes() answers later, so the promises are kept and added up at the end. The body size is
    // what travels, after compression.
    if (p.resourceType() === 'script') pesos.push(p.sizes().then(s => s.responseBodySize))
  })
  await pagina.goto('/entrar', { waitUntil: 'networkidle' })
  const total = (await Promise.all(pesos)).reduce((a, b) => a + b, 0)
  // The lower limit keeps the test honest: if the scripts weren't being counted, a total near zero
  // would meet the upper one.
  expect(total).toBeGreaterThan(100_000)
  expect(total).toBeLessThan(170_000)
})
