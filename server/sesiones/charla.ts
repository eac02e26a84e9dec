/** Lo que quien presenta puede hacer con las respuestas de una diapositiva de opinión. */
import type { Diapositiva } from '#shared/diapositivas'
import type { Sesion } from './sesion'

export declare function controlable(s: Sesion, d: Diapositiva | null): boolean
export declare function ocultarResultados(s: Sesion, ocultar: unknown, diapositivaId?: unknown): void
export declare function cerrarRespuestas(s: Sesion, cerrar: unknown, diapositivaId?: unknown): void
export declare function borrarResultados(s: Sesion, diapositivaId?: unknown): void
