/** Lo que la sala guarda de cada persona. */
import type { DatosEntrada } from '#shared/entrada'
import type { IdComodin, IdInsignia } from '#shared/modos'
import type { PorFases } from './fase'

export interface UsoComodin {
  comodin: IdComodin
  opcionesQuitadas: string[]
  /** Con «Congelar», cuándo acaba su tiempo si no tiene más. */
  terminaEnPropio: number | null
}
/** Dónde va una persona en una sesión a tu ritmo. */
export interface EstadoRitmo extends PorFases<'pregunta' | 'resultados' | 'marcador'> {
  /** El número de diapositivas cuando ya ha acabado. */
  indice: number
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
  /** Cuándo perdió la última; −∞ si no se espera que vuelva. */
  seFueEn: number
  ultimaReaccion: number
  /** Su orden de cada diapositiva «ordenar». */
  barajados: Map<string, string[]>
  /** Cuántas notas de una pizarra enseña su móvil. */
  notasALaVista: number
  ritmo: EstadoRitmo | null
  insignias: IdInsignia[]
  comodines: Set<IdComodin>
  usos: Map<string, UsoComodin>
  tiempoExtra: boolean
  datos: DatosEntrada
  /** Con qué petición entró, si el móvil la marcó: repetida, no crea a otra persona. */
  intento: string | null
  /** Ha respondido, preguntado o votado algo: desde entonces nadie ocupa su sitio. */
  participa: boolean
  /** Con qué petición llegó su última nota, foto, pista o pregunta: repetida, no cuenta otra vez. */
  ultimaAportacion: string | null
}
