/** Una opción de una lista que ya estaba escrita, se importe o se pegue. */

/** Señala una respuesta correcta. */
export const MARCA = /^(\*|\(x\)|\[x\])\s*/i
const MARCA_FINAL = /^(\(x\)|\[x\])$/i
export const VINETA = /^([-–•·●○▪◦]|[a-f1-6][).]-?)\s+/i

export interface OpcionLeida {
  texto: string
  correcta: boolean
}

/** La marca va delante o detrás de la viñeta, o al final de la línea. */
export function leerOpcion(linea: string): OpcionLeida {
  const conVineta = linea.replace(MARCA, '')
  const marcada = conVineta.replace(VINETA, '')
  const texto = marcada.replace(MARCA, '')
  if (texto !== marcada) return { texto, correcta: true }
  if (MARCA_FINAL.test(texto.slice(-3))) return { texto: texto.slice(0, -3).trim(), correcta: true }
  return { texto, correcta: conVineta !== linea }
}
