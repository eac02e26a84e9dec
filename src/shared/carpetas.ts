/** Las carpetas de «Mis presentaciones»: lo que servidor y páginas saben de ellas. */

export const COLORES_CARPETA = ['mango', 'menta', 'chicle', 'uva', 'cielo', 'limon'] as const
export const MAX_CARPETAS = 100
/** En letras: un emoji cuenta como una. */
export const MAX_NOMBRE_CARPETA = 60

export type ColorCarpeta = (typeof COLORES_CARPETA)[number]

export interface Carpeta {
  id: string
  nombre: string
  color: ColorCarpeta | null
  orden: number
  numPresentaciones: number
  creadoEn: string
  actualizadoEn: string
}

export type CambiosCarpeta = Partial<Pick<Carpeta, 'nombre' | 'color' | 'orden'>>
