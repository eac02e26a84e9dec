import { useRouter } from 'next/navigation'
import { startTransition, useState } from 'react'
import { RUTAS_APP } from '#shared/api'
import type { Presentacion } from '#shared/presentaciones'
import { apiPresentador, esLimitePlan } from '@/components/comun/api-presentador'
import { conCarpetaAbierta } from '../carpeta-abierta'

/** Lo que solo se mira se usa así: una copia propia, abierta en el editor. `copiando` es de cuál se está haciendo. */
export function useCopiarYAbrir(onError: (mensaje: string) => void) {
  const router = useRouter()
  const [copiando, setCopiando] = useState<string | null>(null)

  async function copiar(id: string) {
    setCopiando(id)
    try {
      const ruta = conCarpetaAbierta(`/presentaciones/${encodeURIComponent(id)}/duplicar`)
      const copia = await apiPresentador<Presentacion>(ruta, { method: 'POST' })
      startTransition(() => {
        router.push(RUTAS_APP.editar(copia.id))
        setCopiando(null)
      })
    } catch (e) {
      setCopiando(null)
      if (!esLimitePlan(e)) onError((e as Error).message)
    }
  }
  return { copiando, copiar }
}
