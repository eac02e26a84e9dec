/** Cuándo se tocó una presentación por última vez. Los formatos se hacen una vez: una lista los usa cientos. */
const DIA_MS = 86_400_000
const CORTA = { day: 'numeric', month: 'short' } as const
const SIN_ANIO = new Intl.DateTimeFormat('es-ES', CORTA)
const CON_ANIO = new Intl.DateTimeFormat('es-ES', { ...CORTA, year: 'numeric' })

const medianoche = (d: Date) => new Date(d.getFullYear(), d.getMonth(), d.getDate()).getTime()

export function fechaRelativa(iso: string): string {
  const fecha = new Date(iso)
  if (Number.isNaN(fecha.getTime())) return iso
  const hoy = new Date()
  // Redondeado: el día en que cambia la hora no dura veinticuatro.
  const dias = Math.round((medianoche(hoy) - medianoche(fecha)) / DIA_MS)
  if (dias === 0) return 'Editada hoy'
  if (dias === 1) return 'Editada ayer'
  const formato = fecha.getFullYear() === hoy.getFullYear() ? SIN_ANIO : CON_ANIO
  return `Editada el ${formato.format(fecha)}`
}

export function fechaCorta(iso: string): string {
  const fecha = new Date(iso)
  return Number.isNaN(fecha.getTime()) ? iso : CON_ANIO.format(fecha)
}
