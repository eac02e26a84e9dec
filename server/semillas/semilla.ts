/** Con qué se escriben las presentaciones de la casa. */
import type { Opcion } from '#shared/diapositivas'
import type { AjustesPresentacion, Presentacion } from '#shared/presentaciones'

/** Solo lo que cada una tiene de suyo; fechas, marcas y códigos de pista los pone `sembrar`. */
export interface Semilla extends Pick<Presentacion, 'id' | 'titulo' | 'tipo' | 'emoji' | 'diapositivas'> {
  ajustes?: Partial<AjustesPresentacion>
}

/** Con los ids «a», «b», «c»… */
export const opciones = (...textos: string[]): Opcion[] =>
  textos.map((texto, i) => ({ id: String.fromCharCode(97 + i), texto }))

/** Sin reloj y sin puntos. */
export const CON_CALMA = { tiempo: null, puntos: 0 }
