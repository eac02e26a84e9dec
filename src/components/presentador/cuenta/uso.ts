import { useEffect, useState } from 'react'
import type { UsoPlan } from '#shared/cuentas'
import { apiPresentador } from '@/components/comun/api-presentador'

const NADA: UsoPlan = { presentaciones: 0, participantes: null, colaboradores: 0 }

/** Lo que la cuenta usa de su plan, contado una vez por visita; si no llega, cuenta como nada. */
export function useUsoPlan(): UsoPlan | undefined {
  const [uso, setUso] = useState<UsoPlan>()
  useEffect(() => {
    const fin = new AbortController()
    apiPresentador<UsoPlan>('/cuenta/plan/uso', { signal: fin.signal })
      .catch(() => NADA)
      .then(cuentas => fin.signal.aborted || setUso(cuentas))
    return () => fin.abort()
  }, [])
  return uso
}
