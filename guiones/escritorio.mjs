/** `npm run escritorio`: la aplicación de escritorio, con Electron si está o con el navegador que haya. */

import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { construirEscritorio, ESCRITORIO } from './empaquetar.mjs'
import { navegador } from './navegador.mjs'
import { instalar, node, porConstruir, rendirse } from './ordenes.mjs'

instalar()
if (porConstruir()) node('guiones/construir.mjs')
await construirEscritorio()

/** Npm solo trae una parte: el programa lo baja `npx install-electron`. */
function electron() {
  const paquete = join('escritorio', 'node_modules', 'electron')
  const ruta = join(paquete, 'path.txt')
  return existsSync(ruta) ? join(paquete, 'dist', readFileSync(ruta, 'utf8')) : null
}
const conElectron = electron()
if (conElectron) process.exit(spawnSync(conElectron, [ESCRITORIO.electron], { stdio: 'inherit' }).status ?? 1)
const conNavegador = navegador()
if (!conNavegador)
  rendirse('Para abrir la aplicación, instala Electron (lo dice el README), Chromium o Chrome.')
node(ESCRITORIO.navegador, [conNavegador])
