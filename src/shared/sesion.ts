/** La sala en directo: personas, fases y lo que cada petición y cada aviso llevan. */
import type { CodigoFallo, DetallesFallo } from './api'
import type { Idioma } from './diapositivas'
import type { CampoEntrada } from './entrada'
import type { IdInsignia } from './modos'
import type { Equipo } from './puntuacion'
import type { Ambiente, MarcaPresentacion } from './temas'

export const AVATARES = ['🦊', '🐙', '🦄', '🐸', '🐼', '🦖', '🐝', '🦉', '🐳', '🦩', '🐢', '🐯']
export const REACCIONES = {
  corazon: '💖',
  risa: '😂',
  aplauso: '👏',
  sorpresa: '😮',
  fuego: '🔥',
  pulgar: '👍',
} as const
export type IdReaccion = keyof typeof REACCIONES
export const MAX_APODO = 20

export type ModoSesion = 'en_vivo' | 'a_tu_ritmo'
export type Fase = 'sala' | 'preparacion' | 'pregunta' | 'resultados' | 'marcador' | 'podio' | 'cerrada'

export interface ParticipantePublico {
  id: string
  apodo: string
  avatar: string
  equipoId: string | null
  puntos: number
  racha: number
  conectado: boolean
  insignias: IdInsignia[]
  tiempoExtra?: true
}

export const ESTADOS_PREGUNTA = ['visible', 'destacada', 'respondida', 'oculta'] as const
export type EstadoPregunta = (typeof ESTADOS_PREGUNTA)[number]
export interface PreguntaPublico {
  id: string
  texto: string
  apodo: string | null
  votos: number
  estado: EstadoPregunta
  creadaEn: number
  /** Solo para quien presenta. */
  pendiente?: true
  /** Solo en la vista de un participante. */
  votadaPorMi?: boolean
  mia?: true
}

/** Lo que se sabe de una sala antes de entrar. */
export interface InfoSesion {
  pin: string
  titulo: string
  fase: Fase
  bloqueada: boolean
  equipos: Equipo[]
  modoSeguro: boolean
  ambiente: Ambiente
  idiomas: Idioma[]
  camposEntrada?: CampoEntrada[]
  avisoDatos?: string
  marca?: MarcaPresentacion
  ensayo?: true
  /** Solo a tu ritmo y sin acabar: cuánta gente ha entrado. */
  dentro?: number
}

/** La contestación de toda petición en tiempo real. */
export type Acuse<T extends object = object> = ({ ok: true } & T) | AcuseFallido
export interface AcuseFallido extends DetallesFallo {
  ok: false
  error: CodigoFallo
  mensaje: string
}
export type MotivoFuera = 'expulsado' | 'sesion_cerrada'
