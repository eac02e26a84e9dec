import { useEffect, useState } from 'react'
import { llamarApi } from './api'

interface Carga<T> {
  datos?: T
  /** Por qué no ha llegado. */
  error?: string
}

/** Lo que la API contesta en `ruta`, o nada si es null. Si cambia, se pide de nuevo y la respuesta vieja ya no cuenta. */
export function useCarga<T>(ruta: string | null): Carga<T> {
  const [carga, setCarga] = useState<Carga<T> & { ruta?: string }>({})
  useEffect(() => {
    if (ruta === null) return
    const fin = new AbortController()
    llamarApi<T>(ruta, { signal: fin.signal }).then(
      datos => setCarga({ ruta, datos }),
      (e: Error) => fin.signal.aborted || setCarga({ ruta, error: e.message }),
    )
    return () => fin.abort()
  }, [ruta])
  return carga.ruta === ruta ? carga : {}
}
