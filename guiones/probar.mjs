/** `npm test`: tipos, formato, pruebas de cada módulo, construcción y pruebas en un navegador de verdad. */
import { join } from 'node:path'
import { asegurarNavegador } from './navegador.mjs'
import { instalar, instalarEscritorio, node, porConstruir } from './ordenes.mjs'

instalar()
instalarEscritorio()
const de = (paquete, ...ruta) => join('node_modules', paquete, ...ruta)
node(de('next', 'dist', 'bin', 'next'), ['typegen'])
node(de('typescript', 'bin', 'tsc'), ['--noEmit'])
node(de('typescript', 'bin', 'tsc'), ['--noEmit', '--project', 'escritorio'])
node(de('@biomejs/biome', 'bin', 'biome'), ['check', '--error-on-warnings'])
node(de('vitest', 'vitest.mjs'), ['run', '--project', 'unidad'])
asegurarNavegador()
if (porConstruir()) node('guiones/construir.mjs')
node(de('vitest', 'vitest.mjs'), ['run', '--project', 'sistema'])
