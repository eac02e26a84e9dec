import type { ErrorComun } from '#shared/resultados'
import { porcentaje } from './cifras'

const MIN_PERSONAS = 2
const MIN_PORCENTAJE = 30

/**
 * El fallo más repetido, si lo es de verdad: ni de una sola persona, ni de pocas, ni empatado con otro. El de una opción
 * que solo es una imagen no se puede decir.
 */
export function errorComunDe(
  clave: string,
  texto: string,
  veces: number,
  respondieron: number,
  empate = false,
): ErrorComun | undefined {
  if (!texto || empate || respondieron <= 0 || veces < MIN_PERSONAS) return
  if ((veces / respondieron) * 100 < MIN_PORCENTAJE) return
  const deCada10 = Math.floor((veces * 10) / respondieron + 1e-9)
  return {
    clave,
    texto,
    porcentaje: porcentaje(veces, respondieron),
    deCada10: Math.min(10, Math.max(1, deCada10)),
  }
}
