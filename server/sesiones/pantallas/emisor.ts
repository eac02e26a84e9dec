/**
 * Por donde las salas hablan con sus pantallas. Cada aviso sale al momento; si hay atasco se juntan, y cada
 * pantalla recibe solo la vista más nueva, hecha cuando la anterior ya ha salido.
 */
import type { Server } from 'socket.io'
import type { MotivoFuera } from '#shared/sesion'
import { turnos } from '../../aforo/turnos'
import type { ParticipanteVivo } from '../participante'
import type { Emisor, Sesion } from '../sesion'
import { Envios } from './envios'
import { olvidarImagenes } from './imagenes'
import { PASO_MS, Reparto } from './reparto'
import { VistasSala } from './vistas-sala'

/** A una sala así cada aviso le llega al momento; una mayor descansa tras cada reparto. */
const SALA_PEQUENA = 50

class Sala {
  readonly s: Sesion
  readonly vistas: VistasSala
  /** Quienes acaban de responder o de pedir algo suyo. */
  readonly primero = new Reparto('urgente')
  readonly pantallas = new Reparto('general', () => this.s.socketsPresentador)
  /** Quienes acaban de entrar: su vista pesa, y los que entran casi a la vez comparten la misma. */
  readonly entrantes = new Reparto('general', ids => {
    this.vistas.renovar()
    return ids
  })
  readonly moviles = new Reparto('general', () => {
    this.vistas.renovar()
    return conexiones(this.s.participantes.values())
  })
  /** Aquellas a las que ya se les puede mandar lo que esperaban. */
  readonly atrasadas = new Reparto('atrasadas')
  readonly repartos = [this.primero, this.pantallas, this.entrantes, this.moviles, this.atrasadas]
  /** El próximo paso ya está pedido. */
  pedida = false
  despertador: NodeJS.Timeout | undefined

  constructor(s: Sesion) {
    this.s = s
    this.vistas = new VistasSala(s)
  }

  get toca(): number {
    return Math.min(...this.repartos.map(r => r.toca))
  }
}

function* conexiones(personas: Iterable<ParticipanteVivo>) {
  for (const p of personas) yield* p.sockets
}

export class EmisorSalas implements Emisor {
  private readonly envios: Envios
  private readonly salas = new WeakMap<Sesion, Sala>()
  private juntas: Set<Sala> | null = null

  constructor(io: Server) {
    this.envios = new Envios(io, (s, id) => {
      const sala = this.salaDe(s)
      sala.atrasadas.pedir(id)
      this.seguir(sala)
    })
  }

  notificar(s: Sesion, soloPara?: string) {
    if (s.cerrada && s.vacia) return this.soltar(s)
    const sala = this.salaDe(s)
    if (sala.vistas.atrasadas) this.apurar(s)
    sala.vistas.avisar(soloPara)
    sala.pantallas.pedir()
    if (soloPara === undefined) sala.moviles.pedir()
    else sala.primero.pedir(...(s.participantes.get(soloPara)?.sockets ?? []))
    if (sala.moviles.libre) sala.vistas.renovar()
    this.salir(sala)
  }

  /** Lo próximo que vean todos no puede esperar a que se junte con lo que haga la gente. */
  apurar(s: Sesion) {
    const { pantallas, moviles } = this.salaDe(s)
    pantallas.apurar()
    moviles.apurar()
  }

  reaccion(ids: Iterable<string>, datos: Parameters<Emisor['reaccion']>[1]) {
    this.envios.difundir([...ids], 'presentador:reaccion', datos)
  }

  fuera(ids: Iterable<string>, motivo: MotivoFuera) {
    this.envios.difundir([...ids], 'participante:fuera', { motivo })
  }

  /** Esa conexión olvida lo que sabía de la sala y recibe la vista entera, aunque nada haya cambiado. */
  entera(s: Sesion, socketId: string) {
    const sala = this.salaDe(s)
    this.envios.olvidar(s, socketId)
    sala.entrantes.pedir(socketId)
    this.salir(sala)
  }

  /** Atiende lo que pide una sala cuando le toca. */
  atender(s: Sesion, peticion: () => void) {
    s.pedirTurno(() => this.juntar(peticion))
  }

  /** Lo que pide quien aún no está en ninguna: por mucho que sea, ninguna espera detrás. */
  recibir(visitante: string, peticion: () => void) {
    turnos.visitar(visitante, () => this.juntar(peticion))
  }

  /** Los avisos que cause salen juntos al acabar: así ninguno adelanta al acuse. */
  private juntar(peticion: () => void) {
    const hasta = performance.now() + PASO_MS
    const juntas = new Set<Sala>()
    this.juntas = juntas
    try {
      peticion()
    } finally {
      this.juntas = null
      // Tras algo largo, como cerrar la pregunta de miles, antes pasan las demás salas.
      for (const sala of juntas) {
        if (performance.now() < hasta) this.salir(sala)
        else this.seguir(sala)
      }
    }
  }

  /** Nadie ha visto cómo se cerraba: las últimas vistas aún llevan todas las fotos. */
  private soltar(s: Sesion) {
    this.salas.delete(s)
    olvidarImagenes(s)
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
    this.avanzar(sala, [sala.primero])
    this.seguir(sala)
  }

  private seguir(sala: Sala) {
    const falta = sala.toca - performance.now()
    if (sala.pedida || falta === Number.POSITIVE_INFINITY) return
    clearTimeout(sala.despertador)
    if (falta > 0) {
      sala.despertador = setTimeout(() => this.seguir(sala), Math.ceil(falta))
      return
    }
    sala.pedida = true
    sala.s.pedirTurno(() => {
      if (sala.s.destruida) return
      this.avanzar(sala, sala.repartos)
      const otroPaso = () => {
        sala.pedida = false
        this.seguir(sala)
      }
      // Antes del paso siguiente se lee y se atiende lo que haya llegado.
      if (sala.toca <= performance.now()) setImmediate(otroPaso)
      else otroPaso()
    })
  }

  /** Un paso de los repartos a los que les toca. */
  private avanzar(sala: Sala, repartos: Reparto[]) {
    const hasta = performance.now() + PASO_MS
    const grande = sala.s.porSocket.size > SALA_PEQUENA
    for (const reparto of repartos)
      if (reparto.toca <= performance.now())
        reparto.avanzar(ids => this.envios.repartir(sala.vistas, ids, reparto.clase, hasta), grande)
  }
}

export const crearEmisor = (io: Server) => new EmisorSalas(io)
