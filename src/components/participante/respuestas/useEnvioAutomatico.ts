import { useEffect, useEffectEvent } from 'react'
import { ahora } from '#shared/ahora'

const MARGEN_MS = 600

/** Poco antes del cierre, lo que haya en pantalla se envía solo. */
export function useEnvioAutomatico(cierre: number | null, listo: boolean, enviar: () => void) {
  const alAcabarse = useEffectEvent(enviar)
  useEffect(() => {
    if (cierre === null || !listo) return
    const espera = cierre - ahora() - MARGEN_MS
    if (espera < 0) return
    const reloj = setTimeout(alAcabarse, espera)
    return () => clearTimeout(reloj)
  }, [cierre, listo])
}
