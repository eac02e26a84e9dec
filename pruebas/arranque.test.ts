/** El servidor construido, arrancado como lo arranca cualquiera. */
import { type ChildProcess, spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdtempSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { text } from 'node:stream/consumers'
import { afterEach, expect, test } from 'vitest'

const datos = join(mkdtempSync(join(tmpdir(), 'velmot-')), 'sub', 'vupa.db')
let proceso: ChildProcess
afterEach(() => void proceso.kill('SIGKILL'))

function arrancar(entorno: Record<string, string>) {
  proceso = spawn(process.execPath, [join('dist', 'servidor.mjs')], {
    env: { ...process.env, NODE_ENV: 'production', PORT: '0', VUPA_DB: datos, ...entorno },
    stdio: ['ignore', 'pipe', 'pipe'],
  })
  return proceso
}

/** Lo que dice hasta estar listo, y en qué puerto escucha. */
async function listo(entorno: Record<string, string> = {}) {
  let dicho = ''
  for await (const trozo of arrancar(entorno).stdout ?? []) {
    dicho += trozo
    const puerto = /(?:localhost:|puerto interno )(\d+)/.exec(dicho)?.[1]
    if (puerto && dicho.includes(datos)) return { dicho, base: `http://localhost:${puerto}` }
  }
  throw new Error(`No ha arrancado: ${dicho}`)
}

test('dice dónde está, sirve páginas y API, y acaba en cuanto se le pide', async () => {
  const { dicho, base } = await listo()
  expect(dicho).toContain('🎈 Velmot listo\n')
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
  const { stderr } = arrancar(entorno)
  const [dicho, [codigo]] = await Promise.all([text(stderr as NodeJS.ReadableStream), once(proceso, 'exit')])
  expect(codigo).toBe(1)
  expect(dicho.trim().split('\n')).toEqual([expect.stringContaining(`✖ ${frase}`)])
})
