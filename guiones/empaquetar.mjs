/** La aplicación de escritorio en una carpeta que arranca en cualquier sitio, sin npm, sin internet y sin fuentes. */
import { cpSync, readdirSync, rmSync, writeFileSync } from 'node:fs'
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
    cpSync(ruta, join(APLICACION, ruta), { recursive: true, dereference: true })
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
