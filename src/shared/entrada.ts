/** El formulario que la sala puede pedir antes de entrar. */
import type { Idioma } from './diapositivas'
import { fechaDiaValida } from './dias'

export const MAX_CAMPOS_ENTRADA = 5
export const MAX_AVISO_DATOS = 500
/** De lo que se pregunta y de cada opción de una lista. */
export const MAX_ROTULO_ENTRADA = 60
export const MAX_AYUDA_ENTRADA = 200
/** Cuántas puede tener una lista. */
export const OPCIONES_LISTA = [2, 30] as const
export const MAX_TEXTO_ENTRADA = 100
export const TIPOS_CAMPO = ['texto', 'lista', 'fecha', 'numero', 'email', 'pais', 'genero'] as const
export const OPCIONES_GENERO = ['mujer', 'hombre', 'no_binario', 'otro', 'prefiero_no_decirlo'] as const

export interface TextosCampo {
  etiqueta?: string
  ayuda?: string
  opciones?: string[]
}
export interface CampoEntrada {
  id: string
  etiqueta: string
  tipo: (typeof TIPOS_CAMPO)[number]
  obligatorio: boolean
  /** Solo en «lista». */
  opciones?: string[]
  ayuda?: string
  traducciones?: Partial<Record<Idioma, TextosCampo>>
}

/** Lo que contestó una persona, por id de campo; lo vacío no está. */
export type DatosEntrada = Record<string, string>

/** No hay año 0. */
export const esFechaDeEntrada = (x: string): boolean => fechaDiaValida(x) && x >= '0001'
