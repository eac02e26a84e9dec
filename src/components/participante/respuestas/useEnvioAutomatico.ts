import { useEffect, useEffectEvent } from 'react'
import { ahora } from '#shared/ahora'

export const MARGEN_ENVIO_MS = 600
/** A más de esto, un navegador no espera: lo hace al momento. */
const MAX_ESPERA_MS = 2 ** 31 - 1

/** Poco antes del cierre, lo que haya en pantalla se envía solo. Lo que se toque después, no: saldría la primera letra. */
export function useEnvioAutomatico(cierre: number, listo: boolean, enviar: () => void) {
  const alAcabarse = useEffectEvent(enviar)
  useEffect(() => {
    const queda = cierre - ahora()
    if (!listo || queda < 0 || queda > MAX_ESPERA_MS) return
    const reloj = setTimeout(alAcabarse, Math.max(queda - MARGEN_ENVIO_MS, queda / 2))
    return () => clearTimeout(reloj)
  }, [cierre, listo])
}
