/** Lo que la biblioteca y el inicio leen del servidor. */
import { useRouter } from 'next/navigation'
import { startTransition, useCallback, useEffect, useState } from 'react'
import { RUTAS_APP } from '#shared/api'
import type { SesionesPorPresentacion } from '#shared/historial'
import type { ResumenPresentacion } from '#shared/presentaciones'
import { noCargado } from '@/components/comun/api'
import { apiPresentador, esLimitePlan } from '@/components/comun/api-presentador'
import { useCarga } from '@/components/comun/useCarga'

async function leerPresentables(): Promise<ResumenPresentacion[]> {
  try {
    const todas = await apiPresentador<ResumenPresentacion[]>('/presentaciones')
    return todas.filter(p => !p.plantilla)
  } catch (e) {
    const remedio = '¿Está Velmot encendido? Recarga la página.'
    throw new Error(noCargado('tus presentaciones', (e as Error).message, remedio))
  }
}

/** Las que se pueden presentar, sin plantillas. Lo que falla no vacía la lista: parecería que se han perdido. */
export function useBiblioteca() {
  const [lista, setLista] = useState<ResumenPresentacion[]>()
  /** Por qué no hay lista. */
  const [fallo, setFallo] = useState<string>()
  const [error, setError] = useState<string | null>(null)
  useEffect(() => {
    leerPresentables().then(setLista, (e: Error) => setFallo(e.message))
  }, [])
  const cargar = useCallback(async () => {
    try {
      setLista(await leerPresentables())
      setError(null)
    } catch (e) {
      setError((e as Error).message)
    }
  }, [])
  return { lista, fallo, error, setError, cargar }
}

/** Cuántas veces se ha presentado cada una; si no se puede saber, nada. */
export const useSesionesPorPresentacion = () => useCarga<SesionesPorPresentacion>('/historial/cuentas').datos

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
