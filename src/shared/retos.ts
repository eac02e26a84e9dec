/** Los retos: un enlace con el que dos personas o dos parejas juegan cuando quieren. */
import type { DiapositivaDe, TipoDiapositiva } from './diapositivas'

export const FORMATOS_RETO = {
  '1v1': { nombre: 'Cara a cara', detalle: '1 contra 1', plazas: 2 },
  '2v2': { nombre: 'Por parejas', detalle: '2 contra 2', plazas: 4 },
} as const
export type FormatoReto = keyof typeof FORMATOS_RETO
export const NOMBRES_EQUIPO_RETO = { a: 'Equipo A', b: 'Equipo B' } as const
export const PLAZAS_EQUIPO_RETO = 2
export const MAX_PREGUNTAS_RETO = 8
export const TIPOS_RETO = ['eleccion', 'verdadero_falso'] as const satisfies TipoDiapositiva[]
export const TIEMPO_RETO_POR_DEFECTO = 20
export const DIAS_RETO = 7
export const MAX_RETOS_DIA = 30
export const MAX_NOMBRE_RETO = 20
export const MARGEN_RESPUESTA_RETO_MS = 1500
export const rutaReto = (token: string): string => `/reto/${token}`
export const CABECERA_JUGADOR_RETO = 'x-jugador'

export type EquipoReto = keyof typeof NOMBRES_EQUIPO_RETO
export const EQUIPOS_RETO = Object.keys(NOMBRES_EQUIPO_RETO) as EquipoReto[]
type TipoReto = (typeof TIPOS_RETO)[number]

/** Una diapositiva como la guarda el reto, con su solución. No sale del servidor. */
export type PreguntaReto = DiapositivaDe<TipoReto> & { tiempo: number }

type Visible = 'id' | 'tipo' | 'titulo' | 'subtitulo' | 'imagen' | 'tiempo' | 'puntos'
export type PreguntaPublicaReto = { tiempo: number } & (
  | Pick<DiapositivaDe<'eleccion'>, Visible | 'multiple' | 'opciones'>
  | Pick<DiapositivaDe<'verdadero_falso'>, Visible>
)
export type SolucionReto = { correctas: string[] } | { correcta: boolean }

export interface ResultadoRespuestaReto {
  indice: number
  respondida: boolean
  correcta: boolean
  puntos: number
  /** La parte de `puntos` que es por racha. */
  bonusRacha: number
  solucion: SolucionReto
}

/** Una persona como la ven todas. */
export interface JugadorReto {
  id: string
  nombre: string
  equipo: EquipoReto | null
  terminado: boolean
  respondidas: number
  puntos: number
}

/** La partida de quien pregunta. */
export interface MiPartidaReto extends JugadorReto {
  /** El sitio de la siguiente pregunta. */
  indice: number
  abierta: { indice: number; pregunta: PreguntaPublicaReto; terminaEn: number } | null
  resultados: ResultadoRespuestaReto[]
}

/** Las de un equipo; en 1v1, todas. */
export interface PlazaReto {
  equipo: EquipoReto | null
  ocupadas: number
  max: number
}
export const estaLlena = ({ ocupadas, max }: PlazaReto): boolean => ocupadas >= max

export interface EstadoReto {
  token: string
  titulo: string
  formato: FormatoReto
  numPreguntas: number
  creadoEn: string
  caducaEn: string
  caducado: boolean
  /** La hora del servidor al contestar, la misma con que se mide `terminaEn`. */
  ahora: number
  /** En el orden en que entraron. */
  jugadores: JugadorReto[]
  plazas: PlazaReto[]
  /** No queda sitio y han acabado todos. */
  completo: boolean
  yo: MiPartidaReto | null
  /** El enlace de la revancha, si la hay. */
  revancha: string | null
}

export interface RetoCreado {
  token: string
  ruta: string
  formato: FormatoReto
  titulo: string
  numPreguntas: number
  caducaEn: string
}
