import type { EquipoReto } from '#shared/retos'

/** El de cada equipo, allí donde se vea. */
export const FONDO_EQUIPO_RETO: Record<EquipoReto, string> = { a: 'bg-mango-claro', b: 'bg-menta-claro' }
