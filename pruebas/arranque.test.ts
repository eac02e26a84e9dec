/** El servidor construido, arrancado como lo arranca cualquiera. */
import { execFileSync } from 'node:child_process'
import { once } from 'node:events'
import { copyFileSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { type AddressInfo, createServer } from 'node:net'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { text } from 'node:stream/consumers'
import { setTimeout as esperar } from 'node:timers/promises'
import Sqlite from 'better-sqlite3'
import { afterAll, describe, expect, onTestFinished, test } from 'vitest'
import { peticionesA } from '../server/api/peticiones-de-prueba'
import { crearCertificado } from './certificado'
import { arrancar, lanzar } from './servidor'

test('dice dónde está, sirve páginas y API, y acaba en cuanto se le pide', async () => {
  const { dicho, base, rutaDb, proceso, cerrar } = await arrancar()
  onTestFinished(cerrar)
  expect(dicho).toContain('🎈 Velmot listo\n')
  expect(dicho).toContain(rutaDb)
  expect(await (await fetch(`${base}/api/salud`)).json()).toEqual({ ok: true })
  const pagina = await fetch(`${base}/unirse`)
  const html = await pagina.text()
  expect(pagina.headers.get('x-content-type-options')).toBe('nosniff')
  expect(pagina.headers.get('x-powered-by')).toBeNull()
  const archivo = await fetch(base + /\/movil\/[^"]+\.js/.exec(html)?.[0])
  expect(archivo.headers.get('content-encoding')).toBe('gzip')
  expect(archivo.headers.get('cache-control')).toContain('immutable')
  // Quien no ha entrado en su cuenta ve la demo y nada más.
  const estados = ['/presentar/demo-vupa', '/presentar/otra', '/api/demo', '/api/presentaciones'].map(
    async ruta => (await fetch(base + ruta, { redirect: 'manual' })).status,
  )
  expect(await Promise.all(estados)).toEqual([200, 302, 200, 401])
  proceso.kill('SIGTERM')
  expect(await once(proceso, 'exit')).toEqual([0, null])
  // Parado, todo está en un solo archivo.
  const copia = join(dirname(rutaDb), 'copia.db')
  copyFileSync(rutaDb, copia)
  expect(new Sqlite(copia).prepare('SELECT 1 FROM presentaciones').get()).toBeDefined()
})

test.runIf(process.platform === 'linux')('si nadie recoge lo que dice, sigue, y en calma', async () => {
  const { base, rutaDb, proceso, cerrar } = await arrancar()
  onTestFinished(cerrar)
  /** Se le ve dormir. A uno que no para no se le ve, aunque con el ordenador ocupado apenas le toque procesador. */
  const enCalma = async () => {
    for (let i = 0; i < 20; i++) {
      if (!readFileSync(`/proc/${proceso.pid}/stat`, 'utf8').includes(') S ')) return false
      await esperar(50)
    }
    return true
  }
  proceso.stderr?.destroy()
  new Sqlite(rutaDb)
    .exec("CREATE TRIGGER averia BEFORE INSERT ON usuarios BEGIN SELECT RAISE(ABORT, 'disco lleno'); END")
    .close()
  const luz = { nombre: 'Luz', correo: 'luz@correo.es', contrasena: 'una clave larga', aceptaTerminos: true }
  const registro = await peticionesA(base)('POST', '/api/cuenta/registro', luz)
  expect(registro.estado).toBe(500)
  await expect.poll(enCalma).toBe(true)
})

test('en una instalación de prueba los buscadores no guardan nada', async () => {
  const { base, cerrar } = await arrancar({
    VUPA_ENTORNO: 'prueba',
    VUPA_URL_PUBLICA: 'https://velmot.test',
  })
  onTestFinished(cerrar)
  const robots = await fetch(`${base}/robots.txt`)
  expect(await robots.text()).toBe('User-agent: *\nDisallow: /\n')
  for (const ruta of ['/unirse', '/api/red', '/robots.txt'])
    expect((await fetch(base + ruta)).headers.get('x-robots-tag')).toBe('noindex, nofollow')
})

describe('con un ajuste malo no arranca, y lo explica en una frase', async () => {
  const carpeta = mkdtempSync(join(tmpdir(), 'velmot-'))
  const archivo = (nombre: string, contenido: string) => {
    writeFileSync(join(carpeta, nombre), contenido)
    return join(carpeta, nombre)
  }
  const VUPA_CERT = archivo('cert.pem', crearCertificado().cert)
  const ajena = archivo('ajena.db', '')
  new Sqlite(ajena).exec('CREATE TABLE recetas (nombre)').close()
  const posterior = archivo('posterior.db', '')
  new Sqlite(posterior).exec('CREATE TABLE salas (pin); PRAGMA user_version = 99').close()
  // A SQLite le falla igual que en un disco lleno.
  const fallida = archivo('fallida.db', '')
  new Sqlite(fallida).exec('PRAGMA journal_mode = WAL; CREATE TABLE salas (pin)').close()
  if (process.platform === 'linux') execFileSync('mkfifo', [`${fallida}-shm`])
  const vecino = createServer()
  await once(vecino.listen(0, '0.0.0.0'), 'listening')
  const { port } = vecino.address() as AddressInfo
  afterAll(() => {
    vecino.close()
    rmSync(carpeta, { recursive: true })
  })

  const CERTIFICADO = 'No se pudo leer el certificado HTTPS (VUPA_CERT / VUPA_KEY): '
  const sinDatos = (ruta: string, motivo: string): Caso => [
    { VUPA_DB: ruta },
    `No se pudo abrir la base de datos ${ruta} (VUPA_DB): ${motivo} (`,
  ]

  type Caso = [entorno: Record<string, string>, frase: string]
  test.concurrent.for<Caso>([
    [{ PORT: 'ocho' }, 'PORT no es un puerto: «ocho».'],
    [{ PORT: `${port}` }, `El puerto ${port} ya está en uso: elige otro con PORT.`],
    sinDatos(carpeta, 'ahí no se puede crear ni abrir un archivo'),
    sinDatos(join(VUPA_CERT, 'vupa.db'), 'ahí no se puede crear ni abrir un archivo'),
    ...(process.platform === 'linux'
      ? [
          sinDatos('/proc/nada/vupa.db', 'ahí no se puede crear ni abrir un archivo'),
          sinDatos(fallida, 'el disco está lleno o falla'),
        ]
      : []),
    sinDatos(VUPA_CERT, 'ese archivo no es una base de datos de Velmot'),
    sinDatos(ajena, 'ese archivo no es una base de datos de Velmot'),
    sinDatos(posterior, 'la ha escrito otro programa o una versión posterior de Velmot'),
    [{ VUPA_CERT: 'nada', VUPA_KEY: 'nada' }, `${CERTIFICADO}ENOENT`],
    [{ VUPA_CERT, VUPA_KEY: VUPA_CERT }, CERTIFICADO],
    [{ VUPA_CERT, VUPA_KEY: archivo('otra.pem', crearCertificado().key) }, CERTIFICADO],
    [{ VUPA_DIR: carpeta }, `No hay páginas construidas en ${join(carpeta, '.next')}: `],
    [{ VUPA_ADMIN_CORREO: 'ana' }, 'VUPA_ADMIN_CORREO no es un correo: «ana».'],
    [{ VUPA_CORREO_API: 'correo' }, 'VUPA_CORREO_API no es una dirección: «correo».'],
    [
      { VUPA_IP: 'http://10.0.0.5' },
      'VUPA_IP lleva solo el nombre, sin «http://» ni camino: «http://10.0.0.5».',
    ],
    [{ VUPA_ZONA_HORARIA: 'Luna' }, 'VUPA_ZONA_HORARIA no es una zona horaria: «Luna».'],
  ])('%j', async ([entorno, frase], { onTestFinished }) => {
    const fallido = lanzar({ VUPA_DB: ':memory:', ...entorno })
    onTestFinished(() => void fallido.kill('SIGKILL'))
    const [dicho, [codigo]] = await Promise.all([
      text(fallido.stderr as NodeJS.ReadableStream),
      once(fallido, 'exit'),
    ])
    expect(codigo).toBe(1)
    expect(dicho.trim().split('\n')).toEqual([expect.stringContaining(`✖ ${frase}`)])
  })
})
