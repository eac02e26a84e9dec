/** Cuándo dos textos escritos a mano son la misma respuesta. */
import type { RespuestaDe } from '#shared/respuestas'
import { normalizarTexto, signosDeTeclado } from '#shared/textos'

export const claveEscrita = (texto: string): string => normalizarTexto(signosDeTeclado(texto))

type Escrita = RespuestaDe<'escribe' | 'abierta'>
const clavesLeidas = new WeakMap<Escrita, string>()

/** Leer lo escrito cuesta más que contarlo, y la sala lo cuenta muchas veces. El texto de una respuesta no cambia. */
export function claveDeRespuesta(r: Escrita): string {
  const clave = clavesLeidas.get(r) ?? claveEscrita(r.texto)
  clavesLeidas.set(r, clave)
  return clave
}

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
