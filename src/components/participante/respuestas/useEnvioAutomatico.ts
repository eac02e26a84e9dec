import { useEffect, useRef } from 'react'
import { ahora } from '#shared/ahora'
import { useSinEnviar } from './useSinEnviar'

const MARGEN_MS = 600

/** Lo que se envía ahora sale ya por el cierre: no da tiempo a nada más. */
export const seCierra = (cierre: number | null) => cierre !== null && cierre - ahora() < MARGEN_MS + 50

/** Poco antes del cierre, lo que haya en pantalla se envía solo. */
export function useEnvioAutomatico(cierre: number | null, listo: boolean, enviar: () => void) {
  useSinEnviar(listo)
  const ultimo = useRef(enviar)
  useEffect(() => {
    ultimo.current = enviar
  })
  useEffect(() => {
    if (cierre === null || !listo) return
    const espera = cierre - ahora() - MARGEN_MS
    if (espera < 0) return
    const reloj = setTimeout(() => ultimo.current(), espera)
    return () => clearTimeout(reloj)
  }, [cierre, listo])
}
