/**
 * Por donde las salas hablan con sus pantallas. Cada aviso sale al momento; si hay atasco se juntan, y cada
 * pantalla recibe solo la vista más nueva, hecha cuando la anterior ya ha salido.
 */
import type { Server } from 'socket.io'
import type { MotivoFuera } from '#shared/sesion'
import type { ParticipanteVivo } from '../participante'
import type { Emisor, Sesion } from '../sesion'
import { turnos } from '../turnos'
import { Envios } from './envios'
import { VistasSala } from './vistas-sala'

/** En cada paso del reparto; entre dos pasos puede ir otra sala. */
const PERSONAS_POR_PASO = 50
/**
 * Una sala que no cabe en un paso descansa tras cada reparto tres veces lo que le costó: lo que pase mientras
 * tanto se junta en el siguiente. A una pequeña cada aviso le llega al momento.
 */
const descanso = ({ participantes }: Sesion, coste: number) =>
  participantes.size > PERSONAS_POR_PASO ? coste * 3 : 0

class Sala extends VistasSala {
  /** Personas que no esperan: acaban de responder o de pedir algo suyo. */
  readonly primero = new Set<string>()
  /** Quienes acaban de entrar: su vista pesa, y los que entran casi a la vez comparten la misma. */
  readonly entrantes = new Set<string>()
  entrantesDesde = 0
  /** Quienes presentan y los móviles esperan su vista, y desde cuándo les toca. */
  pantallasPendientes = false
  pantallasDesde = 0
  movilesPendientes = false
  movilesDesde = 0
  /** Por dónde va el reparto a los móviles y lo que lleva costado. */
  vuelta: Iterator<ParticipanteVivo> | null = null
  coste = 0
  /** El próximo paso ya está pedido. */
  pedida = false
  despertador: NodeJS.Timeout | undefined

  /** Cuándo le toca a lo que está pendiente. */
  get desde(): number {
    if (this.vuelta) return 0
    return Math.min(
      this.entrantes.size ? this.entrantesDesde : Number.POSITIVE_INFINITY,
      this.pantallasPendientes ? this.pantallasDesde : Number.POSITIVE_INFINITY,
      this.movilesPendientes ? this.movilesDesde : Number.POSITIVE_INFINITY,
    )
  }
}

export class EmisorSalas implements Emisor {
  private readonly envios: Envios
  private readonly salas = new WeakMap<Sesion, Sala>()
  private juntas: Set<Sala> | null = null

  constructor(io: Server) {
    this.envios = new Envios(io)
  }

  notificar(s: Sesion, soloPara?: string) {
    const sala = this.salaDe(s)
    sala.avisar(soloPara)
    sala.pantallasPendientes = true
    if (soloPara === undefined) sala.movilesPendientes = true
    else sala.primero.add(soloPara)
    if (!sala.vuelta && sala.movilesDesde <= performance.now()) sala.renovar()
    this.salir(sala)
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
    const p = s.porSocket.get(socketId)
    if (p) sala.entrantes.add(p.id)
    if (s.socketsPresentador.has(socketId)) sala.pantallasPendientes = true
    this.salir(sala)
  }

  /**
   * Atiende una petición cuando le toca a su sala. Los avisos que cause salen juntos al acabar: así ninguno
   * adelanta al acuse.
   */
  atender(pin: string, peticion: () => void) {
    turnos.pedir(pin, () => {
      const juntas = new Set<Sala>()
      this.juntas = juntas
      try {
        peticion()
      } finally {
        this.juntas = null
        for (const sala of juntas) this.salir(sala)
      }
    })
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
    this.adelantar(sala, sala.primero)
    this.seguir(sala)
  }

  private adelantar(sala: Sala, ids: Set<string>) {
    const personas = [...ids].flatMap(id => sala.s.participantes.get(id) ?? [])
    ids.clear()
    this.envios.aMoviles(sala, personas, true)
  }

  private seguir(sala: Sala) {
    const falta = sala.desde - performance.now()
    if (sala.pedida || falta === Number.POSITIVE_INFINITY) return
    clearTimeout(sala.despertador)
    if (falta > 0) {
      sala.despertador = setTimeout(() => this.seguir(sala), Math.ceil(falta))
      return
    }
    sala.pedida = true
    turnos.pedir(sala.s.pin, () => {
      sala.pedida = false
      if (sala.s.destruida) return
      this.presentar(sala)
      this.acoger(sala)
      this.pasar(sala)
      if (!sala.vuelta) return this.seguir(sala)
      // Antes del paso siguiente se lee y se atiende lo que haya llegado.
      sala.pedida = true
      setImmediate(() => {
        sala.pedida = false
        this.seguir(sala)
      })
    })
  }

  private acoger(sala: Sala) {
    const empieza = performance.now()
    if (!sala.entrantes.size || sala.entrantesDesde > empieza) return
    sala.renovar()
    this.adelantar(sala, sala.entrantes)
    const ahora = performance.now()
    sala.entrantesDesde = ahora + descanso(sala.s, ahora - empieza)
  }

  /** Un paso del reparto a los móviles. */
  private pasar(sala: Sala) {
    const empieza = performance.now()
    if (!sala.vuelta) {
      if (!sala.movilesPendientes || sala.movilesDesde > empieza) return
      sala.movilesPendientes = false
      sala.vuelta = sala.s.participantes.values()
      sala.renovar()
    }
    const grupo = siguientes(sala.vuelta, PERSONAS_POR_PASO)
    this.envios.aMoviles(sala, grupo)
    const ahora = performance.now()
    sala.coste += ahora - empieza
    if (grupo.length === PERSONAS_POR_PASO) return
    sala.vuelta = null
    sala.movilesDesde = ahora + descanso(sala.s, sala.coste)
    sala.coste = 0
  }

  private presentar(sala: Sala) {
    const empieza = performance.now()
    if (!sala.pantallasPendientes || sala.pantallasDesde > empieza) return
    sala.pantallasPendientes = false
    this.envios.aPantallas(sala)
    const ahora = performance.now()
    sala.pantallasDesde = ahora + descanso(sala.s, ahora - empieza)
  }
}

function siguientes<T>(lista: Iterator<T>, cuantas: number): T[] {
  const trozo: T[] = []
  while (trozo.length < cuantas) {
    const paso = lista.next()
    if (paso.done) break
    trozo.push(paso.value)
  }
  return trozo
}

export const crearEmisor = (io: Server) => new EmisorSalas(io)
