/** Arrancar programas del proyecto sin pasar por una consola: vale igual en Windows, macOS y Linux. */
import { spawnSync } from 'node:child_process'
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'

export const RAIZ = join(dirname(fileURLToPath(import.meta.url)), '..')
process.chdir(RAIZ)

/** Ejecuta un programa de Node y acaba aquí si falla. */
export function node(guion, argumentos = [], entorno = {}) {
  const { status, signal } = spawnSync(process.execPath, [guion, ...argumentos], {
    stdio: 'inherit',
    env: { ...process.env, ...entorno },
  })
  if (status !== 0) process.exit(status ?? (signal ? 130 : 1))
}

/** Npm dice dónde está cuando es él quien arranca el guion; si no, vive junto a Node. */
function npm(argumentos) {
  const junto = join(dirname(process.execPath), '..', 'lib', 'node_modules', 'npm', 'bin', 'npm-cli.js')
  const enWindows = join(dirname(process.execPath), 'node_modules', 'npm', 'bin', 'npm-cli.js')
  const guion = [process.env.npm_execpath, junto, enWindows].find(r => r && existsSync(r))
  if (!guion) throw new Error('No encuentro npm: ejecuta «npm install» y vuelve a empezar.')
  node(guion, argumentos)
}

const fecha = ruta => (existsSync(ruta) ? statSync(ruta).mtimeMs : 0)

/** Instala las dependencias si faltan o si la lista ha cambiado desde la última vez. */
export function instalar() {
  const hecho = join('node_modules', '.velmot')
  const lista = readFileSync('package-lock.json', 'utf8')
  if (existsSync(hecho) && readFileSync(hecho, 'utf8') === lista) return
  console.log('Instalando lo que falta: la primera vez tarda unos minutos.')
  npm(['ci', '--no-fund', '--no-audit'])
  writeFileSync(hecho, lista)
}

const FUENTES = ['src', 'server', 'guiones', 'next.config.mjs', 'postcss.config.mjs', 'package-lock.json']
export const SERVIDOR = join('dist', 'servidor.mjs')

function masReciente(ruta) {
  if (!existsSync(ruta) || !statSync(ruta).isDirectory()) return fecha(ruta)
  return Math.max(0, ...readdirSync(ruta).map(f => masReciente(join(ruta, f))))
}

/** Si lo construido es anterior a lo escrito. */
export const porConstruir = () => fecha(SERVIDOR) < Math.max(...FUENTES.map(masReciente))
