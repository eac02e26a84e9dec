/** Las dos cazas, la de pistas con código QR («busqueda») y la de fotos: sus números y lo que se deja ver. */
import type { DiapositivaBusqueda, UbicacionPista } from './diapositivas'
import { clasificar } from './puestos'
import type { FilaBusqueda } from './resultados'

export const MAX_PISTAS = 30
/** Sin «l» ni «o», que se confunden con 1 y 0. */
export const ALFABETO_CODIGO = '23456789abcdefghijkmnpqrstuvwxyz'
export const LONGITUD_CODIGO = 12
const CODIGO = new RegExp(`^[${ALFABETO_CODIGO}]{${LONGITUD_CODIGO}}$`)
export const esCodigoPista = (x: string): boolean => CODIGO.test(x)
export const MAX_BYTES_FOTO = 614_400
export const MENSAJE_FOTO = {
  grande: 'La foto pesa demasiado (máximo 600 KB).',
  no_valida: 'La foto debe ser una imagen JPG, PNG o WebP.',
} as const

/** Puntos de las tres fotos más votadas. */
export const PREMIOS_FOTO = [1000, 600, 300]
export const PUNTOS_POR_VOTO = 100
export const PUNTOS_FOTO_VALIDADA = 1000

/**
 * El marcador de una búsqueda en su orden, con el puesto de cada cual: quienes tienen los mismos puntos y las mismas pistas
 * lo comparten, y quien no ha encontrado nada no tiene.
 */
export const puestosBusqueda = (
  marcador: readonly FilaBusqueda[],
): [fila: FilaBusqueda, puesto: number | null][] =>
  clasificar(marcador, (a, b) => b.puntos - a.puntos || b.encontradas - a.encontradas).map(
    ([fila, puesto]) => [fila, fila.encontradas ? puesto : null],
  )

/** Lo que un participante puede saber de una pista antes de cazarla. */
export interface PistaPublica {
  id: string
  nombre: string
  puntos: number
  conPregunta: boolean
  ubicacion: UbicacionPista | null
  caza?: 'foto' | 'ambos'
  retoFoto?: string
}
export interface BusquedaPublica extends Omit<DiapositivaBusqueda, 'pistas' | 'trampas' | 'notas'> {
  pistas: PistaPublica[]
}

/** Ni códigos, ni textos, ni preguntas, ni cuáles son trampas. */
export function busquedaPublica({
  trampas: _,
  notas: __,
  pistas,
  ...d
}: DiapositivaBusqueda): BusquedaPublica {
  return {
    ...d,
    pistas: pistas.map(({ id, nombre, puntos, pregunta, ubicacion, caza, retoFoto }) => ({
      id,
      nombre,
      puntos,
      conPregunta: pregunta !== null,
      ubicacion,
      ...(caza && { caza }),
      ...(retoFoto && { retoFoto }),
    })),
  }
}
