import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { rendirse } from './ordenes.mjs'

const NOMBRES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']
const SITIOS = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  // Viene con Windows.
  'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe',
]

/** El navegador de las pruebas: el de VUPA_NAVEGADOR o el que haya en el sistema. */
export const navegador = () =>
  [
    process.env.VUPA_NAVEGADOR,
    ...(process.env.PATH ?? '').split(delimiter).flatMap(p => NOMBRES.map(n => join(p, n))),
    ...SITIOS,
  ].find(r => r && existsSync(r))

/** En Debian, y como root, pone los que falten: el navegador, una pantalla que nadie ve y letra con emojis, japonés y chino. */
export function asegurarNavegador() {
  const hay = programa => !spawnSync(programa, ['-help'], { stdio: 'ignore' }).error
  if ((!navegador() || !hay('Xvfb')) && process.platform === 'linux' && process.getuid() === 0) {
    const apt = (...a) => spawnSync('apt-get', a, { stdio: 'ignore' })
    apt('update')
    const letra = ['fonts-noto-color-emoji', 'fonts-noto-cjk']
    apt('install', '-y', '--no-install-recommends', 'chromium', 'xvfb', ...letra)
  }
  if (!navegador()) rendirse('Para esto, instala Chromium o Chrome, o di dónde está con VUPA_NAVEGADOR.')
}
