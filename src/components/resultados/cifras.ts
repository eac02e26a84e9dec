/** Cuentas y cómo se escriben. */
import { FORMATO_VALOR } from '#shared/respuestas'

export const porcentaje = (parte: number, total: number) =>
  total > 0 ? Math.round((parte / total) * 100) : 0

/** Las cifras, como se escriben en un idioma. Un formato cuesta mucho más hacerlo que usarlo. */
export function cifrasEn(locale: string) {
  const escribir = (opciones: Intl.NumberFormatOptions) =>
    new Intl.NumberFormat(locale, { ...opciones, signDisplay: 'negative' })
  const [numero, valor] = [escribir({ maximumFractionDigits: 1 }), escribir(FORMATO_VALOR)]
  const parte = new Intl.NumberFormat(locale, { style: 'percent', maximumFractionDigits: 1 })
  const porCiento = (n: number) => parte.format(n / 100)
  return {
    formatearNumero: (n: number) => numero.format(n),
    /** Un valor de deslizador, tal como es. */
    formatearValor: (n: number) => valor.format(n),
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

export const masVotadas = <T extends { votos: number }>(cosas: T[]): T[] =>
  cosas.toSorted((a, b) => b.votos - a.votos)

/** «1 voto», «12.000 votos». */
export const contar = (n: number, singular: string, plural = `${singular}s`) =>
  `${formatearNumero(n)} ${n === 1 ? singular : plural}`
