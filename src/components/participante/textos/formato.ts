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
