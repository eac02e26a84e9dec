/** Cuánto del nombre y del correo de una persona ve quien no es ella. */
const palabras = (nombre: string) => nombre.trim().split(/\s+/)
const inicial = (texto: string) => (texto ? String.fromCodePoint(texto.codePointAt(0) as number) : '')

export const nombreDePila = (nombre: string): string => palabras(nombre)[0] ?? ''

/** «Ana P.» */
export function nombreCorto(nombre: string): string {
  const [primera = '', segunda] = palabras(nombre)
  return segunda ? `${primera} ${inicial(segunda).toUpperCase()}.` : primera
}

/** «a***@correo.es» */
export function correoOculto(correo: string): string {
  const [local = '', dominio = ''] = correo.split('@')
  return `${inicial(local)}***@${dominio}`
}
