/** `npm start`: instala y construye lo que falte y sirve. */
import { pathToFileURL } from 'node:url'
import { instalar, node, porConstruir, SERVIDOR } from './ordenes.mjs'

instalar()
if (porConstruir()) node('guiones/construir.mjs')
await import(pathToFileURL(SERVIDOR).href)
