/** `npm test`: tipos, formato, pruebas de cada módulo, construcción y pruebas en un navegador de verdad. */
import { spawnSync } from 'node:child_process'
import { join } from 'node:path'
import { navegador } from './navegador.mjs'
import { instalar, instalarEscritorio, node, porConstruir, rendirse } from './ordenes.mjs'

instalar()
instalarEscritorio()
const de = (paquete, ...ruta) => join('node_modules', paquete, ...ruta)
node(de('next', 'dist', 'bin', 'next'), ['typegen'])
node(de('typescript', 'bin', 'tsc'), ['--noEmit'])
node(de('typescript', 'bin', 'tsc'), ['--noEmit', '--project', 'escritorio'])
node(de('@biomejs/biome', 'bin', 'biome'), ['check', '--error-on-warnings'])
node(de('vitest', 'vitest.mjs'), ['run', '--project', 'unidad'])
const hay = programa => !spawnSync(programa, ['-help'], { stdio: 'ignore' }).error
if (!navegador() || !hay('Xvfb')) instalarNavegador()
if (!navegador())
  rendirse('Para las demás pruebas, instala Chromium o Chrome, o di dónde está con VUPA_NAVEGADOR.')
if (porConstruir()) node('guiones/construir.mjs')
node(de('vitest', 'vitest.mjs'), ['run', '--project', 'sistema'])

/** El navegador, una pantalla que nadie ve y letra con emojis, japonés y chino salen del propio sistema. */
function instalarNavegador() {
  if (process.platform !== 'linux' || process.getuid() !== 0) return
  const apt = (...a) => spawnSync('apt-get', a, { stdio: 'ignore' })
  apt('update')
  const letra = ['fonts-noto-color-emoji', 'fonts-noto-cjk']
  apt('install', '-y', '--no-install-recommends', 'chromium', 'xvfb', ...letra)
}
