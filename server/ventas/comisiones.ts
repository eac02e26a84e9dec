/** Por qué estados pasa una comisión. */
import { DIA_MS } from '#shared/dias'
import { REGLAS_REFERIDOS } from '#shared/referidos'

export const GARANTIA_MS = REGLAS_REFERIDOS.diasGarantia * DIA_MS

/** Lo de este momento o antes ya ha pasado la garantía. */
export const corteGarantia = (): string => new Date(Date.now() - GARANTIA_MS).toISOString()

/** El estado de una fila de `comisiones`; `@corte` es el de la garantía. */
export const SQL_ESTADO = `CASE
  WHEN pagada_en IS NOT NULL THEN 'pagada'
  WHEN anulada_en IS NOT NULL THEN 'anulada'
  WHEN solicitud_id IS NOT NULL THEN 'solicitada'
  WHEN comisiones.fecha <= @corte THEN 'lista'
  ELSE 'pendiente' END`
