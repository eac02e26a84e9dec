/**
 * Lo que cada pantalla sabe ya de una sala y lo que se le manda para ponerla al día. A una que aún está recibiendo
 * la vista anterior le toca después, y solo la más nueva.
 */
import type { Server } from 'socket.io'
import { ahora } from '#shared/ahora'
import { cambios } from '#shared/cambios'
import {
  type CambioComun,
  type CambioPresentador,
  type CambioPropia,
  unirVista,
  type VistaComun,
  type VistaEntera,
} from '#shared/vistas'
import type { ParticipanteVivo } from '../participante'
import type { Sesion } from '../sesion'
import { Conexion, preparar } from './conexion'
import type { Version, VistasSala } from './vistas-sala'

export class Envios {
  private readonly io: Server
  private readonly conexiones = new Map<string, Conexion>()

  constructor(io: Server) {
    this.io = io
    io.on('connection', socket => {
      this.conexiones.set(socket.id, new Conexion(socket, c => this.saldar(c)))
      socket.on('disconnect', () => this.conexiones.delete(socket.id))
    })
  }

  /** Lo próximo que esa conexión reciba de la sala será la vista entera. */
  olvidar(s: Sesion, socketId: string) {
    const c = this.conexiones.get(socketId)
    c?.moviles.delete(s)
    c?.pantallas.delete(s)
  }

  aPantallas(sala: VistasSala) {
    for (const id of sala.s.socketsPresentador) {
      const c = this.conexiones.get(id)
      if (c?.ocupada) c.debidas.add(sala)
      else if (c) this.verPantalla(sala, c)
    }
  }

  private verPantalla(sala: VistasSala, c: Conexion) {
    const { s, aviso } = sala
    const sabe = c.pantallas.get(s)
    if (sabe?.aviso === aviso) return
    const vista = sala.pantalla()
    if (!sabe || !c.porCambios) {
      c.pantallas.set(s, { aviso, n: 0, vista })
      c.emitir('presentador:vista', { ...(c.porCambios ? vista.ligera : vista.entera), ahora: ahora() })
      return
    }
    const cambio = sala.pantallas.cambioDesde(sabe.vista)
    sabe.aviso = aviso
    sabe.vista = vista
    if (!cambio) return
    const mensaje: CambioPresentador = { pin: s.pin, n: ++sabe.n, ahora: ahora(), cambio }
    c.emitir('presentador:cambios', mensaje)
  }

  /** La vista de cada persona en cada una de sus conexiones; la parte común sale una vez para todas. */
  aMoviles(sala: VistasSala, personas: ParticipanteVivo[], sinEsperar = false) {
    const { s } = sala
    const atrasadas = new Map<Version<VistaComun>, Conexion[]>()
    const porDespedir: string[] = []
    for (const p of personas)
      for (const id of p.sockets) {
        const c = this.conexiones.get(id)
        if (!c) continue
        if (sinEsperar ? c.atascada : c.ocupada) {
          c.debidas.add(sala)
          continue
        }
        const antes = this.verMovil(sala, p, c, sinEsperar)
        const juntas = antes && atrasadas.get(antes)
        if (juntas) juntas.push(c)
        else if (antes) atrasadas.set(antes, [c])
        if (s.cerrada && !c.despedidas.has(s)) {
          c.despedidas.add(s)
          porDespedir.push(id)
        }
      }
    for (const [antes, conexiones] of atrasadas) {
      const { n } = sala.comun()
      const mensaje: Omit<CambioComun, 'cambio'> = { pin: s.pin, de: antes.n, n, ahora: ahora() }
      const cambio = sala.comunes.cambioDesde(antes) ?? { c: {} }
      const preparado = preparar('participante:comun', mensaje, 'cambio', cambio)
      for (const c of conexiones) c.enviar(preparado)
    }
    this.difundir(porDespedir, 'participante:fuera', { motivo: 'sesion_cerrada' })
  }

  /** Devuelve la versión de la parte común que tenía, si le falta la nueva. */
  private verMovil(
    sala: VistasSala,
    p: ParticipanteVivo,
    c: Conexion,
    sinEsperar: boolean,
  ): Version<VistaComun> | undefined {
    const { s } = sala
    const sabe = c.moviles.get(s)
    if (sabe?.aviso === sala.aviso) return
    const comun = sabe && sinEsperar ? sala.comunSinEsperar(sabe.comun) : sala.comun()
    const aviso = sala.avisoDado
    if (!c.porCambios) {
      const propia = sala.propia(p)
      c.moviles.set(s, { aviso, comun, propia })
      c.emitir('participante:vista', unirVista(comun.entera, propia, ahora()))
      return
    }
    const propia = sala.propiaLigera(p)
    if (!sabe) {
      c.moviles.set(s, { aviso, comun, propia })
      const mensaje: Omit<VistaEntera, 'comun'> = { pin: s.pin, n: comun.n, ahora: ahora(), propia }
      c.enviar(preparar('participante:entera', mensaje, 'comun', comun.ligera))
      return
    }
    const antes = sabe.comun
    const sigue = antes !== comun
    const cambio = cambios(sabe.propia, propia)
    sabe.aviso = aviso
    sabe.comun = comun
    sabe.propia = propia
    if (cambio) {
      const mensaje: CambioPropia = { pin: s.pin, ahora: ahora(), cambio, sigue }
      c.emitir('participante:propia', mensaje)
    }
    if (sigue) return antes
  }

  /** Ha salido lo anterior: toca lo más nuevo de cada sala que esperaba. */
  private saldar(c: Conexion) {
    const salas = [...c.debidas]
    c.debidas.clear()
    for (const sala of salas) {
      const { s } = sala
      if (s.destruida) continue
      if (s.socketsPresentador.has(c.socket.id)) this.verPantalla(sala, c)
      const p = s.porSocket.get(c.socket.id)
      if (p) this.aMoviles(sala, [p])
    }
  }

  difundir(ids: string[], evento: string, datos: object) {
    // Sin destinatarios, Socket.IO lo mandaría a todo el mundo.
    if (ids.length) this.io.to(ids).emit(evento, datos)
  }
}
