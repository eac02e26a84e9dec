/*
 * Draws a navigation icon picked by key; the type of valid keys is derived from the icon table, so
 * a new entry there is accepted at once.
 */
import { History, House, LayoutTemplate, type LucideIcon, Presentation, Search, Trophy } from 'lucide-react'

const ICONOS = {
  inicio: House,
  presentaciones: Presentation,
  plantillas: LayoutTemplate,
  historial: History,
  ligas: Trophy,
  buscar: Search,
} satisfies Record<string, LucideIcon>
export type NombreIconoNav = keyof typeof ICONOS

export function IconoNav({ nombre, clase = 'size-5' }: { nombre: NombreIconoNav; clase?: string }) {
  const Icono = ICONOS[nombre]
  return <Icono className={`shrink-0 ${clase}`} strokeWidth={2} aria-hidden="true" />
}
