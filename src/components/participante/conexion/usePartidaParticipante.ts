import { useEffect, useState, useSyncExternalStore } from 'react'
import { type AccionesParticipante, type EstadoEnlace, Partida } from './partida'

export interface PartidaParticipante extends EstadoEnlace {
  acciones: AccionesParticipante
}

/** La partida de este móvil mientras la página está abierta; otro PIN es otra página. */
export function usePartidaParticipante(pin: string): PartidaParticipante {
  const [partida] = useState(() => new Partida(pin))
  useEffect(() => partida.abrir(), [partida])
  const estado = useSyncExternalStore(partida.suscribir, partida.leer)
  return { ...estado, acciones: partida.acciones }
}
