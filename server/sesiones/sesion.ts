/**
 * Una sala en directo: su estado y los hechos que se leen de él. Las reglas viven en los módulos de esta
 * carpeta, cada uno con su tema; todas corren en el único hilo del servidor, de principio a fin.
 */
import { nanoid } from 'nanoid'
import type { Diapositiva } from '#shared/diapositivas'
import { tienePuntos } from '#shared/diapositivas'
import type { DatosEntrada } from '#shared/entrada'
import type { IdComodin, IdInsignia, IdModo } from '#shared/modos'
import type { Ambiente, Presentacion } from '#shared/presentaciones'
import type { Equipo, ResultadoPersonal } from '#shared/puntuacion'
import type {
  Fase,
  IdReaccion,
  ModoSesion,
  MotivoFuera,
  ParticipantePublico,
  PreguntaPublico,
} from '#shared/sesion'
import { marcaConAmbiente } from '#shared/temas'
import type { BaseDatos } from '../db/base-datos'
import { ErrorVupa } from '../errores'
import type { ModuloJuego, RespuestaViva } from '../modos/modulo'
import type { Actividad } from './actividades/actividad'

export interface UsoComodin {
  comodin: IdComodin
  opcionesQuitadas: string[]
  terminaEnPropio: number | null
}
/** Dónde va una persona en una sesión a tu ritmo. */
export interface EstadoRitmo {
  /** El número de diapositivas cuando ya ha acabado. */
  indice: number
  fase: 'pregunta' | 'resultados' | 'marcador'
  abiertaEn: number | null
  terminaEn: number | null
  pararReloj: (() => void) | null
}
export interface ParticipanteVivo {
  readonly id: string
  readonly token: string
  apodo: string
  /** `claveApodo(apodo)`: no se calcula en cada entrada. */
  clave: string
  avatar: string
  equipoId: string | null
  puntos: number
  racha: number
  aciertos: number
  /** Sus conexiones: una persona puede tener varias. */
  sockets: Set<string>
  ultimaReaccion: number
  /** Su orden de cada diapositiva «ordenar». */
  barajados: Map<string, string[]>
  ritmo: EstadoRitmo | null
  insignias: IdInsignia[]
  comodines: Set<IdComodin>
  usos: Map<string, UsoComodin>
  tiempoExtra: boolean
  datos: DatosEntrada
}
export interface PreguntaViva extends Omit<PreguntaPublico, 'votadaPorMi' | 'mia'> {
  participanteId: string
  anonima: boolean
  votantes: Set<string>
}

/** Por donde la sala habla con sus pantallas. */
export interface Emisor {
  /** Toca vista nueva: para todos o, con `soloPara`, para quienes presentan y esa persona. */
  notificar(s: Sesion, soloPara?: string): void
  reaccion(ids: Iterable<string>, datos: { reaccion: IdReaccion; apodo: string }): void
  fuera(ids: Iterable<string>, motivo: MotivoFuera): void
}

export interface OpcionesSesion {
  id: string
  pin: string
  /** Copia privada, con los límites del plan ya aplicados. */
  presentacion: Presentacion
  modo: ModoSesion
  plazo: number | null
  urlUnirse: string
  /** Null en un ensayo: no se guarda nada. */
  db: BaseDatos | null
  emisor: Emisor
  alCerrar: (s: Sesion) => void
  juego: string
  grupo: string | null
  ensayo: boolean
  comodines: boolean
  propietario: string | null
  /** El tope del plan; ausente, 500. */
  maxParticipantes?: number
}

export class Sesion {
  readonly tokenPresentador = nanoid(32)
  readonly tokenMando = nanoid(24)
  fase: Fase = 'sala'
  indice = -1
  abiertaEn: number | null = null
  terminaEn: number | null = null
  bloqueada = false
  readonly socketsPresentador = new Set<string>()
  /** En orden de llegada: de él dependen equipos, empates e insignias. */
  readonly participantes = new Map<string, ParticipanteVivo>()
  readonly porToken = new Map<string, ParticipanteVivo>()
  readonly respuestas = new Map<string, Map<string, RespuestaViva>>()
  /** Cada diapositiva puntuada, con lo que sacó cada persona. */
  readonly personales = new Map<string, Map<string, ResultadoPersonal>>()
  posicionesAnteriores = new Map<string, number>()
  preguntas: PreguntaViva[] = []
  /** Las pizarras y cazas, por diapositiva. */
  readonly actividades = new Map<string, Actividad>()
  readonly ocultas = new Set<string>()
  readonly cerradas = new Set<string>()
  readonly abiertasAlgunaVez = new Set<string>()
  readonly opciones: OpcionesSesion
  readonly id: string
  readonly pin: string
  readonly presentacion: Presentacion
  readonly modo: ModoSesion
  readonly plazo: number | null
  readonly db: BaseDatos | null
  readonly juego: IdModo = 'clasico'
  readonly equipos: Equipo[] = []
  readonly modulo!: ModuloJuego
  readonly comodinesActivos: boolean

  constructor(o: OpcionesSesion) {
    this.opciones = o
    this.id = o.id
    this.pin = o.pin
    this.presentacion = o.presentacion
    this.modo = o.modo
    this.plazo = o.modo === 'a_tu_ritmo' ? o.plazo : null
    this.db = o.db
    this.comodinesActivos = o.modo === 'en_vivo' && o.comodines
  }

  get diapositivas(): Diapositiva[] {
    return this.presentacion.diapositivas
  }
  /** Ninguna en la sala, en el podio y al cerrar, aunque `indice` siga. */
  get diapositiva(): Diapositiva | null {
    if (this.fase === 'sala' || this.fase === 'podio' || this.fase === 'cerrada') return null
    return this.diapositivas[this.indice] ?? null
  }
  /** Se juega como una ronda: se cierra, espera a todos y mueve el marcador. */
  jugable(d: Diapositiva): boolean {
    return tienePuntos(d) || this.modulo.juegaDiapositiva?.(d) === true
  }
  get cerrada(): boolean {
    return this.fase === 'cerrada'
  }
  get modoSeguro(): boolean {
    return this.presentacion.ajustes.modoSeguro === true
  }
  get usaConfianza(): boolean {
    return this.presentacion.ajustes.confianza === true
  }
  get ambiente(): Ambiente {
    return this.presentacion.ajustes.ambiente === 'pro' ? 'pro' : 'fiesta'
  }
  get marca() {
    return marcaConAmbiente(this.presentacion.ajustes.marca, this.ambiente)
  }

  exigirAbierta() {
    if (this.cerrada) throw new ErrorVupa('sesion_cerrada', 'Esta sesión ya ha terminado.')
  }
  respuestasDe(diapositivaId: string): Map<string, RespuestaViva> {
    let mapa = this.respuestas.get(diapositivaId)
    if (!mapa) {
      mapa = new Map()
      this.respuestas.set(diapositivaId, mapa)
    }
    return mapa
  }
  publicoParticipante(p: ParticipanteVivo): ParticipantePublico {
    return {
      id: p.id,
      apodo: p.apodo,
      avatar: p.avatar,
      equipoId: p.equipoId,
      puntos: p.puntos,
      racha: p.racha,
      conectado: p.sockets.size > 0,
      insignias: [...p.insignias],
      ...(p.tiempoExtra && { tiempoExtra: true }),
    }
  }
  notificar(soloPara?: string) {
    this.opciones.emisor.notificar(this, soloPara)
  }
}
