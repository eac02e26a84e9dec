/**
 * Una sala en directo: su estado y los hechos que se leen de él. Nace en `apertura.ts`, y las reglas viven en los
 * módulos de esta carpeta, cada uno con su tema; todas corren en el único hilo del servidor, de principio a fin.
 */
import { nanoid } from 'nanoid'
import { ahora } from '#shared/ahora'
import { type Diapositiva, type Idioma, tienePuntos } from '#shared/diapositivas'
import type { CampoEntrada } from '#shared/entrada'
import type { IdModo } from '#shared/modos'
import type { Presentacion } from '#shared/presentaciones'
import type { Equipo, ResultadoPersonal } from '#shared/puntuacion'
import type { Respuesta } from '#shared/respuestas'
import type { Resultados } from '#shared/resultados'
import type {
  Fase,
  IdReaccion,
  InfoSesion,
  ModoSesion,
  MotivoFuera,
  ParticipantePublico,
  PreguntaPublico,
} from '#shared/sesion'
import { type Ambiente, marcaConAmbiente } from '#shared/temas'
import { turnos } from '../aforo/turnos'
import type { BaseDatos } from '../db/base-datos'
import { ErrorVupa } from '../errores'
import type { ModuloJuego, RespuestaViva } from '../modos/modulo'
import type { Acumulador } from '../reglas/resultados/acumulador'
import type { Actividad } from './actividades/actividad'
import type { PorFases } from './fase'
import type { ParticipanteVivo } from './participante'

/** No se cambia: cada voto y cada decisión ponen otra en su sitio, salvo `votantes`, que es la misma. */
export interface PreguntaViva extends Omit<PreguntaPublico, 'votadaPorMi' | 'mia'> {
  participanteId: string
  votantes: Set<string>
}

interface TextoEnEspera {
  participanteId: string
  /** Cuál de los textos de su respuesta. */
  posicion: number
}
export interface FusionesNube {
  fusiones: Map<string, string>
  etiquetas: Map<string, string>
}

/** Las respuestas de una diapositiva ya sumadas, y los resultados que se han leído desde entonces. */
export interface Recuento {
  acumulador: Acumulador
  sumadas: number
  /** Las que faltan por sumar: un Map sigue dando las que llegan después. */
  resto: Iterator<[string, RespuestaViva]>
  leidos: Map<boolean, Resultados>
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
  /** Una fecha, la de `Date.now()`. */
  plazo: number | null
  urlUnirse: string
  /** Null en un ensayo: no se guarda nada. */
  db: BaseDatos | null
  emisor: Emisor
  alCerrar: (s: Sesion) => void
  juego: IdModo
  grupo: string | null
  ensayo: boolean
  comodines: boolean
  propietario: string | null
  /** Desde dónde se abrió. */
  visitante?: string
  /** El tope del plan; ausente, 500. */
  maxParticipantes?: number
  /** Con qué petición se abrió, si la página la marcó. */
  intento?: string | null
}

export class Sesion implements PorFases {
  readonly tokenPresentador = nanoid(32)
  readonly tokenMando = nanoid(24)
  fase: Fase = 'sala'
  indice = -1
  abiertaEn: number | null = null
  terminaEn: number | null = null
  bloqueada = false
  /** La pantalla grande aún no ha dicho quién está en el podio. */
  podioEnSecreto = false
  /** Qué pantalla dio el último paso, y cuándo; ninguna, si la pregunta se cerró sola. */
  ultimoPaso = { pantalla: '', en: Number.NEGATIVE_INFINITY }
  readonly socketsPresentador = new Set<string>()
  /** Desde dónde ha entrado alguien: por muchos códigos que otro pruebe allí, a esta se sigue entrando. */
  readonly visitantes = new Set<string>()
  /** Cuándo se desconectó alguien por última vez, o se cerró. */
  ultimaVez = ahora()

  /** En orden de llegada: de él dependen equipos, empates e insignias. */
  readonly participantes = new Map<string, ParticipanteVivo>()
  readonly porToken = new Map<string, ParticipanteVivo>()
  /** Cada conexión es de una sola persona. */
  readonly porSocket = new Map<string, ParticipanteVivo>()
  readonly porIntento = new Map<string, ParticipanteVivo>()
  /** Las claves de los apodos de la sala. */
  readonly claves = new Set<string>()
  /** Quienes pueden tener más tiempo que los demás. */
  readonly conTiempoPropio = new Set<ParticipanteVivo>()

  readonly respuestas = new Map<string, Map<string, RespuestaViva>>()
  /** Lo que cada persona tiene elegido en la pregunta abierta, sin enviar. */
  readonly elegidas = new Map<string, Respuesta>()
  /** Cada diapositiva puntuada, con lo que sacó cada persona. */
  readonly personales = new Map<string, Map<string, ResultadoPersonal>>()
  /** Las opciones de cada pregunta que quita «Mitad fuera». */
  readonly quitadas = new Map<string, string[]>()
  posicionesAnteriores: ReadonlyMap<string, number> = new Map()
  preguntas: PreguntaViva[] = []
  /** En modo seguro, los textos de cada diapositiva que esperan a quien presenta, por su id público. */
  readonly textos = new Map<string, Map<string, TextoEnEspera>>()
  /** Las palabras que quien presenta ha juntado en cada nube. */
  readonly fusiones = new Map<string, FusionesNube>()
  readonly recuentos = new Map<string, Recuento>()
  /** Las cazas ya cerradas: no se juegan dos veces. */
  readonly cazadas = new Set<string>()
  readonly ocultas = new Set<string>()
  readonly cerradas = new Set<string>()
  /** Las que se han abierto alguna vez. */
  readonly jugadas = new Set<string>()

  /** Peticiones que ya han llegado y esperan su turno. */
  porAtender = 0
  /** Con qué parar cada reloj en marcha. */
  readonly relojes = new Set<() => void>()
  pararReloj = () => {}
  /** Cuándo se cerró la última pregunta. */
  cerradaEn = Number.NEGATIVE_INFINITY
  /** Cuándo volvió la primera persona tras un corte de toda la sala: a las demás se las espera desde entonces. */
  vueltaEn = Number.NEGATIVE_INFINITY
  /** Cuándo se cerrará la pregunta, si tiene cuenta atrás. */
  cierraEn: number | null = null
  /** Alguien a quien la pregunta espera, y la gente que queda por mirar tras esa persona. */
  esperada: ParticipanteVivo | undefined
  porMirar: Iterable<ParticipanteVivo> = []
  /** Lo que la base de datos aún no ha aceptado. */
  readonly debidas = new Map<string, (db: BaseDatos) => void>()
  reintento = () => {}
  /** Ya no está en el registro: ni avisa ni escribe. */
  destruida = false

  readonly opciones: OpcionesSesion
  readonly id: string
  readonly pin: string
  readonly presentacion: Presentacion
  readonly modo: ModoSesion
  /** Una fecha, la de `Date.now()`. */
  readonly plazo: number | null
  /** Null en un ensayo, cuando se borra la cuenta de quien presentó y al salir del registro. */
  db: BaseDatos | null
  readonly comodinesActivos: boolean
  readonly equipos: Equipo[]

  /** Los tres siguientes los pone `abrirSesion`, porque se hacen mirando la sala. */
  modulo!: ModuloJuego
  /** Las pizarras y cazas, por diapositiva. */
  actividades!: Map<string, Actividad>
  /** Si hay algo que jugar por puntos: de ello dependen podio, liga y puestos. */
  hayPuntos!: boolean

  constructor(o: OpcionesSesion, equipos: Equipo[]) {
    this.opciones = o
    this.id = o.id
    this.pin = o.pin
    this.presentacion = o.presentacion
    this.modo = o.modo
    this.plazo = o.modo === 'a_tu_ritmo' ? o.plazo : null
    this.db = o.db
    this.comodinesActivos = o.modo === 'en_vivo' && o.comodines
    this.equipos = equipos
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
  esCaza(d: Diapositiva): boolean {
    return this.actividades.get(d.id)?.esCaza === true
  }
  get cerrada(): boolean {
    return this.fase === 'cerrada'
  }
  /** A tu ritmo y sin acabar: quien ha entrado vuelve cuando quiere. */
  get seVuelve(): boolean {
    return this.modo === 'a_tu_ritmo' && this.fase !== 'podio' && !this.cerrada
  }
  get vacia(): boolean {
    return !this.socketsPresentador.size && !this.porSocket.size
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
  /** El primero es el principal. */
  get idiomas(): Idioma[] {
    const { idiomas } = this.presentacion.ajustes
    return idiomas?.length ? [...idiomas] : ['es']
  }
  get camposEntrada(): CampoEntrada[] | undefined {
    const { camposEntrada } = this.presentacion.ajustes
    return camposEntrada?.length ? camposEntrada : undefined
  }
  get urlMando(): string {
    return `${this.opciones.urlUnirse.replace(/\/j\/\d+$/, '')}/mando/${this.pin}?t=${this.tokenMando}`
  }

  exigirAbierta() {
    if (this.cerrada) throw new ErrorVupa('sesion_cerrada', 'Esta sesión ya ha terminado.')
  }
  exigirParticipante(id: string): ParticipanteVivo {
    const p = this.participantes.get(id)
    if (!p) throw new ErrorVupa('no_autorizado', 'No estás en esta sesión.')
    return p
  }
  /** Solo quien sigue en la sala. */
  participantePorToken(token: unknown): ParticipanteVivo | undefined {
    return typeof token === 'string' ? this.porToken.get(token) : undefined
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
  info(): InfoSesion {
    const { camposEntrada, marca } = this
    const { avisoDatos } = this.presentacion.ajustes
    return {
      pin: this.pin,
      titulo: this.presentacion.titulo,
      fase: this.fase,
      bloqueada: this.bloqueada,
      equipos: this.equipos,
      modoSeguro: this.modoSeguro,
      ambiente: this.ambiente,
      idiomas: this.idiomas,
      ...(camposEntrada && { camposEntrada }),
      ...(avisoDatos && { avisoDatos }),
      ...(marca && { marca }),
      ...(this.opciones.ensayo && { ensayo: true }),
      ...(this.seVuelve && { dentro: this.participantes.size }),
    }
  }
  /** Hace algo suyo cuando le toque: todas las salas de una persona comparten su turno. */
  pedirTurno(tarea: () => void) {
    turnos.pedir(this.pin, tarea, this.opciones.propietario ?? this.pin)
  }
  notificar(soloPara?: string) {
    if (!this.destruida) this.opciones.emisor.notificar(this, soloPara)
  }
}
