/** Lo que cualquier pantalla del panel puede pedirle a su marco. Fuera de él, pedir no hace nada. */
import { createContext, useContext } from 'react'
import type { Ambiente } from '#shared/temas'

export interface AccionesMarco {
  abrirNueva: () => void
  abrirAyuda: () => void
  abrirRapido: (ambiente: Ambiente) => void
  abrirMenu: () => void
}

const nada = () => {}
export const ContextoMarco = createContext<AccionesMarco>({
  abrirNueva: nada,
  abrirAyuda: nada,
  abrirRapido: nada,
  abrirMenu: nada,
})
export const useMarco = () => useContext(ContextoMarco)

/** Si los botones con texto llevan también su icono. */
export const PREF_ICONOS_BOTONES = 'orvane:iconos-botones'
