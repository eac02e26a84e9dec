/**
 * Lo que cada pantalla sabe ya de una sala y lo que se le manda para ponerla al día. A una que aún está recibiendo
 * la vista anterior le toca después, y solo la más nueva.
 */
import type { Server } from 'socket.io'
import { ahora } from '#shared/ahora'
import { cambios } from '#shared/cambios'
import type { CambioComun, CambioPresentador, CambioPropia, VistaEntera } from '#shared/vistas'
import type { ParticipanteVivo } from '../participante'
import type { Sesion } from '../sesion'
import { Ajenas } from './ajenas'
import { Conexion } from './conexion'
import type { Clase } from './reparto'
import { FIN } from './versiones'
import type { VistasSala } from './vistas-sala'

const PANTALLAS_POR_PASO = 50

/** Un mensaje cuyo último campo ya está escrito, con `FIN` detrás: es el mismo para muchos. */
function mandar(c: Conexion, evento: string, datos: object, campo: string, escrito: Buffer) {
  const inicio = JSON.stringify([evento, datos]).slice(0, -FIN.length)
  c.escribir([Buffer.from(`2${inicio},"${campo}":`), escrito])
}

export class Envios {
  private readonly io: Server
  private readonly conexiones = new Map<string, Conexion>()
  private readonly ajenas: Ajenas
  /** Esa pantalla esperaba, y ya puede recibir lo más nuevo. */
  private readonly retomar: (s: Sesion, id: string) => void

  constructor(io: Server, retomar: (s: Sesion, id: string) => void) {
    this.io = io
    this.retomar = retomar
    this.ajenas = new Ajenas(retomar)
    io.on('connection', socket => {
      const c = new Conexion(socket, () => this.alSalir(c))
      this.conexiones.set(socket.id, c)
      socket.on('disconnect', () => {
        this.conexiones.delete(socket.id)
        this.ajenas.soltar(c)
      })
    })
  }

  /** Le toca lo más nuevo de cada sala que esperaba. */
  private alSalir(c: Conexion) {
    this.ajenas.soltar(c)
    const salas = [...c.debidas]
    c.debidas.clear()
    for (const s of salas) this.retomar(s, c.socket.id)
  }

  /** Lo próximo que esa conexión reciba de la sala será la vista entera. */
  olvidar(s: Sesion, socketId: string) {
    const c = this.conexiones.get(socketId)
    for (const sabe of c ? [c.moviles, c.pantallas, c.enteras] : []) sabe.delete(s)
  }

  /** Pone al día las pantallas que quepan en un paso y dice si ya no quedan más. */
  repartir(sala: VistasSala, ids: Iterator<string>, clase: Clase, hasta: number): boolean {
    const { s } = sala
    const porDespedir: string[] = []
    let acabado = false
    for (let i = 0; i < PANTALLAS_POR_PASO && performance.now() < hasta; i++) {
      const { done, value: id } = ids.next()
      acabado = done === true
      if (acabado) break
      const c = this.conexiones.get(id)
      if (!c || !this.leToca(s, c, clase)) continue
      try {
        if (c.porCambios) this.verCambios(sala, c, clase === 'urgente')
        else if (!this.ajenas.ver(sala, c, hasta)) continue
      } catch (e) {
        // Una vista que falla no deja a las demás pantallas sin la suya, ni a la sala sin las siguientes.
        console.error(`[Velmot] No se ha podido hacer una vista de la sala ${s.pin}:`, e)
      }
      if (s.cerrada && s.porSocket.has(id) && !c.despedidas.has(s)) {
        c.despedidas.add(s)
        porDespedir.push(id)
      }
    }
    this.difundir(porDespedir, 'participante:fuera', { motivo: 'sesion_cerrada' })
    return acabado
  }

  /** Si aún no, queda apuntado para cuando le toque. */
  private leToca(s: Sesion, c: Conexion, clase: Clase): boolean {
    if (!c.porCambios && clase === 'general') {
      // Las vistas enteras pesan: van detrás de todas las nuestras.
      this.retomar(s, c.socket.id)
      return false
    }
    if (!c.ocupada(clase === 'urgente')) return c.porCambios || this.ajenas.cabe(s, c.socket.id)
    c.debidas.add(s)
    return false
  }

  private verCambios(sala: VistasSala, c: Conexion, sinEsperar: boolean) {
    const { s } = sala
    const { id } = c.socket
    if (s.socketsPresentador.has(id)) this.verPantalla(sala, c)
    const p = s.porSocket.get(id)
    if (p) this.verMovil(sala, p, c, sinEsperar)
  }

  private verPantalla(sala: VistasSala, c: Conexion) {
    const { s, aviso } = sala
    const sabe = c.pantallas.get(s)
    if (sabe?.aviso === aviso) return
    const version = sala.pantalla()
    if (!sabe) {
      c.pantallas.set(s, { aviso, n: 0, version })
      c.emitir('presentador:vista', { ...version.vista, ahora: ahora() })
      return
    }
    const cambio = version.cambioDesde(sabe.version)
    sabe.aviso = aviso
    sabe.version = version
    if (!cambio) return
    const mensaje: CambioPresentador = { pin: s.pin, n: ++sabe.n, ahora: ahora(), cambio }
    c.emitir('presentador:cambios', mensaje)
  }

  private verMovil(sala: VistasSala, p: ParticipanteVivo, c: Conexion, sinEsperar: boolean) {
    const { s } = sala
    const sabe = c.moviles.get(s)
    if (sabe?.aviso === sala.aviso) return
    const { comun, propia } = sala.movil(p, sinEsperar ? sabe?.comun : undefined)
    const aviso = sala.avisoDado
    if (!sabe) {
      c.moviles.set(s, { aviso, comun, propia })
      const { tipos } = sala
      const mensaje: Omit<VistaEntera, 'comun'> = { pin: s.pin, n: comun.n, ahora: ahora(), tipos, propia }
      mandar(c, 'participante:entera', mensaje, 'comun', comun.escrita)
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
    if (!sigue) return
    const mensaje: Omit<CambioComun, 'cambio'> = { pin: s.pin, de: antes.n, n: comun.n, ahora: ahora() }
    mandar(c, 'participante:comun', mensaje, 'cambio', comun.escritoDesde(antes))
  }

  difundir(ids: string[], evento: string, datos: object) {
    // Sin destinatarios, Socket.IO lo mandaría a todo el mundo.
    if (ids.length) this.io.to(ids).emit(evento, datos)
  }
}
