import { useEffect, useState } from 'react'
import type { UsoPlan } from '#shared/cuentas'
import { apiPresentador } from '@/components/comun/api-presentador'

/** Lo que la cuenta usa de su plan, contado una vez por visita. */
export function useUsoPlan(): UsoPlan | undefined {
  const [uso, setUso] = useState<UsoPlan>()
  useEffect(() => {
    const fin = new AbortController()
    apiPresentador<UsoPlan>('/cuenta/plan/uso', { signal: fin.signal }).then(setUso, () => {})
    return () => fin.abort()
  }, [])
  return uso
}
