import type { DiapositivaDe, TipoDiapositiva } from '#shared/diapositivas'

/** Lo que recibe quien dibuja los campos propios de un tipo. */
export interface PropsCampos<T extends TipoDiapositiva = TipoDiapositiva> {
  d: DiapositivaDe<T>
  /** Sobre la última versión, también si la respuesta llega más tarde. */
  cambiar(cambios: Partial<DiapositivaDe<T>> | ((d: DiapositivaDe<T>) => Partial<DiapositivaDe<T>>)): void
  /** Guarda y abre las tarjetas de una búsqueda. */
  imprimirPistas: () => void
}
