/** Cuentas y cómo se escriben. */
import { DECIMALES_VALOR } from '#shared/respuestas'

export const porcentaje = (parte: number, total: number) =>
  total > 0 ? Math.round((parte / total) * 100) : 0

/** Las cifras, como se escriben en un idioma. */
export function cifrasEn(locale: string) {
  const formatearNumero = (n: number, decimales = 1) =>
    n.toLocaleString(locale, { maximumFractionDigits: decimales, signDisplay: 'negative' })
  const porCiento = (n: number) =>
    (n / 100).toLocaleString(locale, { style: 'percent', maximumFractionDigits: 1 })
  return {
    formatearNumero,
    /** Un valor de deslizador, tal como es. */
    formatearValor: (n: number) => formatearNumero(n, DECIMALES_VALOR),
    /** «20 %», que no se parte al final de la línea. */
    porCiento,
    /** Lo que sigue a una cifra que se escribe aparte, porque cuenta. */
    signoPorCiento: porCiento(0).slice(1),
  }
}
export const { formatearNumero, formatearValor, porCiento } = cifrasEn('es-ES')

export const suma = (numeros: number[]) => numeros.reduce((a, b) => a + b, 0)
export const acotar = (x: number, min: number, max: number) => Math.min(max, Math.max(min, x))
export const redondear = (x: number, decimales: number) => Math.round(x * 10 ** decimales) / 10 ** decimales

/** «1 voto», «2 votos». */
export const contar = (n: number, singular: string, plural = `${singular}s`) =>
  `${n} ${n === 1 ? singular : plural}`
