import { once } from 'node:events'
import { createServer } from 'node:http'
import { join } from 'node:path'
import express from 'express'
import next from 'next'
import sirv from 'sirv'
import { crearApi } from './api/api'
import { abrirBaseDatos } from './db/base-datos'
import { leerEntorno } from './entorno'

/** Aquí solo se construyen las partes y se unen; cada una vive en su carpeta. */
async function main() {
  const { puerto, rutaDatos, carpeta, paginas, produccion } = leerEntorno(process.env)
  const db = abrirBaseDatos(rutaDatos)
  const renderizador = next({ dev: !produccion, dir: carpeta })
  await renderizador.prepare()
  const pintar = renderizador.getRequestHandler()

  const app = express().disable('x-powered-by')
  app.use('/api', crearApi(db))
  if (produccion)
    app.use(
      '/_next/static',
      sirv(join(carpeta, paginas, 'static'), { gzip: true, immutable: true, maxAge: 31_536_000 }),
    )
  app.use((req, res) => pintar(req, res))
  await once(createServer(app).listen(puerto), 'listening')
}

// Next atrapa los fallos sueltos: sin este `catch`, un arranque fallido acabaría con código 0.
main().catch(e => {
  console.error(e)
  process.exit(1)
})
