/** Arrancar programas del proyecto sin pasar por una consola: vale igual en Windows, macOS y Linux. */
import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'

process.chdir(join(dirname(fileURLToPath(import.meta.url)), '..'))

/** Acaba aquí con una frase para quien lo ha arrancado. */
export function rendirse(frase) {
  console.error(`\n  ✖ ${frase}\n`)
  process.exit(1)
}

export const leerJson = ruta => JSON.parse(readFileSync(ruta, 'utf8'))

/** Ejecuta un programa de Node y acaba aquí si falla. */
export function node(guion, argumentos = []) {
  const { status, signal } = spawnSync(process.execPath, [guion, ...argumentos], { stdio: 'inherit' })
  if (status !== 0) process.exit(status ?? (signal ? 130 : 1))
}

/** Desde la carpeta de Node: casi siempre, con el de Debian y en Windows. */
const SITIOS_NPM = ['../lib/node_modules', '../share/nodejs', 'node_modules']

/** Npm dice dónde está cuando es él quien arranca el guion; si no, vive cerca de Node. */
export function npm(argumentos) {
  const cerca = SITIOS_NPM.map(s => join(dirname(process.execPath), s, 'npm', 'bin', 'npm-cli.js'))
  const guion = [process.env.npm_execpath, ...cerca].find(r => r && existsSync(r))
  if (!guion) rendirse('No encuentro npm: ejecuta «npm install» y vuelve a empezar.')
  node(guion, argumentos)
}

/** Instala las dependencias si falta alguna, o si son de otro Node o de otro sistema. */
export function instalar() {
  const [este, minimo] = [process.versions.node, leerJson('package.json').engines.node.slice(2)]
  if (este.localeCompare(minimo, 'en', { numeric: true }) < 0)
    rendirse(`Velmot necesita Node.js ${minimo} o posterior, y este es el ${este}.`)
  if (instalado('.') && sqliteVale()) return
  console.log('Instalando lo que falta: hace falta internet, y la primera vez tarda unos minutos.')
  npm(['ci', '--include=dev', '--no-fund', '--no-audit'])
}

/** Lo que solo necesita la aplicación de escritorio, sin los programas que habría que bajar de internet. */
export function instalarEscritorio() {
  if (!instalado('escritorio'))
    npm(['ci', '--prefix', 'escritorio', '--omit=dev', '--ignore-scripts', '--no-fund', '--no-audit'])
}

function instalado(carpeta) {
  // Npm escribe esta lista al acabar: a medias, no está.
  const hecho = join(carpeta, 'node_modules', '.package-lock.json')
  if (!existsSync(hecho)) return false
  const [pedidos, puestos] = [join(carpeta, 'package-lock.json'), hecho].map(ruta => leerJson(ruta).packages)
  return Object.entries(pedidos).every(
    ([ruta, { version, optional, dev }]) =>
      !ruta || optional || (dev && carpeta !== '.') || puestos[ruta]?.version === version,
  )
}

function sqliteVale() {
  // En otro proceso: en este, lo que no se abre una vez ya no se abre después de instalarlo.
  const abrir = "new (require('better-sqlite3'))(':memory:')"
  return spawnSync(process.execPath, ['-e', abrir], { stdio: 'ignore' }).status === 0
}

export const SERVIDOR = join('dist', 'servidor.mjs')
export const PAGINAS = process.env.VUPA_DIST ?? '.next'
/** De qué está hecho lo construido. Es lo último que se escribe: a medias, no está. */
export const HUELLA = join(PAGINAS, 'huella.txt')
const FUENTES = [
  'src',
  'server',
  'guiones/construir.mjs',
  'guiones/movil.mjs',
  'next.config.mjs',
  'postcss.config.mjs',
  'package-lock.json',
]

/** Todo lo que entra en lo construido. Las fechas no valen: las cambian una copia, un zip o un reloj sin pila. */
export function huella() {
  const cifra = createHash('sha256')
  for (const [ajuste, valor] of Object.entries(process.env).sort())
    if (/^(NEXT_PUBLIC_|VUPA_WEB_URL$)/.test(ajuste)) cifra.update(`${ajuste}=${valor}\n`)
  for (const ruta of FUENTES.flatMap(archivos)) cifra.update(`${ruta}\n`).update(readFileSync(ruta))
  return cifra.digest('hex')
}

const archivos = ruta =>
  statSync(ruta).isDirectory() ? readdirSync(ruta).flatMap(f => archivos(join(ruta, f))) : [ruta]

export const porConstruir = () =>
  !(existsSync(SERVIDOR) && existsSync(HUELLA)) || readFileSync(HUELLA, 'utf8') !== huella()
