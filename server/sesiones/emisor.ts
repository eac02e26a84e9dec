/**
 * Por donde las salas hablan con sus pantallas. Cada aviso sale al momento; si hay atasco se juntan, y cada
 * pantalla recibe solo la vista más nueva, hecha cuando la anterior ya ha salido. Una sala grande se atiende por
 * tramos cortos, que dejan leer lo que llega y avanzar a las demás salas.
 */
import type { Server } from 'socket.io'
import { cambios } from '#shared/cambios'
import type { MotivoFuera } from '#shared/sesion'
import {
  type CambioComun,
  type CambioPresentador,
  type CambioPropia,
  unirVista,
  type VistaComun,
  type VistaEntera,
} from '#shared/vistas'
import { Conexion } from './conexion'
import type { Emisor, ParticipanteVivo, Sesion } from './sesion'
import { type Version, VistasSala } from './vistas-sala'

const TRAMO_MS = 10
/** Entre dos miradas al reloj. */
const PERSONAS_POR_GRUPO = 50

class Sala extends VistasSala {
  /** Personas que no esperan: acaban de entrar, de responder o de pedir algo suyo. */
  readonly primero = new Set<string>()
  pantallasPendientes = false
  todosPendientes = false
  /** Por dónde va el reparto en marcha. */
  vuelta: Iterator<ParticipanteVivo> | null = null
  /** Lo que lleva costado. */
  coste = 0
  descansaHasta = 0
  despertador: NodeJS.Timeout | undefined
}

export class EmisorSalas implements Emisor {
  private readonly io: Server
  private readonly conexiones = new Map<string, Conexion>()
  private readonly salas = new WeakMap<Sesion, Sala>()
  /** Salas que siguen en el próximo turno del hilo, y lo gastado en este. */
  private readonly cola = new Set<Sala>()
  private gastado = 0
  private turno: NodeJS.Immediate | undefined
  private juntas: Set<Sala> | null = null

  constructor(io: Server) {
    this.io = io
    io.on('connection', socket => {
      this.conexiones.set(socket.id, new Conexion(socket, c => this.saldar(c)))
      socket.on('disconnect', () => this.conexiones.delete(socket.id))
    })
  }

  notificar(s: Sesion, soloPara?: string) {
    const sala = this.salaDe(s)
    sala.aviso++
    sala.pantallasPendientes = true
    if (soloPara === undefined) sala.todosPendientes = true
    else sala.primero.add(soloPara)
    this.salir(sala)
  }

  reaccion(ids: Iterable<string>, datos: Parameters<Emisor['reaccion']>[1]) {
    this.difundir([...ids], 'presentador:reaccion', datos)
  }

  fuera(ids: Iterable<string>, motivo: MotivoFuera) {
    this.difundir([...ids], 'participante:fuera', { motivo })
  }

  /** Esa conexión olvida lo que sabía de la sala y recibe ya la vista entera, aunque nada haya cambiado. */
  entera(s: Sesion, socketId: string) {
    const sala = this.salaDe(s)
    const conexion = this.conexiones.get(socketId)
    conexion?.moviles.delete(s)
    conexion?.pantallas.delete(s)
    const p = s.porSocket.get(socketId)
    if (p) sala.primero.add(p.id)
    if (s.socketsPresentador.has(socketId)) sala.pantallasPendientes = true
    this.salir(sala)
  }

  /** Los avisos de `pasos` salen juntos al acabar: así ninguno adelanta al acuse de quien los causó. */
  juntos<T>(pasos: () => T): T {
    if (this.juntas) return pasos()
    const juntas = new Set<Sala>()
    this.juntas = juntas
    try {
      return pasos()
    } finally {
      this.juntas = null
      for (const sala of juntas) this.salir(sala)
    }
  }

  private salaDe(s: Sesion): Sala {
    let sala = this.salas.get(s)
    if (!sala) {
      sala = new Sala(s)
      this.salas.set(s, sala)
    }
    return sala
  }

  private salir(sala: Sala) {
    if (this.juntas) {
      this.juntas.add(sala)
      return
    }
    const personas = [...sala.primero].flatMap(id => sala.s.participantes.get(id) ?? [])
    sala.primero.clear()
    this.repartir(sala, personas, true)
    this.atender(sala)
  }

  private atender(sala: Sala) {
    if (sala.s.destruida || !(sala.pantallasPendientes || sala.todosPendientes || sala.vuelta)) return
    const falta = sala.descansaHasta - performance.now()
    if (falta > 0) {
      sala.despertador ??= setTimeout(() => {
        sala.despertador = undefined
        this.atender(sala)
      }, Math.ceil(falta))
    } else if (this.gastado >= TRAMO_MS) this.cola.add(sala)
    else this.avanzar(sala)
    if (this.cola.size) this.pedirTurno()
  }

  /** Un tramo del reparto: primero quienes presentan, luego los móviles por donde se iba. */
  private avanzar(sala: Sala) {
    const empieza = performance.now()
    const acaba = empieza + TRAMO_MS - this.gastado
    if (sala.pantallasPendientes) this.presentar(sala)
    if (!sala.vuelta && sala.todosPendientes) {
      sala.todosPendientes = false
      sala.vuelta = sala.s.participantes.values()
    }
    while (sala.vuelta) {
      const grupo: ParticipanteVivo[] = []
      for (let paso = sala.vuelta.next(); ; paso = sala.vuelta.next()) {
        if (paso.done) {
          sala.vuelta = null
          break
        }
        if (grupo.push(paso.value) >= PERSONAS_POR_GRUPO) break
      }
      this.repartir(sala, grupo)
      if (performance.now() >= acaba) break
    }
    const ahora = performance.now()
    this.gastado += ahora - empieza
    sala.coste += ahora - empieza
    this.pedirTurno()
    if (sala.vuelta) {
      this.cola.add(sala)
      return
    }
    // Tanto descanso como trabajo: quien llega mientras tanto se junta en el siguiente reparto.
    sala.descansaHasta = ahora + sala.coste
    sala.coste = 0
    if (sala.todosPendientes) this.atender(sala)
  }

  private pedirTurno() {
    this.turno ??= setImmediate(() => {
      this.turno = undefined
      this.gastado = 0
      for (const sala of [...this.cola]) {
        if (this.gastado >= TRAMO_MS) break
        this.cola.delete(sala)
        this.atender(sala)
      }
      if (this.cola.size) this.pedirTurno()
    })
  }

  private presentar(sala: Sala) {
    sala.pantallasPendientes = false
    for (const id of sala.s.socketsPresentador) {
      const c = this.conexiones.get(id)
      if (c?.ocupada) c.debidas.add(sala.s)
      else if (c) this.verPantalla(sala, c)
    }
  }

  private verPantalla(sala: Sala, c: Conexion) {
    const { s, aviso } = sala
    const sabe = c.pantallas.get(s)
    if (sabe?.aviso === aviso) return
    const vista = sala.pantalla()
    const ahora = Date.now()
    if (!sabe || !c.porCambios) {
      c.pantallas.set(s, { aviso, n: 0, vista })
      c.emitir('presentador:vista', { ...(c.porCambios ? vista.ligera : vista.entera), ahora })
      return
    }
    const cambio = sala.pantallas.cambioDesde(sabe.vista)
    sabe.aviso = aviso
    sabe.vista = vista
    if (!cambio) return
    const mensaje: CambioPresentador = { pin: s.pin, n: ++sabe.n, ahora, cambio }
    c.emitir('presentador:cambios', mensaje)
  }

  /** La vista de cada persona en cada una de sus conexiones; la parte común sale una vez para todas. */
  private repartir(sala: Sala, personas: ParticipanteVivo[], sinEsperar = false) {
    const { s } = sala
    const atrasadas = new Map<Version<VistaComun>, string[]>()
    const porDespedir: string[] = []
    for (const p of personas)
      for (const id of p.sockets) {
        const c = this.conexiones.get(id)
        if (!c) continue
        if (c.ocupada && !sinEsperar) {
          c.debidas.add(s)
          continue
        }
        const antes = this.verMovil(sala, p, c)
        const ids = antes && (atrasadas.get(antes) ?? [])
        if (ids) atrasadas.set(antes, ids)
        ids?.push(id)
        if (s.cerrada && !c.despedidas.has(s)) {
          c.despedidas.add(s)
          porDespedir.push(id)
        }
      }
    for (const [antes, ids] of atrasadas) {
      const mensaje: CambioComun = {
        pin: s.pin,
        de: antes.n,
        n: sala.comun().n,
        ahora: Date.now(),
        cambio: sala.comunes.cambioDesde(antes),
      }
      this.difundir(ids, 'participante:comun', mensaje)
    }
    this.fuera(porDespedir, 'sesion_cerrada')
  }

  /** Devuelve la versión de la parte común que tenía, si le falta la nueva. */
  private verMovil(sala: Sala, p: ParticipanteVivo, c: Conexion): Version<VistaComun> | undefined {
    const { s, aviso } = sala
    const sabe = c.moviles.get(s)
    const esSuya = sabe?.persona === p.id
    if (esSuya && sabe.aviso === aviso) return
    const comun = sala.comun()
    const ahora = Date.now()
    if (!c.porCambios) {
      const propia = sala.propia(p)
      c.moviles.set(s, { aviso, persona: p.id, comun, propia })
      c.emitir('participante:vista', unirVista(comun.entera, propia, ahora))
      return
    }
    const propia = sala.aligerar(sala.propia(p))
    if (!esSuya) {
      c.moviles.set(s, { aviso, persona: p.id, comun, propia })
      const mensaje: VistaEntera = { pin: s.pin, n: comun.n, ahora, comun: comun.ligera, propia }
      c.emitir('participante:entera', mensaje)
      return
    }
    const antes = sabe.comun
    const sigue = antes !== comun
    const cambio = cambios(sabe.propia, propia)
    sabe.aviso = aviso
    sabe.comun = comun
    sabe.propia = propia
    if (cambio) {
      const mensaje: CambioPropia = { pin: s.pin, ahora, cambio, sigue }
      c.emitir('participante:propia', mensaje)
    }
    if (!sigue) return
    c.marcarEnvio()
    return antes
  }

  /** Ha salido lo anterior: toca lo más nuevo de cada sala que esperaba. */
  private saldar(c: Conexion) {
    const salas = [...c.debidas]
    c.debidas.clear()
    for (const s of salas) {
      const sala = this.salaDe(s)
      if (s.destruida) continue
      if (s.socketsPresentador.has(c.socket.id)) this.verPantalla(sala, c)
      const p = s.porSocket.get(c.socket.id)
      if (p) this.repartir(sala, [p])
    }
  }

  private difundir(ids: string[], evento: string, datos: object) {
    // Sin destinatarios, Socket.IO lo mandaría a todo el mundo.
    if (ids.length) this.io.to(ids).emit(evento, datos)
  }
}

export const crearEmisor = (io: Server) => new EmisorSalas(io)
