import { useRef } from 'react'
import type { VistaPresentador } from '#shared/vistas'

/** Deja decidir una sola vez sobre cada cosa: otra pulsación no cuenta hasta que llegue una vista nueva. */
export function useDecision(vista: VistaPresentador) {
  const tomadas = useRef({ vista, ids: new Set<string>() })
  return (id: string) => {
    if (tomadas.current.vista !== vista) tomadas.current = { vista, ids: new Set() }
    const { ids } = tomadas.current
    return !ids.has(id) && !!ids.add(id)
  }
}
