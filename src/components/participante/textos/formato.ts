import { FORMATO_VALOR } from '#shared/respuestas'

/** Un valor de deslizador, como en la pantalla grande. */
export const valorDe = (locale: string) => {
  const formato = new Intl.NumberFormat(locale, FORMATO_VALOR)
  return (x: number) => formato.format(x)
}

/** Un número como se escribe en ese idioma, con los decimales justos. */
export function formatoDe(locale: string): (x: number, decimales?: number) => string {
  const formatos = new Map<number, Intl.NumberFormat>()
  return (x, decimales = 0) => {
    let formato = formatos.get(decimales)
    if (!formato) {
      formato = new Intl.NumberFormat(locale, { maximumFractionDigits: decimales })
      formatos.set(decimales, formato)
    }
    return formato.format(x)
  }
}
