import { type Diapositiva, indiceFicha, opcionesDe } from '#shared/diapositivas'
import { fichaDe } from '@/components/ui/paleta'
import type { TextosGraficos } from './textos'

/** Cada opción con su ficha, de 0 a 5; la que solo tiene imagen se llama como su forma. */
export const opcionesConFicha = (d: Diapositiva, t: TextosGraficos) =>
  opcionesDe(d, t).map((o, i) => {
    const indice = indiceFicha(d, o.id, i) % 6
    return { ...o, indice, texto: o.texto || t.formas[fichaDe(indice).forma] }
  })
