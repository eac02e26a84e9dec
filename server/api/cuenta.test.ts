/*
 * Checks the account routes from end to end: registration, sign-in and its brakes, password
 * changes, profile, plan and deletion. The tests open their own server and send real HTTP
 * requests, taking the session cookie from one reply and handing it to the next request to play
 * different browsers. Time limits are checked by moving a fake clock. Races are forced by
 * replacing a database read with one that changes something halfway, so they come out the same on
 * each run. Because the first account becomes the administrator, the order in which people are
 * created is part of the setup.
 */
import { afterEach, describe, expect, test, vi } from 'vitest'
import { PLANES } from '#shared/cuentas'
import { limitadores } from '../aforo/limites'
import { cifrarClave } from '../cuentas/claves'
import { presentacion, sesion } from '../db/datos-de-prueba'
import type { Contestacion } from './peticiones-de-prueba'
import { abrirServidor, CONTRASENA } from './servidor-de-prueba'

// The clock and the environment are shared by the whole process, so a test that leaves them
// changed would alter the limits and expiries seen by the next.
afterEach(() => {
  vi.unstubAllEnvs()
  vi.useRealTimers()
})

const HORA = 60 * 60_000
/**
 * Timeouts stay real so requests can complete, while expiries and rate windows see the moved date.
 * A second call starts from the time already reached.
 */
const saltar = (ms: number) => vi.useFakeTimers({ toFake: ['Date', 'performance'], now: Date.now() + ms })
/**
 * The header may hold an array, and String turns an array of one into the cookie itself. With no
 * cookie the result is the text "undefined", which doesn't match the patterns.
 */
const cookieDe = ({ cabeceras }: Contestacion) => String(cabeceras['set-cookie'])
/**
 * Untidy on purpose: the spaces, line break and capitals must be gone in the account the first
 * test expects.
 */
const ALTA = {
  nombre: ' Ana \n Pérez ',
  correo: ' Ana@Correo.es',
  contrasena: CONTRASENA,
  aceptaTerminos: true,
}

test('la primera cuenta administra, y nadie ve su contraseña', async () => {
  const { pedir, db } = await abrirServidor()
  const alta = await pedir('POST', '/api/cuenta/registro', ALTA)
  expect(alta).toMatchObject({ estado: 201 })
  // toEqual rejects additional keys, so a stored field that leaked into the reply, such as the
  // password hash, would fail here.
  expect(alta.cuerpo).toEqual({
    id: expect.stringMatching(/^[\w-]{12}$/),
    nombre: 'Ana Pérez',
    correo: 'ana@correo.es',
    uso: 'otro',
    plan: 'gratis',
    facturacion: 'mensual',
    creadoEn: expect.any(String),
    bienvenidaHecha: false,
    rol: 'admin',
    vendedor: false,
  })
  // 2592000 seconds are thirty days, the duration given at registration when recordar is left out.
  // With recordar set to false, further down, it is 43200 seconds, twelve hours.
  expect(cookieDe(alta)).toMatch(/^vupa_sesion=[\w-]{43}; Path=\/; HttpOnly; SameSite=Lax; Max-Age=2592000$/)
  const cookie = cookieDe(alta)
  expect((await pedir('GET', '/api/cuenta', undefined, { cookie })).cuerpo).toEqual(alta.cuerpo)
  // The stored value carries the scrypt prefix, which shows that the password isn't kept as plain
  // text.
  expect(db.usuarioPorCorreo('ana@correo.es')?.clave).toMatch(/^scrypt\$/)
  const otra = await pedir('POST', '/api/cuenta/registro', { ...ALTA, correo: 'b@b.es', recordar: false })
  expect(otra.cuerpo.rol).toBe('cliente')
  expect(cookieDe(otra)).toContain('Max-Age=43200')
})

// Rows change a field or two of the valid registration, so the message can only come from that
// change. Lengths sit just outside the limit: 81 characters for a name, 9 and 257 for a password.
// The word "constructor" exists on plain JavaScript objects, so it would slip through a careless
// lookup of allowed uses. The string "true" doesn't count as accepting the terms.
test.each([
  [{ nombre: ' ' }, 400, 'Escribe tu nombre (hasta 80 caracteres).'],
  [{ nombre: 'a'.repeat(81) }, 400, 'Escribe tu nombre (hasta 80 caracteres).'],
  [{ correo: 'ana@correo' }, 400, 'Ese correo no parece válido.'],
  [{ correo: '"><b>@correo.es' }, 400, 'Ese correo no parece válido.'],
  [{ correo: ['otra@correo.es'] }, 400, 'Ese correo no parece válido.'],
  [{ contrasena: 'a'.repeat(9) }, 400, 'La contraseña debe tener al menos 10 caracteres.'],
  [{ contrasena: 'a'.repeat(257) }, 400, 'La contraseña es demasiado larga.'],
  [{ uso: 'constructor' }, 400, 'Elige para qué vas a usar Velmot.'],
  [
    { aceptaTerminos: 'true' },
    400,
    'Para crear la cuenta tienes que aceptar las condiciones y la privacidad.',
  ],
  [{ correo: 'LEO@correo.es' }, 409, 'Ya hay una cuenta con ese correo. ¿Quieres entrar?'],
])('no se crea una cuenta con %j', async (cambios, estado, mensaje) => {
  const { pedir, persona, db } = await abrirServidor()
  // This account takes the address used in the last row and makes the final count 1: a refused
  // registration must leave that number unchanged.
  await persona('leo')
  const alta = await pedir('POST', '/api/cuenta/registro', { ...ALTA, ...cambios })
  expect(alta).toMatchObject({ estado, cuerpo: { mensaje } })
  expect(db.contarUsuarios()).toBe(1)
})

// Both requests start before either has finished, so an earlier check for the address isn't enough
// and the write itself must settle it. The states are sorted because either request may win.
test('de dos altas a la vez con el mismo correo, vale una', async () => {
  const { pedir } = await abrirServidor()
  const altas = await Promise.all([1, 2].map(() => pedir('POST', '/api/cuenta/registro', ALTA)))
  expect(altas.map(a => a.estado).sort()).toEqual([201, 409])
})

test('un taller entero crea sus cuentas desde la misma dirección; a quien ya no puede se le dice cuándo', async () => {
  vi.stubEnv('VUPA_URL_PUBLICA', 'https://velmot.test')
  const { pedir } = await abrirServidor()
  const alta = (i: number) =>
    pedir('POST', '/api/cuenta/registro', { ...ALTA, correo: `p${i}@correo.es` }, { host: 'velmot.test' })
  // Sixty registrations from one address all pass. Comparing sets makes a single different state
  // fail the test.
  const altas = await Promise.all(Array.from({ length: 60 }, (_, i) => alta(i)))
  expect(new Set(altas.map(a => a.estado))).toEqual(new Set([201]))
  // The sixty-first is refused, with the wait given both in the text and as a number the page can
  // use.
  expect(await alta(60)).toMatchObject({
    estado: 429,
    cuerpo: {
      error: 'demasiadas_cuentas',
      mensaje:
        'Se han creado muchas cuentas seguidas desde tu red. Podrás crear la tuya dentro de 60\u00A0min.',
      minutos: 60,
    },
  })
})

test('donde la administración tiene nombre, nadie se registra antes', async () => {
  // The surrounding spaces and the capital check that the setting is normalised before it is
  // compared.
  vi.stubEnv('VUPA_ADMIN_CORREO', ' Ana@correo.es ')
  const { pedir } = await abrirServidor()
  const alta = async (correo: string) =>
    (await pedir('POST', '/api/cuenta/registro', { ...ALTA, correo })).cuerpo
  // The same address is refused now and accepted two lines later: what changes in between is that
  // the named administrator has registered.
  expect((await alta('leo@correo.es')).error).toBe('registro_cerrado')
  expect((await alta('ana@correo.es')).rol).toBe('admin')
  expect((await alta('leo@correo.es')).rol).toBe('cliente')
})

describe('entrar', () => {
  // The forwarded header keeps its first entry fixed and varies the last, so tests that change ip
  // only pass if the server goes by the last one. The password is unknown so that values of other
  // types can be sent.
  const entrar = (pedir: Servidor['pedir'], contrasena: unknown, ip = '1.1.1.1', correo = 'ana@correo.es') =>
    pedir(
      'POST',
      '/api/cuenta/entrar',
      { correo, contrasena },
      { host: 'velmot.test', 'x-forwarded-for': `9.9.9.9, ${ip}` },
    )
  type Servidor = Awaited<ReturnType<typeof abrirServidor>>

  test('un navegador tiene un solo acceso, de doce horas si no pide más', async () => {
    const { pedir, persona } = await abrirServidor()
    const ana = await persona('ana')
    const datos = { correo: ' ANA@correo.es', contrasena: CONTRASENA }
    // Sent with ana's current cookie, so it plays the same browser signing in again: the previous
    // session must end, as the 401 below shows. The string "true" isn't the boolean, so the
    // session is the short one.
    const otra = await ana.pedir('POST', '/api/cuenta/entrar', { ...datos, recordar: 'true' })
    expect(otra).toMatchObject({ estado: 200, cuerpo: { id: ana.id } })
    expect(cookieDe(otra)).toContain('Max-Age=43200')
    expect((await ana.pedir('GET', '/api/cuenta')).estado).toBe(401)
    const larga = await pedir('POST', '/api/cuenta/entrar', { ...datos, recordar: true })
    expect(cookieDe(larga)).toContain('Max-Age=2592000')

    const con = (c: Contestacion) => ({ cookie: cookieDe(c) })
    // Exactly twelve hours later the short session has already expired, while the thirty-day one
    // is still valid.
    saltar(12 * HORA)
    expect((await pedir('GET', '/api/cuenta', undefined, con(otra))).estado).toBe(401)
    expect((await pedir('GET', '/api/cuenta', undefined, con(larga))).estado).toBe(200)
    const salida = await pedir('POST', '/api/cuenta/salir', undefined, con(larga))
    // Signing out sends the cookie back empty with Max-Age=0 so the browser drops it. The next
    // request repeats the old cookie to check that the server has forgotten the session too.
    expect(cookieDe(salida)).toBe('vupa_sesion=; Path=/; HttpOnly; SameSite=Lax; Max-Age=0')
    expect((await pedir('GET', '/api/cuenta', undefined, con(larga))).estado).toBe(401)
    // Signing out without a session is not an error.
    expect((await pedir('POST', '/api/cuenta/salir')).cuerpo).toEqual({ ok: true })
  })

  test('quien adivina contraseñas espera, aunque acierte; su dueña entra desde otro sitio', async () => {
    vi.stubEnv('VUPA_URL_PUBLICA', 'https://velmot.test')
    const { pedir } = await abrirServidor()
    await pedir('POST', '/api/cuenta/registro', ALTA, { host: 'velmot.test' })
    // Five attempts with different kinds of wrong value, which must look alike from outside:
    // missing, an object, or the right password with a trailing space, which is therefore not
    // trimmed.
    for (const contrasena of ['mala', '', undefined, { $ne: '' }, `${CONTRASENA} `])
      expect(await entrar(pedir, contrasena)).toMatchObject({
        estado: 401,
        cuerpo: { error: 'credenciales', mensaje: 'El correo o la contraseña no son correctos.' },
      })
    // The sixth attempt has the right password and is still held back; otherwise, the different
    // reply would confirm the guess.
    const frenada = await entrar(pedir, CONTRASENA)
    expect(frenada).toMatchObject({ estado: 429, cuerpo: { error: 'demasiados_intentos' } })
    // The wait is given in seconds, so this is more than 14 minutes of a 15-minute window. The
    // jump of a quarter of an hour below goes right past it.
    expect(Number(frenada.cabeceras['retry-after'])).toBeGreaterThan(14 * 60)
    // Same account from another address: the brake joins account and origin, so the owner isn't
    // locked out by somebody else's failures.
    const suya = await entrar(pedir, CONTRASENA, '2.2.2.2')
    expect(suya.estado).toBe(200)
    // With an https public address, the session cookie is marked Secure.
    expect(cookieDe(suya)).toMatch(/; Secure$/)
    saltar(HORA / 4)
    expect((await entrar(pedir, CONTRASENA)).estado).toBe(200)
  })

  test('de muchas contraseñas probadas a la vez valen cinco: si otra era la buena, no se dice', async () => {
    vi.stubEnv('VUPA_URL_PUBLICA', 'https://velmot.test')
    const { pedir, persona, db, auth } = await abrirServidor()
    const { correo } = await persona('ana')
    // The original is kept so the replacement can still return the real account.
    const leer = db.usuarioPorId
    // Las demás fallan mientras se comprueba esta.
    db.usuarioPorId = id => {
      for (let i = 0; i < 5; i++) auth?.intentos.anotarFallo(correo, '1.1.1.1')
      return leer(id)
    }
    // The password is right, but the five failures noted while it was being checked already fill
    // the limit. The reply must be 429 and carry no cookie, since a session would reveal that the
    // guess was good.
    const buena = await entrar(pedir, CONTRASENA)
    expect([buena.estado, buena.cabeceras['set-cookie']]).toEqual([429, undefined])
  })

  test('quien prueba contraseñas no cierra la puerta a quien ya entró en su cuenta desde ese navegador', async () => {
    vi.stubEnv('VUPA_URL_PUBLICA', 'https://velmot.test')
    const { pedir, persona } = await abrirServidor()
    const [ana, leo] = [await persona('ana'), await persona('leo')]
    const cabeceras = { host: 'velmot.test', 'x-forwarded-for': '1.1.1.1' }
    // Opening a page while signed in returns a second cookie that marks this browser as known to
    // the account. It lasts 31536000 seconds, 365 days.
    const mirar = async () =>
      cookieDe(await pedir('GET', '/app', undefined, { ...cabeceras, cookie: ana.cookie }))
    const marca = await mirar()
    expect(marca).toMatch(/^vupa_conocido_\w+=[^;]+; Path=\/; HttpOnly; SameSite=Lax; Max-Age=31536000;/)
    const entrar = async ({ correo }: { correo: string }, contrasena: string, cookie = '') =>
      (await pedir('POST', '/api/cuenta/entrar', { correo, contrasena }, { ...cabeceras, cookie })).estado
    // limitadores is a list shared by the process, so the limiter is picked by its size and
    // window, and the last match is taken as that of the server just opened.
    const [intentos] = limitadores.filter(l => l.max === 300 && l.ventanaMs === HORA / 4).slice(-1)
    // Acertar no gasta lo de todos, por muchas veces que sea.
    for (let i = 1; i < 300; i++) intentos?.permitir('1.1.1.1')
    // The loop above used 299 of the 300 attempts. Two successful sign-ins still pass with one
    // place left, so succeeding doesn't consume it.
    expect([await entrar(leo, CONTRASENA), await entrar(leo, CONTRASENA)]).toEqual([200, 200])
    // The first wrong password takes the last place. From then on the whole address is held back,
    // including leo with the right password.
    expect([await entrar(ana, 'mala'), await entrar(ana, 'mala'), await entrar(leo, CONTRASENA)]).toEqual([
      401, 429, 429,
    ])

    // Replaces the value up to its first dot and keeps the rest, so an altered mark must not be
    // accepted.
    const inventada = marca.replace(/=[^.]+/, '=otra')
    expect(await entrar(ana, CONTRASENA, inventada)).toBe(429)
    // The mark works only for the account it was issued to: with it leo is still refused, while
    // ana gets in despite the full address.
    expect([await entrar(leo, CONTRASENA, marca), await entrar(ana, CONTRASENA, marca)]).toEqual([429, 200])
    // The mark skips the shared limit but not the count of its own: five failures are answered,
    // and the next attempt is refused even with a new mark.
    for (let i = 0; i < 5; i++) expect(await entrar(ana, 'mala', marca)).toBe(401)
    // Con su cuenta abierta tampoco se sigue probando.
    expect(await entrar(ana, CONTRASENA, await mirar())).toBe(429)
  })

  test('una contraseña que se cambia mientras se comprueba ya no vale', async () => {
    const { pedir, persona, db } = await abrirServidor()
    const { id, correo } = await persona('ana')
    const leer = db.usuarioPorCorreo
    // Returns the account as it was read, then leaves a different password stored, which
    // reproduces a change made while the old hash is being compared.
    db.usuarioPorCorreo = de => {
      const u = leer(de)
      db.actualizarUsuario(id, { clave: 'otra' })
      return u
    }
    // The password matches the record that was read but no longer the stored one, so no session
    // may be opened with it.
    expect((await pedir('POST', '/api/cuenta/entrar', { correo, contrasena: CONTRASENA })).estado).toBe(401)
  })

  test('un correo sin cuenta contesta como una contraseña mala, y también se frena', async () => {
    const { pedir } = await abrirServidor()
    const nadie = () => pedir('POST', '/api/cuenta/entrar', { correo: 'nadie@correo.es', contrasena: 'x' })
    /** Lo que trabaja el procesador: lo que tarda depende también de lo demás que haga el ordenador. */
    async function trabajo(hacer: () => Promise<unknown>) {
      // Measures processor time for the whole process, and passing the earlier reading back gives
      // the difference. Elapsed time would vary with the load on the machine.
      const antes = process.cpuUsage()
      await hacer()
      return process.cpuUsage(antes).user
    }
    let [cifrar, entrar] = [0, 0]
    // Adding up five rounds smooths out variation. If an unknown address skipped the costly hash,
    // entrar would stay far below cifrar; half is the margin allowed.
    for (let i = 0; i < 5; i++) {
      cifrar += await trabajo(() => cifrarClave(CONTRASENA))
      entrar += await trabajo(async () => expect((await nadie()).cuerpo.error).toBe('credenciales'))
    }
    // Así, lo que tarda tampoco dice si la cuenta existe.
    expect(entrar).toBeGreaterThan(cifrar / 2)
    // The five attempts of the loop count although the account doesn't exist, so the sixth is held
    // back just as it would be for a real one.
    expect((await nadie()).estado).toBe(429)
  })
})

test('quien aún está cambiando la contraseña no pisa la que otra persona acaba de recuperar', async () => {
  const { persona, db } = await abrirServidor()
  const ana = await persona('ana')
  const leer = db.usuarioPorId
  // The caller gets the record as it was before the write, while the database already holds the
  // recovered password.
  db.usuarioPorId = id => {
    const u = leer(id)
    db.actualizarUsuario(id, { clave: 'recuperada' })
    return u
  }
  const datos = { actual: CONTRASENA, nueva: 'otra contraseña larga' }
  expect((await ana.pedir('POST', '/api/cuenta/contrasena', datos)).estado).toBe(403)
  // Reads through the saved function, because the replacement would write the value again.
  expect(leer(ana.id)?.clave).toBe('recuperada')
})

test('cambiar la contraseña echa a los demás navegadores, y aquí se sigue hasta cuando tocaba', async () => {
  const { pedir, persona } = await abrirServidor()
  const ana = await persona('ana')
  const entrar = (contrasena: string) =>
    pedir('POST', '/api/cuenta/entrar', { correo: ana.correo, contrasena, recordar: true })
  // A second session of the same account, as if it were open in another browser.
  const robada = { cookie: cookieDe(await entrar(CONTRASENA)) }
  const nueva = 'otra contraseña larga'
  const cambiar = (datos: object) => ana.pedir('POST', '/api/cuenta/contrasena', datos)
  // Both values are wrong, and the reply speaks only of the current password, so that one is
  // checked first. The next line, with the right one, reaches the length check.
  expect(await cambiar({ actual: 'mala', nueva: '' })).toMatchObject({
    estado: 403,
    cuerpo: { error: 'credenciales', mensaje: 'La contraseña actual no es correcta.' },
  })
  expect((await cambiar({ actual: CONTRASENA, nueva: 'corta' })).estado).toBe(400)
  // A failed change must not close the other sessions.
  expect((await pedir('GET', '/api/cuenta', undefined, robada)).estado).toBe(200)

  saltar(24 * HORA)
  const cambio = await cambiar({ actual: CONTRASENA, nueva })
  expect(cambio).toMatchObject({ estado: 200, cuerpo: { ok: true } })
  // One of the thirty days has passed, so the new cookie gets 29 and not another thirty. The
  // minute of margin covers the real time between signing in and moving the clock.
  const queda = Number(/Max-Age=(\d+)/.exec(cookieDe(cambio))?.[1])
  expect(queda).toBeGreaterThan(29 * 24 * 3600 - 60)
  expect(queda).toBeLessThanOrEqual(29 * 24 * 3600)
  // The cookie that made the change stops working as well: this browser continues only with the
  // new one from the reply.
  for (const cookie of [robada.cookie, ana.cookie])
    expect((await pedir('GET', '/api/cuenta', undefined, { cookie })).estado).toBe(401)
  expect((await pedir('GET', '/api/cuenta', undefined, { cookie: cookieDe(cambio) })).estado).toBe(200)
  expect([(await entrar(CONTRASENA)).estado, (await entrar(nueva)).estado]).toEqual([401, 200])
})

test('quien no ha entrado no llega a ninguna cuenta', async () => {
  const { pedir } = await abrirServidor()
  for (const ruta of [
    'GET /cuenta',
    'PATCH /cuenta',
    'DELETE /cuenta',
    'POST /cuenta/contrasena',
    'POST /cuenta/invitar',
    'GET /cuenta/exportar',
    'POST /cuenta/plan',
  ]) {
    const [metodo = '', camino] = ruta.split(' ')
    // The route is passed as the message, so a failure says which one let the request through.
    expect(await pedir(metodo, `/api${camino}`), ruta).toMatchObject({
      estado: 401,
      cuerpo: { error: 'no_autenticado', mensaje: 'Entra en tu cuenta para continuar.' },
    })
  }
  // The list of plans is the exception: it can be read without signing in.
  expect((await pedir('GET', '/api/planes')).cuerpo).toEqual(PLANES)
})

test('los datos de la cuenta se cambian todos o ninguno', async () => {
  const { persona } = await abrirServidor()
  const ana = await persona('ana')
  const cambiar = async (datos?: object) => (await ana.pedir('PATCH', '/api/cuenta', datos)).cuerpo
  // A PATCH without a body changes nothing and returns the account, which serves as the starting
  // picture.
  const antes = await cambiar()
  // The name is valid and the use is not. The comparison with antes after these two failures shows
  // that the name wasn't saved on its own.
  expect((await cambiar({ nombre: 'Eva', uso: 'nada' })).mensaje).toBe('Elige para qué vas a usar Velmot.')
  expect((await cambiar({ nombre: 'Eva', bienvenidaHecha: 1 })).mensaje).toBe(
    '«bienvenidaHecha» debe ser sí o no.',
  )
  expect(await cambiar({})).toEqual(antes)
  const cambios = { nombre: 'Eva', uso: 'familia', bienvenidaHecha: true }
  // Role and plan are sent as well and ignored: the result differs from the start only in the
  // three permitted fields.
  expect(await cambiar({ ...cambios, rol: 'admin', plan: 'empresa' })).toEqual({ ...antes, ...cambios })
})

test('el plan se cambia, salvo el que es a medida', async () => {
  const { persona } = await abrirServidor()
  // Created first so that it gets the admin role; ana, created second, is an ordinary customer.
  const admin = await persona('admin')
  const ana = await persona('ana')
  const cambiar = async (datos: object, quien = ana) =>
    (await quien.pedir('POST', '/api/cuenta/plan', datos)).cuerpo
  expect((await cambiar({ plan: 'Pro' })).mensaje).toBe('Ese plan no existe.')
  // An explicit null is refused instead of being treated as a field left out.
  expect((await cambiar({ plan: 'pro', facturacion: null })).mensaje).toBe(
    'La facturación debe ser mensual o anual.',
  )
  // The tailored plan is refused to a customer but accepted for an administrator, using the same
  // request.
  expect((await cambiar({ plan: 'empresa' })).error).toBe('plan_a_medida')
  expect((await cambiar({ plan: 'empresa' }, admin)).plan).toBe('empresa')
  expect(await cambiar({ plan: 'pro', facturacion: 'anual' })).toMatchObject({
    plan: 'pro',
    facturacion: 'anual',
  })
})

// The setting must match exactly: a space or a capital makes it fall back to gratis.
test.each([
  ['pro', 'pro'],
  [' pro', 'gratis'],
  ['Pro', 'gratis'],
])('con VUPA_PLAN_LOCAL «%s» todas las cuentas tienen %s', async (ajuste, plan) => {
  vi.stubEnv('VUPA_PLAN_LOCAL', ajuste)
  const { persona, db, auth } = await abrirServidor()
  const ana = await persona('ana')
  expect((await ana.pedir('GET', '/api/cuenta')).cuerpo.plan).toBe(plan)
  // The setting changes the plan that is reported, not the stored one, so the account's own plan
  // is still there underneath.
  expect(db.usuarioPorId(ana.id)?.plan).toBe('gratis')
  // With no account the limit is 50 participants in all three rows, whatever the setting says.
  expect(auth?.limitesDe(null).participantes).toBe(50)
})

test('donde todas las cuentas tienen el mismo plan no se cambia, ni queda una factura', async () => {
  vi.stubEnv('VUPA_PLAN_LOCAL', 'gratis')
  const { persona, db } = await abrirServidor()
  const ana = await persona('ana')
  // Refused even though pro is a valid plan, and the two checks below confirm that neither an
  // invoice nor a stored change was left behind.
  expect(await ana.pedir('POST', '/api/cuenta/plan', { plan: 'pro' })).toMatchObject({
    estado: 409,
    cuerpo: { error: 'no_disponible', mensaje: 'En este Velmot todas las cuentas tienen el mismo plan.' },
  })
  expect((await ana.pedir('GET', '/api/cuenta/facturas')).cuerpo).toEqual([])
  expect(db.usuarioPorId(ana.id)?.plan).toBe('gratis')
})

test('quien borra su cuenta no deja nada', async () => {
  const { persona, db, gestor } = await abrirServidor()
  // Has to come first to be the only administrator, which the 409 below depends on.
  const admin = await persona('admin')
  const ana = await persona('ana')
  db.guardarPresentacion(presentacion('p'), ana.id)
  db.crearSesion(sesion('s', { propietario: ana.id }))
  // A live room as well as stored rows: deleting the account has to reach what is in memory too.
  const enDirecto = gestor.crear({ presentacionId: 'demo-vupa' }, { propietario: ana.id })
  const borrar = (quien: typeof ana, contrasena: string) =>
    quien.pedir('DELETE', '/api/cuenta', { contrasena })
  expect(await borrar(ana, 'mala')).toMatchObject({ estado: 403, cuerpo: { error: 'credenciales' } })
  // The password is right, so the refusal comes from being the only administrator left.
  expect(await borrar(admin, CONTRASENA)).toMatchObject({ estado: 409, cuerpo: { error: 'unica_admin' } })
  // Makes both accounts administrators directly in the database. Being one no longer prevents
  // ana's deletion, because another remains.
  db.db.exec(`UPDATE usuarios SET rol = 'admin'`)
  const borrada = await borrar(ana, CONTRASENA)
  expect(borrada).toMatchObject({ estado: 200, cuerpo: { ok: true } })
  expect(cookieDe(borrada)).toContain('Max-Age=0')
  expect(enDirecto.cerrada).toBe(true)
  expect((await ana.pedir('GET', '/api/cuenta')).estado).toBe(401)
  // The account, its presentation and its past session are each looked up by id, and all three
  // must be gone.
  expect([db.usuarioPorId(ana.id), db.obtenerPresentacion('p'), db.obtenerSesion('s')]).toEqual([
    null,
    null,
    null,
  ])
})
