import { type RefObject, useLayoutEffect, useState } from 'react'

export interface Medida {
  ancho: number
  alto: number
}

/** Cuánto mide una caja, en centésimas del ancho de otra que la contiene: lo mismo que `cqw` en los estilos. */
export function useMedida(ref: RefObject<HTMLElement | null>, en: string): Medida | null {
  const [medida, setMedida] = useState<Medida | null>(null)
  useLayoutEffect(() => {
    const caja = ref.current as HTMLElement
    const medir = () => {
      const parte = (caja.closest(en)?.clientWidth ?? 0) / 100
      if (!parte) return
      const [ancho, alto] = [caja.clientWidth / parte, caja.clientHeight / parte]
      const esIgual = (antes: Medida) => Math.abs(antes.ancho - ancho) + Math.abs(antes.alto - alto) < 0.3
      setMedida(antes => (antes && esIgual(antes) ? antes : { ancho, alto }))
    }
    const vigia = new ResizeObserver(medir)
    vigia.observe(caja)
    medir()
    return () => vigia.disconnect()
  }, [ref, en])
  return medida
}
