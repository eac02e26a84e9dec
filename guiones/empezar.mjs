/** `npm start`: instala y construye lo que falte y sirve. */
import { pathToFileURL } from 'node:url'
import { instalar, node, porConstruir, SERVIDOR } from './ordenes.mjs'

// A npm le llega la señal de acabar, y la pasa a la consola que nos ha abierto, pero ella no a nosotros.
const consola = process.ppid
if (process.env.npm_lifecycle_event)
  setInterval(() => process.ppid === consola || process.kill(process.pid, 'SIGTERM'), 500).unref()

instalar()
if (porConstruir()) node('guiones/construir.mjs')
await import(pathToFileURL(SERVIDOR).href)
