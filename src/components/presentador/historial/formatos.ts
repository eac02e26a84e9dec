/** Cómo se escriben las cifras de una sesión pasada. */
import { porCiento } from '@/components/resultados/cifras'

export function duracion(empezadaEn: string, terminadaEn: string | null): string {
  if (!terminadaEn) return 'Sin terminar'
  // Rounds before splitting, so 59.6 minutes becomes 60 and reads as 1 h 0 min, never as 60 min.
  // An end earlier than the start counts as 0.
  const minutos = Math.max(0, Math.round((Date.parse(terminadaEn) - Date.parse(empezadaEn)) / 60_000))
  return minutos < 60 ? `${minutos}\u00A0min` : `${Math.floor(minutos / 60)}\u00A0h ${minutos % 60}\u00A0min`
}

export const textoPorcentaje = (x: number | null | undefined): string =>
  x == null ? '—' : porCiento(Math.round(x))
