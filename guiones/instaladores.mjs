/** `npm run instaladores`: los de este sistema, en dist/instaladores. Hace falta internet. */
import { join } from 'node:path'
import { empaquetar } from './empaquetar.mjs'
import { instalar, node, npm, porConstruir } from './ordenes.mjs'

instalar()
npm(['ci', '--prefix', 'escritorio', '--no-fund', '--no-audit'])
if (porConstruir()) node('guiones/construir.mjs')
await empaquetar({ electron: true })
process.chdir('escritorio')
node(join('node_modules', 'electron-builder', 'cli.js'), [
  '--config',
  'instaladores.json',
  '--publish',
  'never',
])
