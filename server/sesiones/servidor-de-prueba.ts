/** Para las pruebas: el tiempo real de verdad, en un puerto libre y con la base de datos en memoria. */
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import express from 'express'
import { Server } from 'socket.io'
import type { Diapositiva } from '#shared/diapositivas'
import { AJUSTES_POR_DEFECTO, type AjustesPresentacion } from '#shared/presentaciones'
import { abrirBaseDatos } from '../db/base-datos'
import { rutasImagenes } from '../web/imagenes'
import { registrarSockets } from './eventos'
import { GestorSesiones } from './gestor'
import { crearEmisor } from './pantallas/emisor'
import { publico } from './pantallas-de-prueba'

export async function abrirServidor() {
  const db = abrirBaseDatos(':memory:')
  const app = express()
  const http = createServer(app).listen(0, '127.0.0.1')
  await once(http, 'listening')
  const direccion = `http://127.0.0.1:${(http.address() as AddressInfo).port}`
  const io = new Server(http, { perMessageDeflate: false, maxHttpBufferSize: 1_000_000 })
  const emisor = crearEmisor(io)
  const gestor = new GestorSesiones(db, emisor, () => direccion)
  registrarSockets(io, gestor, emisor)
  app.use(rutasImagenes(gestor))

  const guardar = (diapositivas: Diapositiva[], ajustes: Partial<AjustesPresentacion> = {}) => {
    const ahora = new Date().toISOString()
    db.guardarPresentacion({
      id: 'prueba',
      titulo: 'Prueba',
      tipo: 'reto',
      emoji: '🎲',
      diapositivas,
      ajustes: { ...structuredClone(AJUSTES_POR_DEFECTO), ...ajustes },
      creadaEn: ahora,
      actualizadaEn: ahora,
    })
    return 'prueba'
  }
  const { pantalla, presentar: abrirSala } = publico(direccion, guardar)
  /** Una sala nueva con quien la presenta. */
  async function presentar(...datos: Parameters<typeof abrirSala>) {
    const sala = await abrirSala(...datos)
    return { ...sala, s: gestor.obtener(sala.pin) }
  }
  async function cerrar() {
    gestor.destruir()
    await io.close()
    db.cerrar()
  }
  return { direccion, db, io, gestor, emisor, pantalla, presentar, cerrar }
}
