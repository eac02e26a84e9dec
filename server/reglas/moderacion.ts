/** En modo seguro, lo que escribe la gente espera a quien presenta: qué textos espera y qué queda de cada respuesta. */
import type { Diapositiva } from '#shared/diapositivas'
import type { Respuesta } from '#shared/respuestas'
import { esCorrecta } from './puntuacion'

export type EstadoTexto = 'pendiente' | 'aprobado' | 'descartado'

function textosPorVer(d: Diapositiva, r: Respuesta): number {
  if (r.tipo === 'nube') return r.palabras.length
  if (r.tipo === 'pizarra') return r.notas.length
  return r.tipo === 'abierta' || (r.tipo === 'escribe' && !esCorrecta(d, r)) ? 1 : 0
}

const DE_FOTO = { pendiente: 'pendiente', aprobada: 'aprobado', rechazada: 'descartado' } as const

/** El estado de sus textos cuando llega; undefined si no hay ninguno que ver. Las fotos llevan consigo el suyo. */
export function alLlegar(d: Diapositiva, r: Respuesta): EstadoTexto[] | undefined {
  if (r.tipo === 'foto') return r.fotos?.map(f => DE_FOTO[f.estado])
  const cuantos = textosPorVer(d, r)
  return cuantos ? Array.from({ length: cuantos }, () => 'pendiente') : undefined
}

/** La respuesta con los textos que valen; null si no le queda ninguno. */
export function conTextos(
  r: Respuesta,
  moderacion: readonly EstadoTexto[] | undefined,
  vale: (estado: EstadoTexto) => boolean,
): Respuesta | null {
  if (!moderacion) return r
  const valen = <T>(textos: T[]): T[] => textos.filter((_, i) => vale(moderacion[i] ?? 'pendiente'))
  if (r.tipo === 'pizarra') return { ...r, notas: valen(r.notas) }
  if (r.tipo === 'foto') return { ...r, fotos: valen(r.fotos ?? []) }
  if (r.tipo !== 'nube') return valen([r])[0] ?? null
  const palabras = valen(r.palabras)
  return palabras.length ? { ...r, palabras } : null
}
