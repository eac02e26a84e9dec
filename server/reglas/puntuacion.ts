/** Si una respuesta acierta y cuántos puntos gana. */
import { type Diapositiva, esDeReto, tienePuntos } from '#shared/diapositivas'
import { pinDentro } from '#shared/geometria'
import {
  BONUS_RACHA,
  BONUS_RACHA_MAX,
  FACTOR_RAPIDEZ,
  PENALIZACION_CONFIANZA,
  type ResultadoPersonal,
} from '#shared/puntuacion'
import type { Respuesta } from '#shared/respuestas'
import { claveDeRespuesta, porClave } from './escrito'

export interface OpcionesPuntuacion {
  /** «acierto»: los mismos puntos a cualquier velocidad. */
  modo?: 'acierto' | 'rapidez'
  confianza?: 1 | 2 | 3 | null
  /** Contra qué se mide la rapidez; ausente, el `tiempo` de la diapositiva. */
  tiempoTotalSeg?: number | null
}

/** Null: la diapositiva no tiene respuesta buena. */
export function esCorrecta(d: Diapositiva, r: Respuesta | null): boolean | null {
  if (!esDeReto(d)) return null
  switch (d.tipo) {
    case 'eleccion': {
      if (r?.tipo !== 'eleccion') return false
      const marcadas = new Set(r.opciones)
      return marcadas.size === new Set(d.correctas).size && d.correctas.every(id => marcadas.has(id))
    }
    case 'verdadero_falso':
      return r?.tipo === 'verdadero_falso' && r.valor === d.correcta
    case 'escribe':
      return r?.tipo === 'escribe' && porClave(d.aceptadas).has(claveDeRespuesta(r))
    case 'ordenar':
      return (
        r?.tipo === 'ordenar' &&
        r.orden.length === d.elementos.length &&
        d.elementos.every((e, i) => e.id === r.orden[i])
      )
    case 'deslizador':
      if (d.correcto === null) return null
      return r?.tipo === 'deslizador' && Math.abs(r.valor - d.correcto) <= d.tolerancia + 1e-9
    case 'pin': {
      const { zonaCorrecta: zona, proporcion } = d
      if (!zona) return null
      return r?.tipo === 'pin' && r.pines.some(p => pinDentro(p, zona, proporcion))
    }
  }
}

/** Al instante, todos los puntos; al acabar el tiempo, la mitad. */
export function puntosPorRapidez(
  base: number,
  tiempoUsadoMs: number,
  tiempoTotalSeg?: number | null,
): number {
  if (!tiempoTotalSeg || tiempoTotalSeg <= 0) return base
  const gastado = Math.min(1, Math.max(0, tiempoUsadoMs / (tiempoTotalSeg * 1000)))
  return Math.round(base * (1 - gastado * FACTOR_RAPIDEZ))
}

export const bonusRacha = (racha: number): number =>
  racha < 2 ? 0 : Math.min(BONUS_RACHA_MAX, BONUS_RACHA * (racha - 1))

export function puntuar(
  d: Diapositiva,
  r: Respuesta | null,
  tiempoUsadoMs: number,
  rachaPrevia: number,
  { modo, confianza, tiempoTotalSeg }: OpcionesPuntuacion = {},
): ResultadoPersonal {
  // Sin responder, o sin una respuesta buena, no hay acierto ni fallo.
  const acierto = r && esCorrecta(d, r)
  if (!acierto) {
    const penaliza = acierto === false && tienePuntos(d) && confianza
    const puntosGanados = penaliza ? (1 - confianza) * PENALIZACION_CONFIANZA : 0
    return { correcta: false, puntosGanados, racha: 0, bonusRacha: 0 }
  }
  if (!tienePuntos(d)) return { correcta: true, puntosGanados: 0, racha: rachaPrevia, bonusRacha: 0 }
  const racha = rachaPrevia + 1
  const bonus = bonusRacha(racha)
  const base =
    modo === 'acierto' ? d.puntos : puntosPorRapidez(d.puntos, tiempoUsadoMs, tiempoTotalSeg ?? d.tiempo)
  return { correcta: true, puntosGanados: base * (confianza ?? 1) + bonus, racha, bonusRacha: bonus }
}

/** El nuevo total, que no baja de 0, y el resultado con lo que de verdad ha cambiado. */
export function aplicarPuntos(puntos: number, res: ResultadoPersonal) {
  const total = Math.max(0, puntos + res.puntosGanados)
  const cambio = total - puntos
  return { puntos: total, res: cambio === res.puntosGanados ? res : { ...res, puntosGanados: cambio } }
}
