/** Cómo se llama una diapositiva de un informe y cuánta gente participó en ella. */
import type { TipoDiapositiva } from '#shared/diapositivas'
import type { DiapositivaInforme } from '#shared/informes'
import { TIPOS_DIAPOSITIVA } from '@/components/comun/diapos'

/** De 0 a 100. */
export const participacionDiapositiva = (
  { respuestas }: Pick<DiapositivaInforme, 'respuestas'>,
  participantes: number,
): number => (participantes > 0 ? Math.min(100, (respuestas / participantes) * 100) : 0)

/** El que llegue de otra versión se lee tal cual. */
export const nombreTipo = (tipo: string): string =>
  Object.hasOwn(TIPOS_DIAPOSITIVA, tipo) ? TIPOS_DIAPOSITIVA[tipo as TipoDiapositiva].nombre : tipo
