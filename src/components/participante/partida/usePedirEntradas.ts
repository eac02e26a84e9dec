import { useEffect } from 'react'
import type { VistaParticipante } from '#shared/vistas'
import { pedirEntradas } from '../respuestas/RespuestaPorTipo'

const EN_SALA_MS = 10_000
const ENTRE_PREGUNTAS_MS = 1000

/**
 * Lo que haga falta para responder a lo que viene llega antes de que corra el tiempo, y cada móvil lo pide a su hora:
 * la sala entera a la vez llenaría la Wi‑Fi.
 */
export function usePedirEntradas({ tipos, fase }: VistaParticipante) {
  useEffect(() => {
    if (!tipos || fase === 'pregunta') return
    const espera = Math.random() * (fase === 'sala' ? EN_SALA_MS : ENTRE_PREGUNTAS_MS)
    // Lo que no llegue se pide otra vez al dibujarlo.
    const reloj = setTimeout(() => pedirEntradas(tipos).catch(() => {}), espera)
    return () => clearTimeout(reloj)
  }, [tipos, fase])
}
