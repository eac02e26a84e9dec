import { useLayoutEffect } from 'react'

/** Cada pantalla nueva empieza por el principio, se haya leído la anterior hasta donde se haya leído. */
export function useDesdeArriba(pantalla = '') {
  // biome-ignore lint/correctness/useExhaustiveDependencies: con cada pantalla, no con cada dibujo
  useLayoutEffect(() => void scrollTo(0, 0), [pantalla])
}
