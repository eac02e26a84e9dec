/** Con qué se dibujan los resultados guardados de una diapositiva. */
import type { Diapositiva, TipoDiapositiva } from '#shared/diapositivas'
import type { DiapositivaInforme } from '#shared/informes'
import type { Presentacion } from '#shared/presentaciones'
import { TIPOS_DIAPOSITIVA } from '@/components/comun/diapos'
import { diapositivaDeducida } from '@/components/resultados/deducida'

/** De 0 a 100. */
export const participacionDiapositiva = (
  { respuestas }: Pick<DiapositivaInforme, 'respuestas'>,
  participantes: number,
): number => (participantes > 0 ? Math.min(100, (respuestas / participantes) * 100) : 0)

/** La que hoy ocupa su sitio, si sigue siendo del mismo tipo; si no, una hecha con lo que dicen los resultados. */
export function diapositivaParaResultados(
  { indice, titulo, tipo, resultados }: DiapositivaInforme,
  presentacion?: Presentacion,
): Diapositiva {
  const deHoy = presentacion?.diapositivas[indice]
  if (deHoy?.tipo === tipo) return deHoy
  return diapositivaDeducida({ id: `informe-${indice}`, titulo, tipo, resultados })
}

/** El que llegue de otra versión se lee tal cual. */
export const nombreTipo = (tipo: string): string =>
  Object.hasOwn(TIPOS_DIAPOSITIVA, tipo) ? TIPOS_DIAPOSITIVA[tipo as TipoDiapositiva].nombre : tipo
