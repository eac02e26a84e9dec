/** Cómo se escriben las cifras y las fechas de una sesión pasada. Los formatos se hacen una vez: hay cientos de filas. */
import { porCiento } from '@/components/resultados/cifras'

const FECHA_HORA = new Intl.DateTimeFormat('es-ES', {
  day: 'numeric',
  month: 'short',
  year: 'numeric',
  hour: '2-digit',
  minute: '2-digit',
})

export function fechaHora(iso: string): string {
  const fecha = new Date(iso)
  return Number.isNaN(fecha.getTime()) ? iso : FECHA_HORA.format(fecha)
}

export function duracion(empezadaEn: string, terminadaEn: string | null): string {
  if (!terminadaEn) return 'Sin terminar'
  const minutos = Math.max(0, Math.round((Date.parse(terminadaEn) - Date.parse(empezadaEn)) / 60_000))
  return minutos < 60 ? `${minutos}\u00A0min` : `${Math.floor(minutos / 60)}\u00A0h ${minutos % 60}\u00A0min`
}

export const textoPorcentaje = (x: number | null | undefined): string =>
  x == null ? '—' : porCiento(Math.round(x))
