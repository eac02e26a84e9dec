import { metodoCobro } from '#shared/referidos'
import { fechaCorta } from '../biblioteca/fechas'

/** De un día sin hora. A mediodía sigue siendo ese día casi en cualquier sitio. */
export const fechaDia = (dia: string) => fechaCorta(`${dia}T12:00:00Z`)

export const nombreMetodo = (id: string) => metodoCobro(id)?.nombre ?? id
