/** Lo que queda de las sesiones pasadas: historial, opiniones y ligas. */
import type { IdInsignia } from './modos'
import type { TipoPresentacion } from './presentaciones'

export interface HistorialEntrada {
  sesionId: string
  presentacionId: string
  titulo: string
  tipo: TipoPresentacion
  empezadaEn: string
  terminadaEn: string | null
  participantes: number
  juego: string
  grupo: string | null
  valoracion?: { media: number; total: number }
}
/** El acierto medio de cada sesión, por su id; null si no daba puntos. */
export type AciertosMedios = Record<string, number | null>

/** Cuántas sesiones hay de cada presentación, por su id. */
export type SesionesPorPresentacion = Record<string, number>
export interface Opinion {
  estrellas: number
  comentario: string | null
  en: string
}
/** Lo que necesita la pantalla de despedida de un móvil. */
export interface EstadoCierre {
  puedeValorar: boolean
  yaValorada: boolean
  /** El camino de la página pública de resultados, si la hay. */
  enlaceResultados: string | null
}
/** La página pública con los resultados de una sesión. */
export interface EnlaceResultados {
  sesionId: string
  token: string
  /** La dirección completa. */
  url: string
  creadoEn: string
}
export interface ResumenLiga {
  grupo: string
  sesiones: number
}
export interface PuestoLiga {
  apodo: string
  avatar: string
  puntos: number
  sesiones: number
  victorias: number
  insignias: IdInsignia[]
  posicion: number
}
export interface ClasificacionLiga {
  grupo: string
  sesiones: number
  clasificacion: PuestoLiga[]
}
