/** La respuesta de un participante, ya comprobada y en su única forma. */
import type { Punto } from './geometria'

export const COLORES_NOTA = ['limon', 'chicle', 'menta', 'cielo', 'mango', 'uva'] as const
export type ColorNota = (typeof COLORES_NOTA)[number]
export const MAX_CARACTERES_DIBUJO = 307_200
export const MAX_CARACTERES_PALABRA = 25
export const MAX_CARACTERES_NOTA = 60
/** Cómo se escribe un valor de deslizador: con los decimales que tiene, y sin partir un año en miles. */
export const FORMATO_VALOR = { maximumFractionDigits: 12, useGrouping: 'min2' } as const
/** Los decimales de un valor, tres como mucho: la media de varios lleva los suyos. */
export const decimalesDe = (valor: number): number =>
  [0, 1, 2].find(n => Number.isInteger(Number((valor * 10 ** n).toFixed(6)))) ?? 3

export interface NotaPizarra extends Punto {
  texto: string
  color: ColorNota
  /** Al enviarla: se ha elegido la zona y no el punto, y la sala le busca un hueco. */
  enZona?: true
  /** Lo añade la sala al guardar. */
  id?: string
  votos?: number
}
export type EstadoFoto = 'pendiente' | 'aprobada' | 'rechazada'
export interface FotoRespuesta {
  id: string
  /** El de su llegada. Falta en las antiguas. */
  numero?: number
  imagen: string
  estado: EstadoFoto
  votos: number
  puntos: number
}

export type Respuesta =
  | { tipo: 'eleccion' | 'sondeo'; opciones: string[] }
  | { tipo: 'verdadero_falso'; valor: boolean }
  | { tipo: 'escribe' | 'abierta'; texto: string }
  | { tipo: 'ordenar' | 'ranking'; orden: string[] }
  | { tipo: 'deslizador'; valor: number }
  | { tipo: 'nube'; palabras: string[] }
  /** `parcial`, al enviarla: se acaba el tiempo, y vale lo valorado hasta ahora. */
  | { tipo: 'escala'; valores: Record<string, number>; parcial?: true }
  | { tipo: 'reparte100'; reparto: Record<string, number> }
  | { tipo: 'cuadrante'; posiciones: Record<string, Punto> }
  /** Con los votos que ha tenido, si se votan. */
  | { tipo: 'dibujo'; imagen: string; votos?: number }
  | { tipo: 'pin'; pines: Punto[] }
  | { tipo: 'pizarra'; notas: NotaPizarra[] }
  | RespuestaBusqueda
  | { tipo: 'foto'; imagen: string; fotos?: FotoRespuesta[] }

/** Lo que llega del móvil es un código, una foto o una opción; lo guardado, el resumen de lo cazado. */
export interface RespuestaBusqueda {
  tipo: 'busqueda'
  codigo?: string
  pistaId?: string
  imagen?: string
  opcion?: string
  encontradas?: string[]
  puntos?: number
}
export type RespuestaDe<T extends Respuesta['tipo']> = Extract<Respuesta, { tipo: T }>
