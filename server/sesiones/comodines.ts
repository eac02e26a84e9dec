/** Las tres ayudas de un solo uso que cada persona puede gastar en una pregunta. */
import type { Diapositiva } from '#shared/diapositivas'
import type { EstadoComodines } from '#shared/vistas'
import type { ParticipanteVivo, Sesion } from './sesion'

export declare function usarComodin(s: Sesion, participanteId: string, comodin: unknown): void
export declare function estadoComodines(
  s: Sesion,
  p: ParticipanteVivo,
  d: Pick<Diapositiva, 'id'> | null,
): EstadoComodines
