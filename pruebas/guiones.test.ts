/** Cuándo `npm start` vuelve a instalar o a construir, en un proyecto de mentira con los guiones de verdad. */
import { execFileSync, spawn } from 'node:child_process'
import { once } from 'node:events'
import { cpSync, mkdirSync, mkdtempSync, rmSync, symlinkSync, utimesSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { afterEach, beforeEach, expect, test } from 'vitest'

let carpeta: string
beforeEach(() => {
  carpeta = mkdtempSync(join(tmpdir(), 'velmot-'))
  for (const parte of ['guiones', 'package.json', 'next.config.mjs', 'postcss.config.mjs'])
    cpSync(parte, join(carpeta, parte), { recursive: true })
  escribir('package-lock.json', lista('1.0.0'))
  escribir('src/pagina.ts', 'hola')
  escribir('server/arranque.ts', 'hola')
})
afterEach(() => rmSync(carpeta, { recursive: true }))

function escribir(ruta: string, texto: string) {
  mkdirSync(dirname(join(carpeta, ruta)), { recursive: true })
  writeFileSync(join(carpeta, ruta), texto)
}

const lista = (version: string) =>
  JSON.stringify({
    packages: { '': {}, 'node_modules/uno': { version }, 'node_modules/mac': { optional: true } },
  })

function ejecutar(orden: string, entorno = {}) {
  const guion = `import * as o from './guiones/ordenes.mjs'\n${orden}`
  return execFileSync(process.execPath, ['--input-type=module', '-e', guion], {
    cwd: carpeta,
    env: { ...process.env, ...entorno },
    encoding: 'utf8',
  })
}

const sqlite = (al: string) => escribir('node_modules/better-sqlite3/index.js', `module.exports = ${al}`)

test('se instala lo que falta, lo que ha cambiado y lo que era de otro Node', () => {
  escribir('npm.mjs', 'console.log("npm", process.argv[2])')
  const instala = () =>
    ejecutar('o.instalar()', { npm_execpath: join(carpeta, 'npm.mjs') }).includes('npm ci')
  sqlite('class {}')
  expect(instala()).toBe(true)
  escribir('node_modules/.package-lock.json', lista('1.0.0'))
  expect(instala()).toBe(false)
  escribir('package-lock.json', lista('1.1.0'))
  expect(instala()).toBe(true)
  escribir('package-lock.json', lista('1.0.0'))
  sqlite('class { constructor() { throw new Error("NODE_MODULE_VERSION") } }')
  expect(instala()).toBe(true)
})

/** Así lo arranca un servicio. */
test.skipIf(process.platform === 'win32').each(['lib/node_modules', 'share/nodejs', 'bin/node_modules'])(
  'sin npm delante, se encuentra el de %s',
  sitio => {
    escribir(`${sitio}/npm/bin/npm-cli.js`, 'console.log("npm", process.argv[2])')
    const suNode = join(carpeta, 'bin', 'node')
    mkdirSync(dirname(suNode), { recursive: true })
    symlinkSync(process.execPath, suNode)
    const orden = `process.execPath = ${JSON.stringify(suNode)}; o.npm(['ci'])`
    expect(ejecutar(orden, { npm_execpath: undefined })).toBe('npm ci\n')
  },
)

test('se construye lo que no está hecho de estos archivos y ajustes, digan lo que digan las fechas', () => {
  const porConstruir = (entorno = {}) => ejecutar('console.log(o.porConstruir())', entorno).trim() === 'true'
  expect(porConstruir()).toBe(true)
  escribir('dist/servidor.mjs', '')
  escribir('.next/huella.txt', ejecutar('process.stdout.write(o.huella())'))
  expect(porConstruir()).toBe(false)
  expect(porConstruir({ VUPA_WEB_URL: 'https://otra.example' })).toBe(true)
  escribir('src/pagina.ts', 'adiós')
  utimesSync(join(carpeta, 'src/pagina.ts'), 0, 0)
  expect(porConstruir()).toBe(true)
})

test.skipIf(process.platform === 'win32')('cuando acaba npm, acaba el servidor', async () => {
  sqlite('class {}')
  escribir('node_modules/.package-lock.json', lista('1.0.0'))
  escribir('.next/huella.txt', ejecutar('process.stdout.write(o.huella())'))
  escribir('dist/servidor.mjs', 'console.log("listo"); setInterval(() => {}, 1000)')
  const consola = spawn('sh', ['-c', `'${process.execPath}' guiones/empezar.mjs; true`], {
    cwd: carpeta,
    env: { ...process.env, npm_lifecycle_event: 'start' },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  await once(consola.stdout, 'data')
  consola.kill()
  // La salida se cierra cuando no queda nadie que pueda escribir en ella.
  await once(consola.stdout, 'close')
})
