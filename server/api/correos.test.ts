/** Las rutas que mandan correos, con un servicio de correo de verdad y sin él. */
import express from 'express'
import { afterEach, expect, test, vi } from 'vitest'
import { abrirBuzon } from '../cuentas/buzon-de-prueba'
import { peticionesA, servir } from './peticiones-de-prueba'
import { abrirServidor, CONTRASENA } from './servidor-de-prueba'

// Environment variables and the clock are global, so both are restored to keep one test from
// affecting the next.
afterEach(() => {
  vi.unstubAllEnvs()
  vi.useRealTimers()
})

const HORA = 60 * 60_000
/**
 * Only the date and performance clocks are faked, so real timeouts keep running and HTTP requests
 * can finish. Successive jumps add up because Date.now() already returns the moved time.
 */
const saltar = (ms: number) => vi.useFakeTimers({ toFake: ['Date', 'performance'], now: Date.now() + ms })
const NUEVA = 'otra contraseña larga'

type Servidor = Awaited<ReturnType<typeof abrirServidor>>
/** Como llega una petición a través del proxy de delante. */
const conProxy =
  ({ pedir }: Servidor, cookie = '') =>
  async (ruta: string, cuerpo: object) => {
    const r = await pedir('POST', `/api/cuenta/${ruta}`, cuerpo, { host: 'velmot.test', cookie })
    return r.cuerpo
  }

// Without a public address, the recovery link is returned in the reply itself, so the test fixes
// who may see it: only a direct request from the same machine, and only for an account that
// exists.
test('en una red local, el enlace es para quien está delante del ordenador', async () => {
  const { api, pedir, persona } = await abrirServidor()
  const ana = await persona('ana')
  const recuperar = async (correo: string) =>
    (await pedir('POST', '/api/cuenta/recuperar', { correo })).cuerpo
  expect((await recuperar('ana')).mensaje).toBe('Ese correo no parece válido.')
  expect(await recuperar('nadie@correo.es')).toEqual({ ok: true })

  // El mismo servidor, visto desde otro sitio.
  let ip = '203.0.113.7'
  // Wraps the same api behind a middleware that replaces the socket's address, so the origin can
  // change between requests without starting another server.
  const puerta = express()
    .use((req, _res, seguir) => {
      // The property is configurable so that it can be defined again when a connection is reused.
      Object.defineProperty(req.socket, 'remoteAddress', { value: ip, configurable: true })
      seguir()
    })
    .use('/api', api)
  const pedirDesde = peticionesA(await servir(puerta))
  const desde = async (cabeceras = {}) =>
    (await pedirDesde('POST', '/api/cuenta/recuperar', { correo: ana.correo }, cabeceras)).cuerpo
  expect(await desde()).toEqual({ ok: true })
  ip = '127.0.0.1'
  expect(await desde()).toHaveProperty('enlaceLocal')
  // A loopback connection that carries a forwarded address came through a proxy, so it must not
  // receive the link.
  expect(await desde({ 'x-forwarded-for': '203.0.113.7' })).toEqual({ ok: true })

  // Two links in a row: asking for the second must cancel the first, as checked below.
  const { enlaceLocal: viejo } = await recuperar(ana.correo)
  const { enlaceLocal } = await recuperar(ana.correo)
  expect(enlaceLocal).toMatch(/^\/restablecer\/[\w-]{43}$/)
  // Splitting "/restablecer/abc" on the slash gives an empty string, "restablecer" and "abc", so
  // index 2 is the token.
  const restablecer = async (enlace: string, nueva: string) =>
    (await pedir('POST', '/api/cuenta/restablecer', { token: enlace.split('/')[2], nueva })).cuerpo
  // Five wrong passwords are enough to hold back sign-in, so the 200 obtained later with the new
  // password also shows that resetting lifts that brake.
  for (let i = 0; i < 5; i++)
    await pedir('POST', '/api/cuenta/entrar', { correo: ana.correo, contrasena: 'x' })
  // Una contraseña que no vale no gasta el enlace.
  expect((await restablecer(enlaceLocal, 'corta')).error).toBe('datos_invalidos')
  expect((await restablecer(viejo, NUEVA)).error).toBe('token_invalido')
  expect(await restablecer(enlaceLocal, NUEVA)).toEqual({ ok: true })
  expect((await restablecer(enlaceLocal, NUEVA)).error).toBe('token_invalido')

  // Recovering the password also closes the sessions that were already open.
  expect((await ana.pedir('GET', '/api/cuenta')).estado).toBe(401)
  const entrar = async (contrasena: string) =>
    (await pedir('POST', '/api/cuenta/entrar', { correo: ana.correo, contrasena })).estado
  expect([await entrar(CONTRASENA), await entrar(NUEVA)]).toEqual([401, 200])

  const { enlaceLocal: tarde } = await recuperar(ana.correo)
  // Half an hour is the exact lifetime: at that moment the link has already expired.
  saltar(HORA / 2)
  expect((await restablecer(tarde, NUEVA)).error).toBe('token_invalido')
})

test('con dirección pública, el enlace llega por correo y la respuesta nunca dice nada', async () => {
  const servidor = await abrirServidor()
  const ana = await servidor.persona('ana')
  // The trailing slash is deliberate; the link matched further down must have a single slash after
  // the host.
  vi.stubEnv('VUPA_URL_PUBLICA', 'https://velmot.test/')
  const pedir = conProxy(servidor)
  const recuperar = (correo = ana.correo) => pedir('recuperar', { correo })
  // No mailbox is open yet, and the reply is still the usual one, so a missing mail service
  // doesn't show.
  expect(await recuperar()).toEqual({ ok: true })

  const { cartas } = await abrirBuzon()
  expect(await recuperar('nadie@correo.es')).toEqual({ ok: true })
  // Four more requests get the same reply, but only three letters go out: the limit per account is
  // applied silently.
  for (let i = 0; i < 4; i++) expect(await recuperar()).toEqual({ ok: true })
  await vi.waitFor(() => expect(cartas).toHaveLength(3))
  // En un taller lo piden sesenta, todos desde la misma dirección.
  for (let i = 6; i < 60; i++) expect(await recuperar('nadie@correo.es')).toEqual({ ok: true })
  // Six requests came before the loop and 54 inside it, so this is the sixty-first from the same
  // address and the first to be refused.
  expect((await recuperar('nadie@correo.es')).error).toBe('demasiados_intentos')
  saltar(HORA)
  await recuperar()
  // Exactly four letters in total also confirms that no extra one arrived late from the earlier
  // batch.
  await vi.waitFor(() => expect(cartas).toHaveLength(4))
  expect(cartas[3]).toMatchObject({ to: [ana.correo], subject: 'Cambia tu contraseña de Velmot' })
  // The m flag makes the link match only when it stands on a line of its own in the letter.
  const token = /^https:\/\/velmot\.test\/restablecer\/([\w-]{43})$/m.exec(cartas[3]?.text ?? '')?.[1]
  expect(await pedir('restablecer', { token, nueva: NUEVA })).toEqual({ ok: true })
})

test('se invita por correo a quien sea, menos a una misma, y cincuenta veces al día', async () => {
  const servidor = await abrirServidor()
  const ana = await servidor.persona('ana')
  // Generates p0, p1 and so on; desde moves the first number.
  const correos = (n: number, desde = 0) => Array.from({ length: n }, (_, i) => `p${desde + i}@correo.es`)
  const pedir = conProxy(servidor, ana.cookie)
  const { cartas } = await abrirBuzon()
  // A mailbox is open, but there is no public address to build links with yet, so the invitation
  // is still refused.
  expect((await ana.pedir('POST', '/api/cuenta/invitar', { correos: correos(1) })).cuerpo).toEqual({
    error: 'sin_correo',
    mensaje: 'Este Velmot no envía correos: copia el enlace y compártelo tú.',
  })

  vi.stubEnv('VUPA_URL_PUBLICA', 'https://velmot.test')
  // A jump of zero freezes the clock, so the day's invitations share one instant and the 24-hour
  // jump later expires them together.
  saltar(0)
  const invitar = (lista: unknown, idioma?: string) => pedir('invitar', { correos: lista, idioma })
  for (const mala of [[], 'p@correo.es', ['p@correo.es', 'sin arroba'], [7], correos(11)])
    expect((await invitar(mala)).mensaje).toBe('Escribe entre 1 y 10 correos válidos.')
  // Eleven entries pass here although correos(11) was refused, because the last repeats p0 once
  // trimmed and lowercased. The sender's own address gets no letter, which leaves nine.
  expect(await invitar([...correos(9), ana.correo, ' P0@correo.es'], 'es')).toEqual({ enviados: 9 })
  expect(cartas.map(c => c.to[0]).sort()).toEqual(correos(9))
  expect(cartas[0]).toMatchObject({
    subject: 'ana te invita a Velmot',
    text: expect.stringContaining('\nhttps://velmot.test/registro\n'),
  })
  for (const n of [10, 10, 10, 5]) expect(await invitar(correos(n))).toEqual({ enviados: n })
  expect(cartas.at(-1)?.text).toContain('\nhttps://velmot.test/en/registro\n')
  // A list larger than what remains is refused whole, not sent in part. The refusal doesn't spend
  // anything either, since the five that follow still go out.
  expect((await invitar(correos(6))).error).toBe('demasiadas_invitaciones')
  expect(await invitar(correos(5))).toEqual({ enviados: 5 })
  expect((await invitar(correos(1))).error).toBe('demasiadas_invitaciones')
  saltar(24 * HORA)
  expect(await invitar(correos(1))).toEqual({ enviados: 1 })

  // Con otras cuentas, desde la misma dirección, hasta doscientas.
  const enviados = []
  // Four accounts send five lists of ten, so none exceeds its own fifty. One letter already went
  // out after the jump, so nineteen lists bring the address to 191 and the twentieth would make
  // 201, over the shared two hundred.
  for (const nombre of ['leo', 'eva', 'noa', 'teo']) {
    const otra = conProxy(servidor, (await servidor.persona(nombre)).cookie)
    for (let i = 0; i < 5; i++) enviados.push((await otra('invitar', { correos: correos(10) })).enviados)
  }
  expect(enviados).toEqual([...Array(19).fill(10), undefined])
})
