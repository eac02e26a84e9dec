/** Lo que la biblioteca y el inicio leen del servidor. */
import { useRouter } from 'next/navigation'
import { startTransition, useCallback, useEffect, useState } from 'react'
import { RUTAS_APP } from '#shared/api'
import type { HistorialEntrada } from '#shared/historial'
import type { ResumenPresentacion } from '#shared/presentaciones'
import { apiPresentador, esLimitePlan } from '@/components/comun/api-presentador'

/** Las presentaciones que se pueden presentar, sin plantillas. Mientras no llegan no hay lista; si fallan, está vacía. */
export function useBiblioteca() {
  const [lista, setLista] = useState<ResumenPresentacion[]>()
  const [error, setError] = useState<string | null>(null)
  const leer = useCallback(async () => {
    try {
      const todas = await apiPresentador<ResumenPresentacion[]>('/presentaciones')
      setLista(todas.filter(p => !p.plantilla))
      return true
    } catch (e) {
      setLista([])
      setError(
        `No pudimos cargar tus presentaciones (${(e as Error).message}). ¿Está Velmot encendido? Recarga la página.`,
      )
      return false
    }
  }, [])
  useEffect(() => {
    leer()
  }, [leer])
  const cargar = useCallback(async () => {
    if (await leer()) setError(null)
  }, [leer])
  return { lista, error, setError, cargar }
}

export type SesionesPorPresentacion = Map<string, number>

/** Cuántas veces se ha presentado cada una; si no se puede saber, nada. */
export function useSesionesPorPresentacion() {
  const [sesiones, setSesiones] = useState<SesionesPorPresentacion>()
  useEffect(() => {
    apiPresentador<HistorialEntrada[]>('/historial', { sinRedirigir: true, sinAvisoLimite: true }).then(
      historial => {
        const cuentas: SesionesPorPresentacion = new Map()
        for (const { presentacionId: id } of historial) cuentas.set(id, (cuentas.get(id) ?? 0) + 1)
        setSesiones(cuentas)
      },
      () => {},
    )
  }, [])
  return sesiones
}

export function useProbarDemo(onError: (mensaje: string) => void) {
  const router = useRouter()
  const [cargando, setCargando] = useState(false)
  async function probar() {
    setCargando(true)
    try {
      const { presentacionId } = await apiPresentador<{ presentacionId: string }>('/demo')
      startTransition(() => {
        router.push(RUTAS_APP.presentar(presentacionId))
        setCargando(false)
      })
    } catch (e) {
      setCargando(false)
      if (!esLimitePlan(e)) onError((e as Error).message)
    }
  }
  return { probar, cargando }
}
