/** El tiempo real de Velmot en un proceso propio, con la base de datos en un archivo. */
import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import express from 'express'
import { Server } from 'socket.io'
import { PLANES } from '#shared/cuentas'
import type { Presentacion } from '#shared/presentaciones'
import { abrirBaseDatos } from '../../server/db/base-datos'
import { crearEmisor } from '../../server/sesiones/emisor'
import { registrarSockets } from '../../server/sesiones/eventos'
import { GestorSesiones } from '../../server/sesiones/gestor'
import { rutasImagenes } from '../../server/sesiones/imagenes'
import { atender } from './procesos'
import { gasto } from './sonda'

const carpeta = mkdtempSync(join(tmpdir(), 'sala-'))
process.on('exit', () => rmSync(carpeta, { recursive: true, force: true }))

const db = abrirBaseDatos(join(carpeta, 'carga.db'))
const app = express()
const http = createServer(app)
const io = new Server(http, { perMessageDeflate: false, maxHttpBufferSize: 1_000_000, serveClient: false })
const emisor = crearEmisor(io)
const gestor = new GestorSesiones(db, emisor, () => 'http://carga')
registrarSockets(io, gestor, emisor, () => ({ limites: PLANES.at(-1)?.limites }))
app.use(rutasImagenes(gestor))

export type OrdenesServidor = typeof ordenes
const ordenes = atender({
  async abrir(puerto: number): Promise<string> {
    http.listen(puerto, '127.0.0.1')
    await once(http, 'listening')
    return `http://127.0.0.1:${(http.address() as AddressInfo).port}`
  },
  guardar: (p: Presentacion) => db.guardarPresentacion(p),
  gasto,
})
