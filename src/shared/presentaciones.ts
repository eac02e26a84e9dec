/** El documento de una presentación: se guarda entero y cada sala trabaja con su copia. */
import type { Diapositiva, Idioma } from './diapositivas'
import type { CampoEntrada } from './entrada'
import type { Ambiente, MarcaPresentacion } from './temas'

export const MAX_DIAPOSITIVAS = 100
/** Como se llama mientras nadie le pone nombre. */
export const SIN_TITULO = 'Presentación sin título'
/** La que se abre sin entrar en una cuenta. */
export const ID_DEMO = 'demo-vupa'
export const CELEBRACIONES = [
  'confeti',
  'futbol',
  'tenis',
  'baloncesto',
  'caramelos',
  'billetes',
  'globos',
  'estrellas',
  'ninguna',
] as const
export type Celebracion = (typeof CELEBRACIONES)[number]

export type TipoPresentacion = 'charla' | 'reto'

export interface AjustesPresentacion {
  marcadorEntrePreguntas: boolean
  sonido: boolean
  equipos: { activo: boolean; numero: number }
  reacciones: boolean
  preguntasAbiertas: boolean
  /** Ausente: «rapidez». */
  puntuacion?: 'acierto' | 'rapidez'
  confianza?: boolean
  modoSeguro?: boolean
  /** Ausente: «fiesta». */
  ambiente?: Ambiente
  celebracion?: Celebracion
  /** El primero es el principal. */
  idiomas?: Idioma[]
  marca?: MarcaPresentacion
  camposEntrada?: CampoEntrada[]
  avisoDatos?: string
}

/** Quien parta de ellos toma una copia, también de `equipos`. */
export const AJUSTES_POR_DEFECTO: Readonly<AjustesPresentacion> = {
  marcadorEntrePreguntas: true,
  sonido: true,
  equipos: { activo: false, numero: 2 },
  reacciones: true,
  preguntasAbiertas: false,
}

/**
 * Cómo se nombra una foto a quien quizá ya la tenga. Cuenta cada letra, que dos banderas se parecen en casi todas; y sin
 * `crypto.subtle`, que por HTTP no lo hay.
 */
export function huellaDeFoto(foto: string): string {
  let [a, b] = [0, 0]
  for (let i = 0; i < foto.length; i++) {
    const letra = foto.charCodeAt(i)
    a = Math.imul(a ^ letra, 0x01000193)
    b = Math.imul(b ^ letra, 0x85ebca6b) ^ (a >>> 15)
  }
  return `${foto.length} ${a} ${b}`
}

export interface Presentacion {
  id: string
  titulo: string
  tipo: TipoPresentacion
  emoji: string
  diapositivas: Diapositiva[]
  ajustes: AjustesPresentacion
  creadaEn: string
  actualizadaEn: string
  /** Plantilla de la casa o, con `plantillaPropia`, de una cuenta. */
  plantilla?: true
  plantillaPropia?: true
  demo?: true
  /** Solo en la copia de una sala: su plan quita «Hecho con Velmot». */
  sinMarca?: true
}

/** La demo o una plantilla que no guardó una persona; es del sistema mientras no tenga dueño. */
export const esDeLaCasa = (p: Pick<Presentacion, 'plantilla' | 'plantillaPropia' | 'demo'>): boolean =>
  Boolean(p.demo || (p.plantilla && !p.plantillaPropia))

/** Una fila de la biblioteca. */
export interface ResumenPresentacion extends Omit<Presentacion, 'diapositivas' | 'ajustes' | 'creadaEn'> {
  numDiapositivas: number
  ambiente: Ambiente
  conLogo?: true
  compartidaConmigo?: RolCompartido
}
export type RolCompartido = 'ver' | 'editar'

/** Alguien con quien su dueño comparte una presentación. */
export interface Compartido {
  presentacionId: string
  usuarioId: string
  nombre: string
  correo: string
  rol: RolCompartido
}

/** Lo que la página de una pista sabe de ella: nunca su texto ni su pregunta. */
export interface PistaEncontrada {
  presentacionId: string
  diapositivaId: string
  nombre: string
}

/** Las preguntas de un texto o un CSV, ya en diapositivas. */
export interface ResultadoImportacion {
  diapositivas: Diapositiva[]
  /** Lo que se ha cambiado o saltado. */
  avisos: string[]
}
