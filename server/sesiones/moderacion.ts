/** Los textos libres de la sala: se censuran siempre y, en modo seguro, esperan a quien presenta. */
import { nanoid } from 'nanoid'
import type { Diapositiva } from '#shared/diapositivas'
import type { Respuesta } from '#shared/respuestas'
import type { RespuestaViva } from '../modos/modulo'
import { esCorrecta } from '../reglas/puntuacion'
import { censurar } from '../seguro/malsonantes'
import type { Sesion } from './sesion'

/** Lo escrito que acierta queda como está: una respuesta buena puede estar en la lista de palabras feas. */
export function filtrarTextos(d: Diapositiva, r: Respuesta): Respuesta {
  if (r.tipo === 'nube') return { ...r, palabras: r.palabras.map(censurar) }
  if (r.tipo !== 'abierta' && r.tipo !== 'escribe') return r
  return esCorrecta(d, r) ? r : { ...r, texto: censurar(r.texto) }
}

/** Cuántos de sus textos tiene que ver antes quien presenta. */
function textosPorVer(d: Diapositiva, r: Respuesta): number {
  if (r.tipo === 'nube') return r.palabras.length
  return r.tipo === 'abierta' || (r.tipo === 'escribe' && !esCorrecta(d, r)) ? 1 : 0
}

export function marcarPendientes(s: Sesion, d: Diapositiva, participanteId: string, viva: RespuestaViva) {
  const cuantos = s.modoSeguro ? textosPorVer(d, viva.respuesta) : 0
  if (!cuantos) return
  viva.moderacion = Array.from({ length: cuantos }, () => 'pendiente')
  viva.idsTexto = viva.moderacion.map(() => nanoid(10))
  const enEspera = s.textos.get(d.id) ?? new Map()
  s.textos.set(d.id, enEspera)
  viva.idsTexto.forEach((id, posicion) => {
    enEspera.set(id, { participanteId, posicion })
  })
}

/** La respuesta como cuenta en los resultados; null si no cuenta. */
export function respuestaVisible({ respuesta, moderacion }: RespuestaViva): Respuesta | null {
  if (!moderacion) return respuesta
  if (respuesta.tipo !== 'nube') return moderacion[0] === 'aprobado' ? respuesta : null
  const palabras = respuesta.palabras.filter((_, i) => moderacion[i] === 'aprobado')
  return palabras.length ? { ...respuesta, palabras } : null
}
