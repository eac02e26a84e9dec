/** Por dónde se llega a un servidor: desde internet, detrás de un proxy, o en una red local con certificado. */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { io } from 'socket.io-client'
import { expect, onTestFinished, test } from 'vitest'
import { navegadorEn } from '../server/api/peticiones-de-prueba'
import { Pantalla } from '../server/sesiones/pantallas-de-prueba'
import { crearCertificado } from './certificado'
import { abrirProxy } from './proxy'
import { arrancar } from './servidor'

const certificado = crearCertificado()
/**
 * The certificate acts as its own authority: clients are given it as the one to trust and go on
 * verifying the connection.
 */
const ca = certificado.cert

const ANA = { nombre: 'Ana', correo: 'ana@correo.es', contrasena: 'una clave larga', aceptaTerminos: true }

/** Un servidor con su proxy delante. */
async function publicar(opciones: Parameters<typeof abrirProxy>[0]) {
  // The proxy opens first because the server must know its public address when it starts. The
  // server's port is known only afterwards, so destino is filled in last, before any request is
  // made.
  const proxy = await abrirProxy(opciones)
  onTestFinished(proxy.cerrar)
  const { direccion } = proxy
  // The public address is passed with a final slash, and the tests expect it back without one.
  const { dicho, base, cerrar } = await arrancar({
    VUPA_URL_PUBLICA: `${direccion}/`,
    VUPA_ADMIN_CORREO: ANA.correo,
  })
  onTestFinished(cerrar)
  proxy.destino = Number(new URL(base).port)
  return { proxy, direccion, dicho, base }
}

test.each([
  ['con certificado', { certificado }],
  ['sin él, que llama al servidor por su nombre interno', { cambiaHost: true }],
])('detrás de un proxy %s se es su dirección pública, y ninguna otra', async (_, opciones) => {
  const { direccion, dicho, base } = await publicar(opciones)
  expect(dicho).toContain(`Velmot listo en ${direccion} (`)
  // Both rows share the same checks; the address decides whether Secure and the strict transport
  // header must be there or must not.
  const conHttps = direccion.startsWith('https')

  // Por HTTP.
  const ana = navegadorEn(direccion, { ca, servername: 'localhost' })
  expect((await ana.pedir('GET', '/api/red')).cuerpo).toMatchObject({ base: direccion, publica: true })
  // La web no promete que los datos se quedan en el ordenador de quien lee.
  expect((await ana.pedir('GET', '/registro')).cuerpo).not.toContain('vive solo en este ordenador')
  // The foreign origin is tried first with the same data. The 201 that follows shows that the
  // refusal left no account behind.
  const registrar = (origin: string) => ana.pedir('POST', '/api/cuenta/registro', ANA, { origin })
  expect((await registrar('https://ajeno.test')).cuerpo.error).toBe('origen_no_permitido')
  const { estado, cabeceras } = await registrar(direccion)
  expect(estado).toBe(201)
  expect(cabeceras['set-cookie']?.[0]?.endsWith('; Secure')).toBe(conHttps)
  expect('strict-transport-security' in cabeceras).toBe(conHttps)
  expect((await ana.pedir('GET', '/api/cuenta')).cuerpo.correo).toBe(ANA.correo)
  const ajeno = await ana.pedir('GET', '/api/red', undefined, { host: 'ajeno.test' })
  // Goes straight to the server's own port, past the proxy. That host isn't the public address
  // either, so it is refused like the foreign one.
  const sinProxy = await navegadorEn(base).pedir('GET', '/api/red')
  for (const r of [ajeno, sinProxy]) expect(r.cuerpo.error).toBe('host_no_permitido')
  // Los proxys guardan una conexión sin uso hasta dos minutos; aquí dura más.
  expect(sinProxy.cabeceras['keep-alive']).toBe('timeout=180')

  // En tiempo real, con los dos transportes.
  for (const transports of [['websocket'], ['polling', 'websocket']]) {
    const conectar = (origin: string) =>
      new Pantalla(io(direccion, { ca, transports, forceNew: true, extraHeaders: { origin } }))
    const presenta = conectar(direccion)
    const sala = await presenta.pedir('presentador:crear', { presentacionId: 'demo-vupa' })
    // If the room wasn't opened, pin is false and the address expected below can't match.
    const pin = sala.ok && sala.pin
    await expect.poll(() => presenta.vista).toMatchObject({ urlUnirse: `${direccion}/j/${pin}` })
    expect(await conectar(direccion).pedir('participante:unirse', { pin, apodo: 'Leo' })).toMatchObject({
      ok: true,
    })
    const { socket } = conectar('https://ajeno.test')
    // Waits for the refusal itself: if the foreign origin were let in, this promise would never
    // resolve and the test would time out. Disconnecting then stops the client from retrying.
    await new Promise(resolver => socket.once('connect_error', resolver))
    socket.disconnect()
  }
})

test('cada visita gasta lo suyo, diga lo que diga de dónde viene', async () => {
  const { proxy, direccion } = await publicar({})

  // Each call claims a different origin in its header. If the server believed it, every attempt
  // would look like a new visitor and the limit would never be reached. The empty body is what
  // gives the 400.
  const restablecer = async (i: number) => {
    const inventada = { 'x-forwarded-for': `10.0.0.${i}` }
    return (await navegadorEn(direccion).pedir('POST', '/api/cuenta/restablecer', {}, inventada)).estado
  }
  // Opens rooms one after another, changing to a new connection every 30. For 301 that makes ten
  // full screens and an eleventh with a single request, so the limit that appears belongs to the
  // visitor and not to the connection.
  const abrirSalas = async (cuantas: number) => {
    const acuses = []
    while (acuses.length < cuantas) {
      const pantalla = new Pantalla(io(direccion, { forceNew: true }))
      // Una sola pantalla no puede pedir muchas seguidas.
      for (let i = 0; i < 30 && acuses.length < cuantas; i++)
        acuses.push(await pantalla.pedir('presentador:crear', { presentacionId: 'demo-vupa' }))
      pantalla.socket.disconnect()
    }
    return acuses.map(a => (a.ok ? 'abierta' : a.error))
  }
  for (let i = 0; i < 20; i++) expect(await restablecer(i)).toBe(400)
  expect(await restablecer(20)).toBe(429)
  // The last two answers mark the exact edge: room 300 opens and 301 is refused.
  expect((await abrirSalas(301)).slice(-2)).toEqual(['abierta', 'demasiado_rapido'])
  // Now it is the proxy that reports another visitor, and both allowances start afresh. The header
  // invented for attempt 0 is repeated, so it can't be what makes the difference.
  proxy.visitante = '203.0.113.2'
  expect(await restablecer(0)).toBe(400)
  expect(await abrirSalas(1)).toEqual(['abierta'])
})

test('con certificado propio, en una red local todo va cifrado', async () => {
  const carpeta = mkdtempSync(join(tmpdir(), 'velmot-'))
  onTestFinished(() => rmSync(carpeta, { recursive: true }))
  // The constants carry the names of the environment variables, so they can be passed to arrancar
  // as they are.
  const [VUPA_CERT, VUPA_KEY] = [join(carpeta, 'cert.pem'), join(carpeta, 'clave.pem')]
  writeFileSync(VUPA_CERT, certificado.cert)
  writeFileSync(VUPA_KEY, certificado.key)
  const { dicho, base, cerrar } = await arrancar({ VUPA_CERT, VUPA_KEY })
  onTestFinished(cerrar)
  expect(base).toMatch(/^https:/)
  expect(dicho).toContain('HTTPS activo (VUPA_CERT / VUPA_KEY)')
  const ana = navegadorEn(base, { ca })
  const { estado, cabeceras } = await ana.pedir('POST', '/api/cuenta/registro', ANA, { origin: base })
  expect([estado, cabeceras['set-cookie']]).toEqual([201, [expect.stringMatching(/; Secure$/)]])
  // The proxied HTTPS case above does send this header; with a local certificate it must stay out.
  expect(cabeceras).not.toHaveProperty('strict-transport-security')
  expect((await ana.pedir('GET', '/api/red')).cuerpo.base).toMatch(/^https:/)
  // En la pantalla grande la dirección sale sin «https://», y así la teclean.
  const sinCifrar = await fetch(`${base.replace('https', 'http')}/unirse?a=1`, { redirect: 'manual' })
  expect([sinCifrar.status, sinCifrar.headers.get('location')]).toEqual([307, `${base}/unirse?a=1`])
  const sala = new Pantalla(io(base, { ca })).pedir('presentador:crear', { presentacionId: 'demo-vupa' })
  expect(await sala).toMatchObject({ ok: true })
})
