/** Los números con que se puntúa y lo que sale de puntuar. */

export const FACTOR_RAPIDEZ = 0.5
/** Lo que vale una pregunta de puntos dobles. */
export const PUNTOS_DOBLES = 2000
export const BONUS_RACHA = 100
export const BONUS_RACHA_MAX = 500
export const SEGUNDOS_PREPARACION = 3
/** Para quien ha dicho que necesita más tiempo. */
export const FACTOR_TIEMPO_EXTRA = 1.5
export const PENALIZACION_CONFIANZA = 100

export interface Equipo {
  id: string
  nombre: string
  /** El de una ficha de respuesta. */
  color: 'mango' | 'menta' | 'uva' | 'cielo' | 'chicle' | 'limon'
}

/** Los nombres no siguen a los ids: así están guardados en las partidas. */
export const EQUIPOS_VUPA: Equipo[] = [
  { id: 'mangos', nombre: 'Limas', color: 'mango' },
  { id: 'mentas', nombre: 'Aguas', color: 'menta' },
  { id: 'uvas', nombre: 'Violetas', color: 'uva' },
  { id: 'cielos', nombre: 'Celestes', color: 'cielo' },
  { id: 'chicles', nombre: 'Rosas', color: 'chicle' },
  { id: 'limones', nombre: 'Amarillos', color: 'limon' },
]

export interface ResultadoPersonal {
  correcta: boolean
  /** Negativo si se pierden. */
  puntosGanados: number
  racha: number
  /** La parte de `puntosGanados` que es por racha. */
  bonusRacha: number
}

export interface EntradaMarcador {
  participanteId: string
  apodo: string
  avatar: string
  puntos: number
  posicion: number
  /** Puestos ganados desde la última pregunta. */
  cambio: number
  equipoId: string | null
}
export interface FilaMarcadorEquipos {
  equipo: Equipo
  puntos: number
  miembros: number
  posicion: number
}
