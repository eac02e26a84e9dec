/** `npm run bench`: las pruebas de carga. Falla si alguna medida se pasa de su límite. */
import { join } from 'node:path'
import { asegurarNavegador } from './navegador.mjs'
import { instalar, node, porConstruir } from './ordenes.mjs'

instalar()
asegurarNavegador()
if (porConstruir()) node('guiones/construir.mjs')
node(join('node_modules', 'tsx', 'dist', 'cli.mjs'), ['pruebas/carga/medir.ts', ...process.argv.slice(2)])
