/** La aplicación de escritorio en una carpeta que arranca en cualquier sitio, sin npm, sin internet y sin fuentes. */
import { cpSync, existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, join, resolve } from 'node:path'
import { leerJson, PAGINAS, SERVIDOR } from './ordenes.mjs'

const ELECTRON = join('dist', 'electron.mjs')
const NAVEGADOR = join('dist', 'navegador.mjs')
export const ESCRITORIO = { electron: ELECTRON, navegador: NAVEGADOR }
export const APLICACION = join('dist', 'aplicacion')

export async function construirEscritorio() {
  const { build } = await import('esbuild')
  await build({
    entryPoints: {
      electron: 'escritorio/arranque-electron.ts',
      navegador: 'escritorio/arranque-navegador.ts',
    },
    outdir: 'dist',
    outExtension: { '.js': '.mjs' },
    bundle: true,
    platform: 'node',
    target: 'node20',
    format: 'esm',
    external: ['electron'],
    logLevel: 'warning',
  })
}

/** Con `electron`, SQLite es el que vale en su Node; sin él, el de este. */
export async function empaquetar({ electron = false } = {}) {
  await construirEscritorio()
  rmSync(APLICACION, { recursive: true, force: true })
  const construido = readdirSync(PAGINAS).filter(
    f => !/^(cache|diagnostics|trace|turbopack|types)|nft/.test(f),
  )
  for (const ruta of [
    ...[ELECTRON, NAVEGADOR, SERVIDOR, join('dist', 'publico'), 'next.config.mjs'],
    ...construido.map(f => join(PAGINAS, f)),
    ...(await paquetes()),
  ])
    cpSync(ruta, join(APLICACION, ruta), { recursive: true, dereference: true, filter: sinFuentes })
  writeFileSync(join(APLICACION, 'LICENCIAS.txt'), licencias())
  if (electron) ponerSqlite()
  const { version, description } = leerJson('package.json')
  escribirPaquete({
    name: 'velmot',
    productName: 'Velmot',
    version,
    description,
    type: 'module',
    main: ELECTRON,
  })
}

const escribirPaquete = datos =>
  writeFileSync(join(APLICACION, 'package.json'), `${JSON.stringify(datos, null, 2)}\n`)

/** Los mapas llevan dentro el código entero, comentado. */
const sinFuentes = ruta => !ruta.endsWith('.map')

/** Piden ir en cada copia: también las de lo que va dentro de las páginas, que no deja carpeta propia. */
function licencias() {
  const carpetas = Object.entries(leerJson('package-lock.json').packages)
    .filter(([ruta, { dev, optional }]) => ruta && !dev && !optional)
    .map(([ruta]) => ruta)
  const deNext = join('node_modules', 'next', 'dist', 'compiled')
  const suyas = readdirSync(deNext, { recursive: true }).map(archivo => dirname(join(deNext, archivo)))
  return [...new Set([...carpetas, ...suyas])].map(licencia).filter(Boolean).join('\n\n')
}

function licencia(carpeta) {
  const textos = readdirSync(carpeta)
    .filter(archivo => /^(licen[cs]e|notice|copying)/i.test(archivo))
    .map(archivo => readFileSync(join(carpeta, archivo), 'utf8').trim())
  const paquete = join(carpeta, 'package.json')
  const { name = carpeta, license } = existsSync(paquete) ? leerJson(paquete) : {}
  const texto = textos.join('\n\n') || license
  return texto && `${'='.repeat(80)}\n${name}\n\n${texto}`
}

/** Achican fotos en el servidor: nada nuestro lo pide, y pesan más que lo demás. */
const SOBRAN = /node_modules.(sharp|@img|@next.safe-image)/

/** Next solo los usa al construir, pero al arrancar comprueba que están. */
const DE_CONSTRUIR = ['webpack', '@babel/runtime'].map(p =>
  join('node_modules', 'next', 'dist', 'compiled', p),
)

/** De los paquetes, solo los archivos que el servidor y las páginas abren al funcionar. */
async function paquetes() {
  const { nodeFileTrace } = createRequire(resolve('escritorio', 'package.json'))('@vercel/nft')
  const { fileList } = await nodeFileTrace([SERVIDOR], {
    conditions: ['node', 'module-sync'],
    ignore: ruta => SOBRAN.test(ruta),
  })
  const deLasPaginas = readdirSync(PAGINAS, { recursive: true })
    .filter(f => f.endsWith('.nft.json'))
    .flatMap(f => leerJson(join(PAGINAS, f)).files.map(archivo => join(PAGINAS, dirname(f), archivo)))
  const usados = new Set([...fileList, ...deLasPaginas, ...DE_CONSTRUIR])
  return [...usados].filter(ruta => ruta.startsWith('node_modules') && !SOBRAN.test(ruta))
}

/** Trae uno hecho para cada sistema: basta el de este. */
function ponerSqlite() {
  const paquete = join('node_modules', 'better-sqlite3')
  const destino = join(APLICACION, paquete)
  rmSync(destino, { recursive: true })
  for (const parte of ['package.json', 'lib', 'prebuilds'])
    cpSync(join('escritorio', paquete, parte), join(destino, parte), {
      recursive: true,
      filter: ruta => !ruta.endsWith('.node') || ruta.includes(`${process.platform}-`),
    })
}
