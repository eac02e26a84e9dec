import { useEffect } from 'react'
import { sinEnviar } from '@/components/comun/traer'

/** Mientras hay una respuesta a medias, la página no se recarga sola. */
export function useSinEnviar(hay: boolean) {
  useEffect(() => {
    if (!hay) return
    const respuesta = {}
    sinEnviar.add(respuesta)
    return () => void sinEnviar.delete(respuesta)
  }, [hay])
}
