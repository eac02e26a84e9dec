import { useEffect, useEffectEvent } from 'react'

/** Al volver atrás, el navegador puede devolver la página tal como se dejó: por ejemplo, esperando. */
export function useAlVolver(hacer: () => void) {
  const volver = useEffectEvent((e: PageTransitionEvent) => {
    if (e.persisted) hacer()
  })
  useEffect(() => {
    window.addEventListener('pageshow', volver)
    return () => window.removeEventListener('pageshow', volver)
  }, [])
}
