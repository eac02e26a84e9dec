import { useEffect, useState } from 'react'
import type { HistorialEntrada } from '#shared/historial'
import type { Compartido, ResumenPresentacion } from '#shared/presentaciones'
import { apiPresentador } from '@/components/comun/api-presentador'

export interface UsoPlan {
  presentaciones: number
  /** En la última sesión; null, si no ha habido. */
  participantes: number | null
  /** En la presentación que más tiene. */
  colaboradores: number
}

/** Lo que una cuenta usa de su plan, contado una vez por visita; lo que no llega cuenta como nada. */
export function useUsoPlan(): UsoPlan | undefined {
  const [uso, setUso] = useState<UsoPlan>()
  useEffect(() => {
    const fin = new AbortController()
    contar(fin.signal).then(cuentas => fin.signal.aborted || setUso(cuentas))
    return () => fin.abort()
  }, [])
  return uso
}

async function contar(signal: AbortSignal): Promise<UsoPlan> {
  const lista = <T>(ruta: string, sinRedirigir = false) =>
    apiPresentador<T[]>(ruta, { signal, sinRedirigir }).catch((): T[] => [])
  const [todas, historial] = await Promise.all([
    lista<ResumenPresentacion>('/presentaciones'),
    lista<HistorialEntrada>('/historial'),
  ])
  const propias = todas.filter(p => !p.plantilla && !p.compartidaConmigo)
  const compartidas = await Promise.all(
    propias.map(p => lista<Compartido>(`/presentaciones/${p.id}/compartido`, true)),
  )
  const [ultima] = historial.toSorted((a, b) => (a.empezadaEn < b.empezadaEn ? 1 : -1))
  return {
    presentaciones: propias.length,
    participantes: ultima?.participantes ?? null,
    colaboradores: Math.max(0, ...compartidas.map(c => c.length)),
  }
}
