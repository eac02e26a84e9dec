/** `npm run bench`: las pruebas de carga. Falla si alguna medida se pasa de su límite. */
import { join } from 'node:path'
import { navegador } from './navegador.mjs'
import { instalar, node, porConstruir, rendirse } from './ordenes.mjs'

instalar()
if (!navegador()) rendirse('Para medir, instala Chromium o Chrome, o di dónde está con VUPA_NAVEGADOR.')
if (porConstruir()) node('guiones/construir.mjs')
node(join('node_modules', 'tsx', 'dist', 'cli.mjs'), ['pruebas/carga/medir.ts', ...process.argv.slice(2)])
