/** Lo que piden las páginas de ventas. */
import { useCallback, useEffect, useRef, useState } from 'react'
import type { ComisionPanel, PaginaComisiones } from '#shared/ventas'
import { apiPresentador, ErrorApiPresentador } from '@/components/comun/api-presentador'

/** Sin respuesta del servidor, lo que se dice es `sinRed`. */
export async function pedirVentas<T>(
  sinRed: string,
  ruta: string,
  method = 'GET',
  cuerpo?: object,
): Promise<T> {
  try {
    return await apiPresentador<T>(ruta, { method, body: cuerpo && JSON.stringify(cuerpo) })
  } catch (e) {
    throw e instanceof ErrorApiPresentador ? e : new Error(sinRed)
  }
}

interface Carga<T> {
  ruta?: string
  datos?: T
  error?: string
}

/** Mientras llega lo nuevo se ve lo anterior; una respuesta que se adelantó a otra ya no cuenta. */
export function useVentas<T>(ruta: string, sinRed: string) {
  const [carga, setCarga] = useState<Carga<T>>({})
  const ultima = useRef(0)
  const recargar = useCallback(async () => {
    const esta = ++ultima.current
    const nueva = await pedirVentas<T>(sinRed, ruta).then(
      datos => ({ ruta, datos }),
      (e: Error) => ({ error: e.message }),
    )
    if (esta === ultima.current) setCarga(nueva)
  }, [ruta, sinRed])
  useEffect(() => {
    recargar()
  }, [recargar])
  return { ...carga, alDia: carga.ruta === ruta, recargar }
}

interface CargaComisiones {
  comisiones?: ComisionPanel[]
  error?: string
}

/** Todas las de un panel, cuando están: sus filtros las cuentan y las suman. Las de años llegan por partes. */
export function useComisiones(api: string, panel: PaginaComisiones): CargaComisiones {
  const [carga, setCarga] = useState<CargaComisiones & { panel?: PaginaComisiones }>({})
  useEffect(() => {
    let vigente = true
    async function traer() {
      const todas = [...panel.comisiones]
      for (let { quedan } = panel; quedan && vigente; ) {
        const ruta = `${api}/comisiones?tras=${todas.at(-1)?.id}`
        const pagina = await pedirVentas<PaginaComisiones>('No se han podido cargar las comisiones.', ruta)
        todas.push(...pagina.comisiones)
        quedan = pagina.quedan
      }
      return todas
    }
    if (panel.quedan)
      traer().then(
        comisiones => vigente && setCarga({ panel, comisiones }),
        (e: Error) => vigente && setCarga({ panel, error: e.message }),
      )
    return () => {
      vigente = false
    }
  }, [api, panel])
  if (!panel.quedan) return { comisiones: panel.comisiones }
  return carga.panel === panel ? carga : {}
}

/** Pedir algo que cambia la lista, y decir qué ha pasado. */
export type Hacer = <T>(
  decir: (hecho: T) => string,
  ...peticion: [ruta: string, metodo: string, cuerpo?: object]
) => Promise<void>
