import type { VistaParticipante } from '#shared/vistas'

/** La hora del servidor a la que se cierra la pregunta para esta persona. */
export function plazoPropio({ comodines, terminaEn, terminaEnExtra }: VistaParticipante) {
  const propio = comodines?.usadoAhora === 'congelar' ? comodines.terminaEnPropio : null
  const congelado = propio !== null && propio !== undefined
  // Congelar nunca acorta el plazo de quien ya tenía más tiempo.
  const plazo = congelado ? Math.max(propio, terminaEnExtra ?? 0) : (terminaEnExtra ?? terminaEn)
  return { plazo, congelado, extra: !congelado && terminaEnExtra !== null }
}
