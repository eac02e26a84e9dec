import type { TipoDiapositiva } from '#shared/diapositivas'
import type { Respuesta } from '#shared/respuestas'
import type { DiapositivaPublica } from '#shared/vistas'

export type DiapositivaMovil<T extends TipoDiapositiva> = Extract<DiapositivaPublica, { tipo: T }>

/** Lo que la pantalla de la pregunta da a toda entrada de respuesta. La respuesta a medias vive en la entrada. */
export interface EntradaRespuesta<T extends TipoDiapositiva = TipoDiapositiva> {
  /** Sin soluciones y en el idioma de quien participa. */
  d: DiapositivaMovil<T>
  enviar: (respuesta: Respuesta) => void
  enviando: boolean
  /** Cuándo se cierra, en la hora de este móvil; null sin plazo o con el reloj congelado. */
  cierre: number | null
}
