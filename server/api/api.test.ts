/*
 * Exercises the API over HTTP against a server opened by each test, and looks at what a client
 * would see: status, error code, headers and cookies. The cases cover who may ask for what, the
 * limits on request bodies, the checks on origin and host, the reply to an unexpected failure and
 * the request limits of public mode. Several expectations depend on the order in which `crearApi`
 * registers its handlers, so a change of order there shows up here as a different status.
 */
import { once } from 'node:events'
import { connect } from 'node:net'
import { afterEach, describe, expect, test, vi } from 'vitest'
import { presentacion } from '../db/datos-de-prueba'
import { quiz } from '../sesiones/sala-de-prueba'
import { abrirServidor } from './servidor-de-prueba'

// The public address is read from the environment. Without this, a stub from one test would leave
// the servers of later tests in public mode.
afterEach(() => vi.unstubAllEnvs())

// The door stands before the final 404, so an unknown route such as /nada answers 401 to someone
// without an account, while the paths under /publico and /sesiones get as far as a plain 404.
describe('sin haber entrado', () => {
  test.each([
    ['GET', '/red', 200],
    ['HEAD', '/demo/', 200],
    ['GET', '/DEMO', 401],
    ['GET', '/presentaciones/demo-vupa', 200],
    ['GET', '/presentaciones/plantilla-repaso', 200],
    ['GET', '/presentaciones/nada', 401],
    ['GET', '/presentaciones?plantillas=true', 200],
    ['GET', '/presentaciones', 401],
    ['OPTIONS', '/presentaciones', 401],
    ['GET', '/presentaciones/demo-vupa/exportar', 401],
    ['GET', '/historial', 401],
    ['GET', '/nada', 401],
    ['GET', '/publico/nada', 404],
    ['GET', '/sesiones/000000', 404],
    ['GET', '/cuenta', 401],
    ['GET', '/cuenta/nada', 404],
  ])('%s %s contesta %i', async (metodo, ruta, estado) => {
    const { pedir } = await abrirServidor()
    expect(await pedir(metodo, `/api${ruta}`)).toMatchObject({
      estado,
      cabeceras: { 'cache-control': 'no-store' },
    })
  })
})

test('con cuenta, lo que no existe es 404 y las mayúsculas dan igual', async () => {
  const { persona } = await abrirServidor()
  const ana = await persona('ana')
  expect((await ana.pedir('GET', '/api/DEMO')).estado).toBe(200)
  expect((await ana.pedir('GET', '/api/presentaciones/nada')).cuerpo).toEqual({
    error: 'no_encontrada',
    mensaje: 'No encontramos esa presentación.',
  })
  // Both failures share the same error code; only `campo` tells an unknown route from a
  // presentation that is not there.
  expect((await ana.pedir('GET', '/api/nada')).cuerpo).toEqual({
    error: 'no_encontrada',
    mensaje: 'Esa ruta de la API no existe.',
    campo: 'ruta',
  })
})

// Without `auth` these routes are never registered, so the request falls through to the last 404
// handler.
test.each(['/planes', '/cuenta', '/admin/promos'])('sin cuentas no hay %s', async ruta => {
  const { pedir } = await abrirServidor({ sinAuth: true })
  expect((await pedir('GET', `/api${ruta}`)).estado).toBe(404)
})

const GRANDE = JSON.stringify({ titulo: 'a'.repeat(2_000_000) })

// Bad JSON gets 400 even from someone with no session, because the body is handled before the
// door. The letter é takes two bytes, so the first two rows weigh about 42,000 and 66,000 bytes:
// the lighter one is refused for its content with 413, the heavier one with 401. A bare string or
// number is valid JSON but is still refused as a body.
describe('el cuerpo se lee antes de mirar quién pide', () => {
  test.each([
    ['/promos/validar', JSON.stringify({ codigo: 'é'.repeat(21_000) }), {}, 413, 'demasiado_grande'],
    ['/promos/validar', JSON.stringify({ codigo: 'é'.repeat(33_000) }), {}, 401, 'no_autenticado'],
    ['/presentaciones', GRANDE, {}, 401, 'no_autenticado'],
    ['/carpetas', '{', {}, 400, 'json_invalido'],
    ['/presentaciones', '{', {}, 400, 'json_invalido'],
    ['/carpetas', '"texto"', {}, 400, 'json_invalido'],
    ['/presentaciones', '7', {}, 400, 'json_invalido'],
    ['/carpetas', '{}', { 'content-type': 'application/json; charset=latin1' }, 415, 'peticion_invalida'],
    ['/presentaciones', '{}', { 'content-encoding': 'gzip' }, 415, 'peticion_invalida'],
    ['/temas', '{}', { 'content-type': 'application/json; charset=latin1' }, 415, 'peticion_invalida'],
    ['/carpetas', '{}', { origin: 'http://ajeno.test' }, 403, 'origen_no_permitido'],
    ['/carpetas', '{}', { host: 'ajeno.test', origin: 'http://otro.test' }, 403, 'host_no_permitido'],
  ])('POST %s (%#)', async (ruta, cuerpo, cabeceras, estado, error) => {
    // In the last two rows the guards answer before the body matters. When both host and origin
    // are foreign, the host error wins because `protegerHost` is registered first.
    const { pedir } = await abrirServidor()
    expect(await pedir('POST', `/api${ruta}`, cuerpo, cabeceras)).toMatchObject({ estado, cuerpo: { error } })
  })
})

test('de quien tiene cuenta cabe más, pero nada que detenga a las salas', async () => {
  const ana = await (await abrirServidor()).persona('ana')
  const textos = (cuantos: number) =>
    JSON.stringify({ titulo: 'Larga', relleno: Array(cuantos).fill('a'.repeat(20_000)) })
  // Each row strains something different: total size (about 8.4 MB of numbers), depth of nesting,
  // number of objects, length of one text, and the sum of many texts. With texts of 20,000
  // letters, 101 of them make 2.02 million and are refused, while 90 make 1.8 million and are
  // stored.
  for (const [ruta, cuerpo, estado] of [
    ['/carpetas', GRANDE, 413],
    ['/presentaciones', `[${'1,'.repeat(4_200_000)}1]`, 413],
    ['/presentaciones', '['.repeat(200_001), 413],
    ['/presentaciones', `[${'{},'.repeat(200_000)}1]`, 413],
    ['/presentaciones', JSON.stringify({ titulo: 'a'.repeat(20_001) }), 413],
    ['/presentaciones', textos(101), 413],
    ['/presentaciones', textos(90), 201],
  ] as const) {
    const r = await ana.pedir('POST', `/api${ruta}`, cuerpo)
    // The label carries only the start of the body, enough to tell the rows apart without printing
    // megabytes.
    expect(r.estado, `${ruta} ${cuerpo.slice(0, 20)}`).toBe(estado)
  }
})

test.each([
  [{}, 200],
  [{ 'sec-fetch-site': 'same-origin' }, 200],
  [{ 'sec-fetch-site': 'none' }, 200],
  [{ 'sec-fetch-site': 'same-site' }, 403],
  [{ 'sec-fetch-site': 'cross-site' }, 403],
  // Con origen, manda el origen.
  [{ 'sec-fetch-site': 'cross-site', origin: '' }, 200],
  [{ 'sec-fetch-site': 'same-origin', origin: 'null' }, 403],
])('lo que cambia algo viene de nuestras páginas: con %j, %i', async (cabeceras, estado) => {
  // A request with no origin data passes, and so does `none`, which browsers send for navigation
  // started by the user. A sibling subdomain (`same-site`) is refused just like a foreign site.
  const { pedir } = await abrirServidor()
  expect((await pedir('POST', '/api/cuenta/salir', undefined, cabeceras)).estado).toBe(estado)
})

test.each([
  [{}, 'Ponle un nombre a la carpeta.'],
  ['', 'Ponle un nombre a la carpeta.'],
  [undefined, 'Faltan los datos de la carpeta.'],
])('un cuerpo vacío no es lo mismo que ninguno (%#)', async (cuerpo, mensaje) => {
  const { pedir } = await abrirServidor({ sinAuth: true })
  // An empty object gets as far as the check on the name; a request with no body stops earlier,
  // with a different message.
  expect((await pedir('POST', '/api/carpetas', cuerpo)).cuerpo.mensaje).toBe(mensaje)
})

test('un fallo que nadie esperaba se apunta con su ruta, sin el token, y no cuenta nada', async () => {
  const consola = vi.spyOn(console, 'error').mockImplementation(() => {})
  const { pedir, db } = await abrirServidor({ sinAuth: true })
  const fallo = new Error('el disco dice cosas')
  // Replaces one database method on this server's own instance, so that a failure nobody planned
  // for comes up through a real route.
  db.sesionPorEnlace = () => {
    throw fallo
  }
  expect(await pedir('GET', '/api/publico/resultados/un-token')).toMatchObject({
    estado: 500,
    cuerpo: { error: 'error_interno', mensaje: 'Algo ha fallado en Velmot. Inténtalo de nuevo.' },
  })
  // The log holds the route pattern with `:token` and the original error; the client gets neither
  // that error's text nor any detail.
  expect(consola).toHaveBeenCalledWith('[Velmot] Error en la API, en GET /publico/resultados/:token:', fallo)
  consola.mockRestore()
})

test('entre muchas peticiones a la vez pasan las salas', async () => {
  const { direccion, db } = await abrirServidor({ sinAuth: true })
  let seguidas = 0
  let mas = 0
  // Each listing holds the thread for 10 ms and adds to `seguidas`, which the interval below sets
  // back to zero whenever timers get to run. So `mas` is the longest run of listings with no pause
  // for anything else.
  db.listarPresentaciones = () => {
    mas = Math.max(mas, ++seguidas)
    const fin = performance.now() + 10
    while (performance.now() < fin);
    return (function* () {})()
  }
  const vueltas = setInterval(() => {
    seguidas = 0
  })
  const { host, port } = new URL(direccion)
  // Raw sockets that stay open, so the second round can send its 50 requests together over
  // connections already accepted.
  const conexiones = Array.from({ length: 50 }, () => connect(Number(port), '127.0.0.1'))
  const pedir = (ruta: string) =>
    Promise.all(
      conexiones.map(c => {
        c.write(`GET /api/${ruta} HTTP/1.1\r\nHost: ${host}\r\n\r\n`)
        return once(c, 'data')
      }),
    )
  // Las conexiones nuevas entran de una en una: a la vez solo piden las que ya están abiertas.
  await pedir('salud')
  await pedir('presentaciones')
  clearInterval(vueltas)
  for (const c of conexiones) c.destroy()
  expect(mas).toBeLessThan(4)
})

test('en una red local no hay proxy: lo que se diga de su parte no cuenta', async () => {
  const { pedir } = await abrirServidor()
  const reenviada = { 'x-forwarded-for': '1.1.1.1', 'x-forwarded-proto': 'https' }
  const salir = async (cabeceras = {}) =>
    pedir('POST', '/api/cuenta/salir', undefined, { ...reenviada, ...cabeceras })
  // The forwarded protocol says HTTPS, yet the cookie comes without `Secure`. Below, a forwarded
  // host that matches the foreign origin does not get it accepted either.
  expect((await salir()).cabeceras['set-cookie']).toEqual([expect.not.stringContaining('Secure')])
  const ajena = { origin: 'http://ajeno.test', 'x-forwarded-host': 'ajeno.test' }
  expect((await salir(ajena)).estado).toBe(403)
})

test('en una red local, la pantalla de quien presenta no se frena', async () => {
  const { pedir } = await abrirServidor()
  // One more request than the 20 that public mode allows; all of them reach validation and get
  // 400.
  for (let i = 0; i < 21; i++) expect((await pedir('POST', '/api/cuenta/restablecer', {})).estado).toBe(400)
})

describe('en modo público', () => {
  const host = 'velmot.test'
  // The first forwarded address is the same for everybody and only the last one varies, so
  // separate limits for two visitors show that the last one is what counts.
  const desde = (ip: string) => ({ host, 'x-forwarded-for': `9.9.9.9, ${ip}`, 'x-forwarded-proto': 'https' })

  test('cada dirección tiene sus límites, y una respuesta que lo dice', async () => {
    vi.stubEnv('VUPA_URL_PUBLICA', `https://${host}`)
    const { pedir } = await abrirServidor()
    const restablecer = (ip: string) => pedir('POST', '/api/cuenta/restablecer', {}, desde(ip))
    for (let i = 0; i < 20; i++) expect((await restablecer('1.1.1.1')).estado).toBe(400)
    const { cuerpo, cabeceras } = await restablecer('1.1.1.1')
    expect(cuerpo).toEqual({
      error: 'demasiados_intentos',
      mensaje: 'Demasiadas peticiones seguidas. Espera un poco y vuelve a intentarlo.',
    })
    // Fifteen minutes in seconds, less up to ten that may have passed since the first request.
    expect(cabeceras['retry-after']).toMatch(/^(900|89\d)$/)
    expect((await restablecer('2.2.2.2')).estado).toBe(400)
  })

  test('una sala entera pregunta a la vez por su código, y por uno que ya no existe; quien prueba muchos, espera', async () => {
    vi.stubEnv('VUPA_URL_PUBLICA', `https://${host}`)
    const { pedir, db, gestor } = await abrirServidor()
    db.guardarPresentacion(presentacion('p', { diapositivas: [quiz('uno')] }))
    const { pin } = gestor.crear({ presentacionId: 'p' })
    /** Cuántas de setecientas preguntas a la vez contestan eso. */
    async function contar(codigo: (i: number) => string, estado: number) {
      const preguntas = Array.from({ length: 700 }, (_, i) =>
        pedir('GET', `/api/sesiones/${codigo(i)}`, undefined, desde('1.1.1.1')),
      )
      return (await Promise.all(preguntas)).filter(r => r.estado === estado).length
    }
    // Repeating one missing code 700 times spends a single attempt, and asking for a live code
    // spends none. Then come 700 different missing codes, 000100 to 000799: with 000000 already
    // counted, 599 more reach the limit of 600. From there even the valid code answers 429.
    expect(await contar(() => '000000', 404)).toBe(700)
    expect(await contar(() => pin, 200)).toBe(700)
    expect(await contar(i => `000${100 + i}`, 404)).toBe(599)
    expect(await contar(() => pin, 429)).toBe(700)
  })

  test('los códigos promocionales que no existen cuentan una vez, se prueben donde se prueben', async () => {
    vi.stubEnv('VUPA_URL_PUBLICA', `https://${host}`)
    const { pedir, persona } = await abrirServidor()
    const [ana, leo] = [await persona('ana'), await persona('leo')]
    const probar = async (codigo: string, cookie = '', ruta = '/promos/validar') => {
      // The code travels under both names, so the same body works for either route.
      const cuerpo = { codigo, plan: 'pro', promo: codigo }
      const r = await pedir('POST', `/api${ruta}`, cuerpo, { ...desde('1.1.1.1'), cookie })
      return r.cuerpo.error
    }
    // 59 codes tried on two routes count as 59, not 118. The next one, ana59, is the sixtieth and
    // the last that this account gets.
    for (let i = 0; i < 59; i++)
      for (const ruta of ['/promos/validar', '/cuenta/plan'])
        expect(await probar(`ana${i}`, ana.cookie, ruta)).toBe('promo_no_existe')
    expect(await probar('ana59', ana.cookie)).toBe('promo_no_existe')
    for (const ruta of ['/promos/validar', '/cuenta/plan'])
      expect(await probar('otro', ana.cookie, ruta)).toBe('demasiados_intentos')
    expect(await probar('otro', leo.cookie)).toBe('promo_no_existe')
    // The address has its own, wider count: ana's 60 codes, leo's one and these 239 make 300.
    // After that a code already tried is refused too.
    for (let i = 61; i < 300; i++) expect(await probar(`nadie${i}`)).toBe('promo_no_existe')
    expect(await probar('otro')).toBe('demasiados_intentos')
  })

  test('el proxy dice que es HTTPS, y el navegador no vuelve a otra cosa', async () => {
    vi.stubEnv('VUPA_URL_PUBLICA', `https://${host}`)
    const { pedir } = await abrirServidor()
    const segura = await pedir('GET', '/api/red', undefined, desde('1.1.1.1'))
    expect(segura.cabeceras['strict-transport-security']).toBe('max-age=15552000')
    // The same public host, but with no word from the proxy that the connection was HTTPS.
    const clara = await pedir('GET', '/api/red', undefined, { host })
    expect(clara.cabeceras).not.toHaveProperty('strict-transport-security')
    // In public mode a request for any other host is refused, except the health route, which still
    // answers.
    expect((await pedir('GET', '/api/red')).estado).toBe(403)
    expect((await pedir('GET', '/api/salud')).estado).toBe(200)
  })
})
