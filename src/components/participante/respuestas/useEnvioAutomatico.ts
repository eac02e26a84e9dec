import { useEffect, useEffectEvent } from 'react'
import { ahora } from '#shared/ahora'

const MARGEN_MS = 600

/** Poco antes del cierre, lo que haya en pantalla se envía solo. */
export function useEnvioAutomatico(cierre: number | null, listo: boolean, enviar: () => void) {
  const alAcabarse = useEffectEvent(enviar)
  useEffect(() => {
    if (cierre === null || !listo) return
    const queda = cierre - ahora()
    const reloj = setTimeout(alAcabarse, Math.max(queda - MARGEN_MS, queda / 2))
    return () => clearTimeout(reloj)
  }, [cierre, listo])
}
