/*
 * Asks the server to duplicate a template, then opens the copy in the editor, exposing the id in
 * progress so that its card can look busy.
 */
import { useRouter } from 'next/navigation'
import { startTransition, useState } from 'react'
import { RUTAS_APP } from '#shared/api'
import type { Presentacion } from '#shared/presentaciones'
import { apiPresentador, esLimitePlan } from '@/components/comun/api-presentador'

/** Usar una plantilla hace una copia y la abre; `usando` es la que se está copiando. */
export function useUsarPlantilla(onError: (mensaje: string) => void) {
  const router = useRouter()
  const [usando, setUsando] = useState<string | null>(null)

  async function usar(id: string) {
    setUsando(id)
    try {
      const ruta = `/presentaciones/${encodeURIComponent(id)}/duplicar`
      const copia = await apiPresentador<Presentacion>(ruta, { method: 'POST' })
      // Navigation and reset share one transition, so the busy mark lasts until the editor is
      // ready to show.
      startTransition(() => {
        router.push(RUTAS_APP.editar(copia.id))
        setUsando(null)
      })
    } catch (e) {
      setUsando(null)
      if (!esLimitePlan(e)) onError((e as Error).message)
    }
  }
  return { usando, usar }
}
