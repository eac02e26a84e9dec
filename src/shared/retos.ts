/** Los retos: un enlace con el que dos personas o dos parejas juegan cuando quieren. */
import type { TipoDiapositiva } from './diapositivas'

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
