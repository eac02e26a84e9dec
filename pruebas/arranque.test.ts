/** El servidor construido, arrancado como lo arranca cualquiera. */
import type { ChildProcess } from 'node:child_process'
import { once } from 'node:events'
import { join } from 'node:path'
import { text } from 'node:stream/consumers'
import { afterEach, expect, test } from 'vitest'
import { arrancar, escuchar, rutaNueva } from './servidor'

const VUPA_DB = rutaNueva()
let proceso: ChildProcess
afterEach(() => void proceso.kill('SIGKILL'))

function listo(entorno: Record<string, string> = {}) {
  proceso = arrancar({ VUPA_DB, ...entorno })
  return escuchar(proceso)
}

test('dice dónde está, sirve páginas y API, y acaba en cuanto se le pide', async () => {
  const { dicho, base } = await listo()
  expect(dicho).toContain('🎈 Velmot listo\n')
  expect(dicho).toContain(VUPA_DB)
  expect(await (await fetch(`${base}/api/salud`)).json()).toEqual({ ok: true })
  const pagina = await fetch(`${base}/unirse`)
  const html = await pagina.text()
  expect(pagina.headers.get('x-content-type-options')).toBe('nosniff')
  expect(pagina.headers.get('x-powered-by')).toBeNull()
  const archivo = await fetch(base + /\/_next\/static\/[^"]+\.js/.exec(html)?.[0])
  expect(archivo.headers.get('content-encoding')).toBe('gzip')
  expect(archivo.headers.get('cache-control')).toContain('immutable')
  // Quien no ha entrado en su cuenta ve la demo y nada más.
  const estados = ['/presentar/demo-vupa', '/app', '/api/demo', '/api/presentaciones'].map(
    async ruta => (await fetch(base + ruta, { redirect: 'manual' })).status,
  )
  expect(await Promise.all(estados)).toEqual([200, 302, 200, 401])
  proceso.kill('SIGTERM')
  expect(await once(proceso, 'exit')).toEqual([0, null])
})

test('en una instalación de prueba los buscadores no guardan nada', async () => {
  const { base } = await listo({ VUPA_ENTORNO: 'prueba', VUPA_URL_PUBLICA: 'https://velmot.test' })
  const robots = await fetch(`${base}/robots.txt`)
  expect(await robots.text()).toBe('User-agent: *\nDisallow: /\n')
  for (const ruta of ['/unirse', '/api/red', '/robots.txt'])
    expect((await fetch(base + ruta)).headers.get('x-robots-tag')).toBe('noindex, nofollow')
})

test.each([
  [{ PORT: 'ocho' }, 'PORT no es un puerto: «ocho».'],
  [{ VUPA_DB: join(process.execPath, 'vupa.db') }, 'No se pudo abrir la base de datos'],
  [{ VUPA_DB: process.execPath }, 'No se pudo abrir la base de datos'],
  [{ VUPA_CERT: 'nada', VUPA_KEY: 'nada' }, 'No se pudo leer el certificado HTTPS (VUPA_CERT / VUPA_KEY): '],
  [{ VUPA_ZONA_HORARIA: 'Luna' }, 'VUPA_ZONA_HORARIA no es una zona horaria: «Luna».'],
])('con un ajuste malo no arranca, y lo explica en una frase: %j', async (entorno, frase) => {
  proceso = arrancar({ VUPA_DB, ...entorno })
  const [dicho, [codigo]] = await Promise.all([
    text(proceso.stderr as NodeJS.ReadableStream),
    once(proceso, 'exit'),
  ])
  expect(codigo).toBe(1)
  expect(dicho.trim().split('\n')).toEqual([expect.stringContaining(`✖ ${frase}`)])
})
