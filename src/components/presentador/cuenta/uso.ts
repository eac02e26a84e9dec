import { useEffect, useState } from 'react'
import type { UsoPlan } from '#shared/cuentas'
import { apiPresentador } from '@/components/comun/api-presentador'

/** Lo que la cuenta usa de su plan, contado en cada visita y cada vez que cambia lo que se le da. */
export function useUsoPlan(segun?: unknown): UsoPlan | undefined {
  const [uso, setUso] = useState<UsoPlan>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: solo dice cuándo contar de nuevo
  useEffect(() => {
    const fin = new AbortController()
    apiPresentador<UsoPlan>('/cuenta/plan/uso', { signal: fin.signal }).then(setUso, () => {})
    return () => fin.abort()
  }, [segun])
  return uso
}
