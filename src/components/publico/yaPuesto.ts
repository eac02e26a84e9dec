import { useEffect, useEffectEvent, useRef } from 'react'

/**
 * Para el `ref` de un control que React gobierna, o de lo que lo contiene: lo que alguien puso en él mientras la página
 * llegaba, o lo que el navegador recordaba, cuenta como si lo pusiera ahora.
 */
export function useYaPuesto<E extends HTMLElement>(alEncontrarlo: (control: E) => void) {
  const ref = useRef<E>(null)
  const encontrar = useEffectEvent(alEncontrarlo)
  useEffect(() => {
    if (ref.current) encontrar(ref.current)
  }, [])
  return ref
}
