import type { VistaParticipante } from '#shared/vistas'

/** Después de esta no queda nada por responder. */
export const esLaUltima = ({ indice, total }: Pick<VistaParticipante, 'indice' | 'total'>): boolean =>
  indice >= total - 1
