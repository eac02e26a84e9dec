import { useEffect } from 'react'
import type { VistaParticipante } from '#shared/vistas'
import { pedirModo } from '../modos/ranuras'
import { pedirEntradas } from './RespuestaPorTipo'

const EN_SALA_MS = 10_000
const ENTRE_PREGUNTAS_MS = 1000

/**
 * Lo que haga falta para jugar y para responder a lo que viene llega antes de que corra el tiempo, y cada móvil lo pide
 * a su hora: la sala entera a la vez llenaría la Wi‑Fi.
 */
export function usePedirPartes({ tipos, fase, juego }: VistaParticipante) {
  const modo = juego?.modo ?? 'clasico'
  useEffect(() => {
    if (!tipos || fase === 'pregunta') return
    const espera = Math.random() * (fase === 'sala' ? EN_SALA_MS : ENTRE_PREGUNTAS_MS)
    const pedir = () => pedirModo(modo).then(() => pedirEntradas(tipos))
    // Lo que no llegue se pide otra vez al dibujarlo.
    const reloj = setTimeout(() => pedir().catch(() => {}), espera)
    return () => clearTimeout(reloj)
  }, [tipos, fase, modo])
}
