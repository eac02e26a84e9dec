/** Los números como se escriben aquí, diga lo que diga el idioma del navegador. */

/** El punto ante las tres últimas cifras separa miles, salvo tras un cero; cualquier otro punto o coma, los decimales. */
export function leerNumero(texto: string): number {
  const limpio = texto.replace(/\s/g, '')
  const enMiles = /^-?(?!0*\.)\d+(\.\d{3})+$/.test(limpio)
  const cifras = enMiles
    ? limpio.replaceAll('.', '')
    : limpio.replace(/[.,](?=\d{3}[.,])/g, '').replace(',', '.')
  return /^-?(\d+\.?\d*|\.\d+)$/.test(cifras) ? Number(cifras) : Number.NaN
}

export const escribirNumero = (n: number) => `${n}`.replace('.', ',')
