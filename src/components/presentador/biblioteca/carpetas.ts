/** Las carpetas de una cuenta: solo cambian su forma de ordenar, nunca las presentaciones. */
import { useCallback, useEffect, useState } from 'react'
import type { CambiosCarpeta, Carpeta, ColorCarpeta } from '#shared/carpetas'
import { noCargado } from '@/components/comun/api'
import { apiPresentador } from '@/components/comun/api-presentador'

/** Con el que viaja el id de la presentación que se arrastra. */
export const TIPO_ARRASTRE = 'application/x-velmot-presentacion'

export const rutaCarpeta = (id?: string): string =>
  `/app/presentaciones${id ? `?carpeta=${encodeURIComponent(id)}` : ''}`

export interface DatosCarpetas {
  carpetas: Carpeta[]
  /** En qué carpeta está cada presentación que está en una. */
  ubicacion: Record<string, string>
}

export type AccionesCarpetas = Omit<ReturnType<typeof useCarpetas>, 'datos'>

/** Cada operación espera a que los datos estén al día; la que el servidor rechaza la cuenta quien llama. */
export function useCarpetas(onError: (mensaje: string) => void) {
  const [datos, setDatos] = useState<DatosCarpetas>()
  const cargar = useCallback(async () => {
    try {
      setDatos(await apiPresentador<DatosCarpetas>('/carpetas'))
    } catch (e) {
      onError(noCargado('tus carpetas', (e as Error).message, ''))
      setDatos(antes => antes ?? { carpetas: [], ubicacion: {} })
    }
  }, [onError])
  useEffect(() => {
    cargar()
  }, [cargar])

  async function pedir<T>(method: string, ruta: string, cuerpo?: object): Promise<T> {
    const respuesta = await apiPresentador<T>(ruta, { method, body: cuerpo && JSON.stringify(cuerpo) })
    await cargar()
    return respuesta
  }
  const una = (id: string) => `/carpetas/${encodeURIComponent(id)}`
  return {
    datos,
    cargar,
    crear: (nombre: string, color: ColorCarpeta | null) =>
      pedir<Carpeta>('POST', '/carpetas', { nombre, color }),
    editar: (id: string, cambios: CambiosCarpeta) => pedir<Carpeta>('PATCH', una(id), cambios),
    borrar: (id: string) => pedir('DELETE', una(id)),
    mover: (presentacionId: string, carpetaId: string | null) =>
      pedir('PATCH', `/presentaciones/${encodeURIComponent(presentacionId)}/carpeta`, { carpetaId }),
  }
}
