/** Todo importe va en dólares y se escribe igual en todas partes. */
export const MONEDA = 'USD'
export const LOCALE_PANEL = 'es-ES'

const formato = (importe: number, locale: string, minimo: number) =>
  new Intl.NumberFormat(locale, {
    style: 'currency',
    currency: MONEDA,
    minimumFractionDigits: minimo,
    maximumFractionDigits: 2,
  }).format(importe)

export const formatearDinero = (importe: number, locale = LOCALE_PANEL): string =>
  formato(importe, locale, Number.isInteger(importe) ? 0 : 2)
/** Con céntimos siempre, para importes en columna. */
export const formatearDineroExacto = (importe: number, locale = LOCALE_PANEL): string =>
  formato(importe, locale, 2)
export const redondearCentimos = (importe: number): number => Math.round(importe * 100) / 100
/** Redondeada: la suma de varios importes con céntimos deja restos, y «6 US$» se leería «6,00 US$». */
export const sumarDinero = (importes: number[]): number =>
  redondearCentimos(importes.reduce((suma, importe) => suma + importe, 0))
