/** Las fechas del panel. Los formatos se hacen una vez: una lista los usa cientos. */
import { DIA_MS } from '#shared/dias'

const CORTA = { day: 'numeric', month: 'short' } as const
const SIN_ANIO = new Intl.DateTimeFormat('es-ES', CORTA)
const CON_ANIO = new Intl.DateTimeFormat('es-ES', { ...CORTA, year: 'numeric' })
const LARGA = new Intl.DateTimeFormat('es-ES', { day: 'numeric', month: 'long', year: 'numeric' })
const CON_HORA = new Intl.DateTimeFormat('es-ES', {
  ...CORTA,
  year: 'numeric',
  hour: '2-digit',
  minute: '2-digit',
})

const medianoche = (d: Date) => new Date(d.getFullYear(), d.getMonth(), d.getDate()).getTime()

/** Cuándo se tocó una presentación por última vez. */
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

/** Lo que no es una fecha se queda como está. */
const escribir = (formato: Intl.DateTimeFormat) => (iso: string) => {
  const fecha = new Date(iso)
  return Number.isNaN(fecha.getTime()) ? iso : formato.format(fecha)
}
export const fechaCorta = escribir(CON_ANIO)
export const fechaLarga = escribir(LARGA)
export const fechaHora = escribir(CON_HORA)

/** «AAAA-MM-DDTHH:MM», con la hora de aquí: como la escribe un campo de fecha. */
export const horaLocal = (ms = Date.now()): string =>
  new Date(ms - new Date(ms).getTimezoneOffset() * 60_000).toISOString().slice(0, 16)
/** El día que es aquí. */
export const hoyLocal = () => horaLocal().slice(0, 10)
