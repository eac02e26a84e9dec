import { mascaraFicha } from '@/components/ui/FormaFicha'
import { fichaDe } from '@/components/ui/paleta'

/** Las seis formas que llevan las obras por detrás, como variables del elemento que las contiene. */
export const FORMAS_DORSO = Object.fromEntries(
  Array.from({ length: 6 }, (_, i) => [`--forma-${i}`, mascaraFicha(fichaDe(i).forma)]),
)
