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
export interface Opinion {
  estrellas: number
  comentario: string | null
  en: string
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
