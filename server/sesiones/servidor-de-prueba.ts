/** Para las pruebas: el tiempo real de verdad, en un puerto libre y con la base de datos en memoria. */
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import express from 'express'
import { Server } from 'socket.io'
import { io as conectar, type Socket } from 'socket.io-client'
import type { Diapositiva } from '#shared/diapositivas'
import { AJUSTES_POR_DEFECTO, type AjustesPresentacion } from '#shared/presentaciones'
import type { Acuse } from '#shared/sesion'
import type { VistaParticipante, VistaPresentador } from '#shared/vistas'
import { abrirBaseDatos } from '../db/base-datos'
import { crearEmisor } from './emisor'
import { registrarSockets } from './eventos'
import { GestorSesiones } from './gestor'
import { rutasImagenes } from './imagenes'

type Vista = VistaParticipante | VistaPresentador

/** Una pantalla que apunta lo que le llega. */
export class Pantalla<V extends Vista = VistaParticipante> {
  readonly socket: Socket
  /** Los mensajes en el orden en que llegaron; los acuses, con el nombre de su petición. */
  readonly llegadas: [evento: string, datos: unknown][] = []
  readonly vistas: V[] = []

  constructor(socket: Socket) {
    this.socket = socket
    socket.onAny((evento: string, datos: unknown) => this.llegadas.push([evento, datos]))
    for (const evento of ['participante:vista', 'presentador:vista'])
      socket.on(evento, (vista: V) => this.vistas.push(vista))
  }
  get vista(): V {
    return this.vistas.at(-1) as V
  }
  get eventos(): string[] {
    return this.llegadas.map(([evento]) => evento)
  }
  pedir(evento: string, datos?: unknown): Promise<Acuse<Record<string, string>>> {
    return new Promise(resolver =>
      this.socket.emit(evento, datos, (acuse: Acuse<Record<string, string>>) => {
        this.llegadas.push([evento, acuse])
        resolver(acuse)
      }),
    )
  }
}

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

  const pantalla = <V extends Vista = VistaParticipante>(auth: object = {}, preparar = (_: Socket) => {}) => {
    const socket = conectar(direccion, { auth, forceNew: true, transports: ['websocket'] })
    preparar(socket)
    return new Pantalla<V>(socket)
  }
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
  }
  /** Una sala nueva con quien la presenta. */
  async function presentar(
    diapositivas: Diapositiva[],
    { ajustes, ...datos }: { ajustes?: Partial<AjustesPresentacion> } & Record<string, unknown> = {},
  ) {
    guardar(diapositivas, ajustes)
    const presenta = pantalla<VistaPresentador>()
    const acuse = await presenta.pedir('presentador:crear', { presentacionId: 'prueba', ...datos })
    if (!acuse.ok) throw new Error(acuse.mensaje)
    const pin = acuse.pin as string
    const orden = (nombre: string, con: object = {}) =>
      presenta.pedir(`presentador:${nombre}`, { pin, ...con })
    async function entrar(apodo: string, auth?: object, preparar?: (socket: Socket) => void) {
      const movil = pantalla(auth, preparar)
      const entrada = await movil.pedir('participante:unirse', { pin, apodo })
      if (!entrada.ok) throw new Error(entrada.mensaje)
      return Object.assign(movil, { id: entrada.participanteId, token: entrada.tokenParticipante })
    }
    return { pin, acuse, presenta, orden, entrar, s: gestor.obtener(pin) }
  }
  async function cerrar() {
    gestor.destruir()
    await io.close()
    db.cerrar()
  }
  return { direccion, db, io, gestor, emisor, pantalla, presentar, cerrar }
}
