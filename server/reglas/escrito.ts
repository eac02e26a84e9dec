/** Cuándo dos textos escritos a mano son la misma respuesta. */
import { normalizarTexto, signosDeTeclado } from '#shared/textos'

export const claveEscrita = (texto: string): string => normalizarTexto(signosDeTeclado(texto))

const leidas = new WeakMap<readonly string[], ReadonlyMap<string, string>>()

/** Cada respuesta aceptada, por su clave y como se escribió. Se leen una vez: las consulta cada respuesta de la sala. */
export function porClave(aceptadas: readonly string[]): ReadonlyMap<string, string> {
  const hechas = leidas.get(aceptadas)
  if (hechas) return hechas
  const claves = new Map(aceptadas.map(a => [claveEscrita(a), a.trim()] as const).reverse())
  claves.delete('')
  leidas.set(aceptadas, claves)
  return claves
}
