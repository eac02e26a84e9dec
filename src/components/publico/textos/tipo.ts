/** La forma que comparten las tablas: la de la española, con los tipos justos donde el texto va por bloques. */
import type { textos } from './es'

type Tabla = typeof textos

/** Una lista numerada, una con puntos, un párrafo o, en un solo sitio, la lista de los modos de juego. */
export type BloqueAyuda = { ol: string[] } | { ul: string[] } | { p: string } | { modos: boolean }
export interface ArticuloAyuda {
  id: string
  titulo: string
  resumen: string
  /** Palabras que alguien buscaría y que no están en el título ni en el resumen. */
  claves: string
  contenido: BloqueAyuda[]
}

export type IdLegal = keyof Tabla['legal']['nombres']
export interface PaginaLegal {
  meta: { titulo: string; descripcion: string }
  titulo: string
  resumen: string
  secciones: { id: string; titulo: string; bloques: (string | { lista: string[] })[] }[]
}

export type TextosWeb = Omit<Tabla, 'ayuda' | 'legal'> & {
  ayuda: Omit<Tabla['ayuda'], 'articulos'> & { articulos: ArticuloAyuda[] }
  legal: Omit<Tabla['legal'], IdLegal> &
    Record<IdLegal, PaginaLegal> & { cookies: Pick<Tabla['legal']['cookies'], 'tabla' | 'filas'> }
}

/** Lo que viaja con todas las páginas: los textos legales solo los lee el servidor, y los gráficos, la suya. */
export type TextosCliente = Omit<TextosWeb, 'legal' | 'graficos'>
