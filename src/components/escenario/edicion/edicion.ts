/** Escribir sobre la propia diapositiva, tal como se proyectará: lo que comparten sus campos. */
import type { ComponentType, ReactNode } from 'react'
import type { Diapositiva } from '#shared/diapositivas'
import { MAX_LETRAS } from '#shared/limites'

/** Cada cambio es una diapositiva nueva, entera. */
export interface PropsEdicion<D extends Diapositiva = Diapositiva> {
  d: D
  onCambio: (diapositiva: Diapositiva) => void
}
/** Con qué se escribe. El escenario no lo trae: la pantalla de la sala no lo necesita. */
export interface EdicionEscenario extends Pick<PropsEdicion, 'onCambio'> {
  Titulo: ComponentType<PropsEdicion & { clase: string }>
  Opciones: ComponentType<PropsEdicion & { siNoSeEdita: ReactNode }>
}

/** Cuántas entradas se pueden dejar, de menos a más. */
export const LIMITES_EDICION = {
  eleccion: [2, 6],
  sondeo: [2, 6],
  ranking: [2, 6],
  reparte100: [2, 6],
  ordenar: [3, 6],
  escala: [1, 6],
  cuadrante: [1, 6],
} as const

/** Las que se leen de lejos, y hasta dónde se corrige un texto que ya llegó más largo. */
export type Letras = readonly [nuevo: number, largo: number]
export const LETRAS_ENTRADA: Letras = [75, MAX_LETRAS.opcion]
