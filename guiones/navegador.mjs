import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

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
