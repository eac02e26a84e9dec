import { metodoCobro } from '#shared/referidos'
import { fechaCorta } from '../fechas'

/** De un día sin hora. A mediodía sigue siendo ese día casi en cualquier sitio. */
export const fechaDia = (dia: string) => fechaCorta(`${dia}T12:00:00Z`)

export const nombreMetodo = (id: string) => metodoCobro(id)?.nombre ?? id

/** Donde se escribe un número: el servidor lo lee como está escrito, y dice entre cuáles tiene que estar. */
export const CAMPO_NUMERO = { inputMode: 'decimal', autoComplete: 'off' } as const
