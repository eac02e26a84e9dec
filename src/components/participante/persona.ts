import type { AcuseFallido } from '#shared/sesion'
import { textosActuales } from './usarTextos'

export const esPin = (texto: string) => /^[0-9]{6}$/.test(texto)

/** Por qué no se ha podido, en el idioma de quien participa. */
export function textoError({ error, mensaje }: Partial<AcuseFallido>) {
  const t = textosActuales()
  // Este lo escribe el propio móvil, y solo en español.
  if (error === 'sin_conexion') return t.errorGenerico
  if (error && error !== 'error_interno' && Object.hasOwn(t.errores, error))
    return t.errores[error as keyof typeof t.errores]
  return mensaje || t.errorGenerico
}
