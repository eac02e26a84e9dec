/** Quién puede ganar una partida, decida lo que decida el modo de juego, y el podio de un equipo que gana. */
import type { ContextoModo } from './modulo'

interface Fila {
  equipoId: string | null
  puntos: number
}

/** Sin un solo punto en la sala no gana nadie. */
export const alguienPuntua = (contexto: ContextoModo): boolean =>
  contexto.participantes().some(p => p.puntos > 0)

/** Los equipos que pueden ganar: los que tienen gente, si alguien ha puntuado. */
export function aspirantes(contexto: ContextoModo): string[] {
  if (!alguienPuntua(contexto)) return []
  const conGente = new Set(contexto.participantes().map(p => p.equipoId))
  return contexto.equipos.map(e => e.id).filter(id => conGente.has(id))
}

/** Los del equipo ganador, si lo hay, delante; después, por puntos. */
export function ganadoresDelante(ganador: string | null, a: Fila, b: Fila): number {
  const gana = (fila: Fila) => Number(ganador !== null && fila.equipoId === ganador)
  return gana(b) - gana(a) || b.puntos - a.puntos
}
