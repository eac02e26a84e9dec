import { createHash } from 'node:crypto'
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import express from 'express'
import { expect, onTestFinished, test, vi } from 'vitest'
import { peticionesA, servir } from '../api/peticiones-de-prueba'
import { leerArchivos, servirArchivos, servirMoviles } from './estaticos'

test('los archivos construidos salen comprimidos a quien lo entiende, y no se sale de su carpeta', async () => {
  const carpeta = mkdtempSync(join(tmpdir(), 'estaticos-'))
  onTestFinished(() => rmSync(carpeta, { recursive: true }))
  const estaticos = join(carpeta, 'static')
  mkdirSync(join(estaticos, 'chunks'), { recursive: true })
  writeFileSync(join(estaticos, 'chunks', 'a.js'), 'let a')
  writeFileSync(join(estaticos, 'chunks', 'a.js.gz'), gzipSync('let a'))
  writeFileSync(join(carpeta, 'clave.js'), 'secreto')
  const direccion = await servir(express().use(servirArchivos(new Map(leerArchivos('/static', estaticos)))))

  for (const [acepta, llega] of [
    ['gzip', 'gzip'],
    ['identity', null],
  ] as const) {
    const r = await fetch(`${direccion}/static/chunks/a.js`, { headers: { 'accept-encoding': acepta } })
    expect(r.headers.get('content-encoding')).toBe(llega)
    expect(r.headers.get('content-type')).toMatch(/javascript/)
    expect(await r.text()).toBe('let a')
  }
  // `fetch` resolvería los puntos antes de pedir.
  const pedir = peticionesA(direccion)
  for (const ruta of ['chunks', 'no.js', '../clave.js', '%2e%2e/clave.js'])
    expect((await pedir('GET', `/static/${ruta}`)).estado, ruta).toBe(404)
})

test('lo que sale de la memoria lleva las cabeceras de todo lo demás', async () => {
  vi.stubEnv('VUPA_ENTORNO', 'prueba')
  vi.stubEnv('VUPA_URL_PUBLICA', 'https://velmot.example')
  onTestFinished(() => void vi.unstubAllEnvs())
  const archivos = new Map(['/favicon.ico', '/icon.svg'].map(ruta => [ruta, Buffer.from('x')]))
  const pedir = peticionesA(await servir(express().use(servirArchivos(archivos))))
  const cabeceras = async (ruta: string, protocolo: string) =>
    (await pedir('GET', ruta, undefined, { 'x-forwarded-proto': protocolo })).cabeceras
  expect(await cabeceras('/favicon.ico', 'https')).toMatchObject({
    'content-type': 'image/x-icon',
    'cache-control': 'public, max-age=0, must-revalidate',
    'x-robots-tag': 'noindex, nofollow',
    'strict-transport-security': 'max-age=15552000',
    'x-content-type-options': 'nosniff',
  })
  expect(await cabeceras('/icon.svg', 'http')).not.toHaveProperty('strict-transport-security')
})

test('los móviles reciben su página en su idioma, y en ella solo vale la hoja que trae', async () => {
  const hoja = '@media (width<9px){a{b:c}}'
  const paginas = ['codigo.es', 'sala.es', 'sala.fr'].map(
    nombre => [`/movil/${nombre}.html`, Buffer.from(`${nombre}<style>${hoja}</style>`)] as const,
  )
  const pedir = peticionesA(await servir(express().use(servirMoviles(new Map(paginas)))))
  const pagina = async (ruta: string, idioma = 'es-ES', metodo = 'GET') => {
    const { estado, cuerpo, cabeceras } = await pedir(metodo, ruta, undefined, { 'accept-language': idioma })
    return estado === 200 ? [`${cuerpo}`.split('<')[0], cabeceras['content-security-policy']] : estado
  }
  const permiso = expect.stringContaining(
    `default-src 'self'; style-src 'sha256-${createHash('sha256').update(hoja).digest('base64')}';`,
  )
  expect(await pagina('/j/123456')).toEqual(['sala.es', permiso])
  expect(await pagina('/j/%ff/', 'de-CH,fr;q=0.8,en;q=0.2')).toEqual(['sala.fr', permiso])
  expect(await pagina('/unirse', 'de')).toEqual(['codigo.es', permiso])
  for (const ruta of ['/j', '/j/1/2', '/unirse/1']) expect(await pagina(ruta), ruta).toBe(404)
  expect(await pagina('/unirse', 'es', 'POST')).toBe(404)
})
