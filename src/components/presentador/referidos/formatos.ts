import { LIMITES_PROMO } from '#shared/promos'
import { metodoCobro } from '#shared/referidos'
import { fechaCorta } from '../fechas'

/** De un día sin hora. A mediodía sigue siendo ese día casi en cualquier sitio. */
export const fechaDia = (dia: string) => fechaCorta(`${dia}T12:00:00Z`)

export const nombreMetodo = (id: string) => metodoCobro(id)?.nombre ?? id

/** Donde se escribe una comisión, en tanto por ciento. */
export const CAMPO_COMISION = { type: 'number', min: 0, max: LIMITES_PROMO.comisionMax, step: 0.5 }
