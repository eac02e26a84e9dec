/** Lo que se enseña del sitio donde cobra un vendedor: lo justo para que lo reconozca. */
import { metodoCobro, type TipoDatoCobro } from '#shared/referidos'

const PUNTOS = '••••'

export function ocultarDato(tipo: TipoDatoCobro | undefined, dato: string): string {
  const primera = [...dato.slice(0, 2)][0] ?? ''
  if (tipo === 'iban') return `${dato.slice(0, 4)} ${PUNTOS} ${PUNTOS} ${dato.slice(-4)}`
  if (primera === '@') return `${dato.slice(0, 2)}•••`
  if (dato.includes('@')) return `${primera}•••${dato.slice(dato.indexOf('@'))}`
  if (tipo === 'telefono_ch' || /^\+\d+$/.test(dato)) return `${PUNTOS} ••• ${dato.slice(-3)}`
  return `${primera}•••`
}

export const ocultar = (metodo: string, dato: string): string =>
  ocultarDato(metodoCobro(metodo)?.tipoDato, dato)
