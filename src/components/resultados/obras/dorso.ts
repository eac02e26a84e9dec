import { mascaraFicha } from '@/components/ui/FormaFicha'
import { fichaDe } from '@/components/ui/paleta'

/** Cada forma, en sombra sobre su color: lo que una obra lleva por detrás. Van en el elemento que contiene las obras. */
export const DORSOS = Object.fromEntries(
  Array.from({ length: 6 }, (_, i) => [
    `--dorso-${i}`,
    mascaraFicha(fichaDe(i).forma).replace('<path', '<path opacity=".2"'),
  ]),
)
export const dorso = (ficha: number) => ({ '--dorso': `var(--dorso-${ficha})` })
