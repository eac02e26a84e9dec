import { useCallback, useSyncExternalStore } from 'react'

/** Si la ventana cumple una consulta de CSS, al día; en el servidor, no. */
export function useMedio(consulta: string): boolean {
  const suscribir = useCallback(
    (avisar: () => void) => {
      const medio = matchMedia(consulta)
      medio.addEventListener('change', avisar)
      return () => medio.removeEventListener('change', avisar)
    },
    [consulta],
  )
  return useSyncExternalStore(
    suscribir,
    () => matchMedia(consulta).matches,
    () => false,
  )
}
