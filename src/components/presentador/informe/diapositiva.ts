/** Con qué se dibujan los resultados guardados de una diapositiva. */
import { DATOS_TIPO, type Diapositiva, type TipoDiapositiva } from '#shared/diapositivas'
import type { DiapositivaInforme } from '#shared/informes'
import { TIPOS_DIAPOSITIVA } from '@/components/comun/diapos'
import { diapositivaDeducida } from '@/components/resultados/deducida'

/** De 0 a 100. */
export const participacionDiapositiva = (
  { respuestas }: Pick<DiapositivaInforme, 'respuestas'>,
  participantes: number,
): number => (participantes > 0 ? Math.min(100, (respuestas / participantes) * 100) : 0)

/** La que se jugó; en un informe que no la trae, una hecha con lo que dicen los resultados. */
export function diapositivaParaResultados(d: DiapositivaInforme): Diapositiva {
  const { indice, titulo, tipo, resultados, opciones, jugada } = d
  if (!jugada) return diapositivaDeducida({ id: `informe-${indice}`, titulo, tipo, resultados, opciones })
  const { lista } = DATOS_TIPO[tipo]
  return { ...jugada, ...(lista && { [lista]: opciones }) } as Diapositiva
}

/** El que llegue de otra versión se lee tal cual. */
export const nombreTipo = (tipo: string): string =>
  Object.hasOwn(TIPOS_DIAPOSITIVA, tipo) ? TIPOS_DIAPOSITIVA[tipo as TipoDiapositiva].nombre : tipo
