/** Importes, fechas y descuentos, escritos igual en todas las páginas de ventas. */
import { metodoCobro } from '#shared/referidos'
import { fechaCorta } from '../biblioteca/fechas'

export { formatearDinero as dinero } from '#shared/moneda'
export { descripcionPromo as textoDescuento } from '#shared/promos'
export { fechaCorta as fechaLegible }

/** De un día sin hora. A mediodía sigue siendo ese día casi en cualquier sitio. */
export const fechaDia = (dia: string) => fechaCorta(`${dia}T12:00:00Z`)

export const nombreMetodo = (id: string) => metodoCobro(id)?.nombre ?? id
