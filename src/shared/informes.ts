/** Los informes de una sesión guardada: el de cada participante, el de quien presentó y el público. */
import type { Diapositiva, Opcion, TipoDiapositiva } from './diapositivas'
import type { CampoEntrada, DatosEntrada } from './entrada'
import type { HistorialEntrada, Opinion } from './historial'
import type { IdInsignia, ModoQueDecide } from './modos'
import type { FilaMarcadorEquipos } from './puntuacion'
import type { Resultados } from './resultados'

export interface PreguntaInforme {
  /** Su sitio entre todas las diapositivas, desde 0. */
  indice: number
  titulo: string
  tipo: TipoDiapositiva
  conPuntos: boolean
  /** Null: no respondió. */
  tuRespuesta: string | null
  correcta: string | null
  /** Null si no da puntos. */
  acertada: boolean | null
  puntos: number
}
export interface InformePersonal {
  titulo: string
  apodo: string
  avatar: string
  puntos: number
  aciertos: number
  /** Null en una sesión sin puntos. */
  posicion: number | null
  /** El modo de juego que da los puestos; sin él, los dan los puntos. */
  decide?: ModoQueDecide
  total: number
  preguntasConPuntos: number
  insignias: IdInsignia[]
  preguntas: PreguntaInforme[]
  /** Sin «Hecho con Velmot». */
  sinMarca?: true
}

export interface DiapositivaInforme {
  /** Su sitio entre todas las diapositivas, desde 0. */
  indice: number
  titulo: string
  tipo: TipoDiapositiva
  respuestas: number
  /** De 0 a 100; null si no da puntos o no se jugó. */
  acierto: number | null
  resultados: Resultados
  opciones?: Opcion[]
  /** Tal como se jugó, sin lo que ya dicen sus opciones; se publica si sin ella no hay gráfico. */
  jugada?: Omit<Diapositiva, 'notas'>
  noJugada?: true
}
export interface FilaInforme {
  apodo: string
  avatar: string
  puntos: number
  aciertos: number
  posicion: number
  datos?: DatosEntrada
}
export interface InformeSesion extends HistorialEntrada {
  opiniones?: Opinion[]
  camposEntrada?: CampoEntrada[]
  diapositivas: DiapositivaInforme[]
  /** Con los puestos del podio. */
  marcador: FilaInforme[]
  marcadorEquipos?: FilaMarcadorEquipos[]
  /** El modo de juego que los da; sin él, los dan los puntos. */
  decide?: ModoQueDecide
  aciertoMedio: number | null
  /** De 0 a 100. */
  participacionMedia: number
}

/** Para quien tenga el enlace: sin nombres, datos de entrada ni opiniones. */
export interface InformePublico
  extends Omit<InformeSesion, 'opiniones' | 'camposEntrada' | 'valoracion' | 'marcador'> {
  marcador: Omit<FilaInforme, 'datos'>[]
}
