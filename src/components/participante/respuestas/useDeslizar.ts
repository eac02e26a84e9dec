import { type RefObject, useLayoutEffect, useRef } from 'react'
import { quiereMenosMovimiento } from '@/components/ui/movimiento'

/** Las filas que cambian de sitio con `orden` se deslizan hasta él: se ve cuál pasa por delante de cuál. */
export function useDeslizar(lista: RefObject<HTMLElement | null>, orden: unknown[] | null) {
  const previos = useRef(new Map<HTMLElement, number>())
  // biome-ignore lint/correctness/useExhaustiveDependencies: se mide cada vez que cambia el orden
  useLayoutEffect(() => {
    const filas = [...(lista.current?.children ?? [])] as HTMLElement[]
    for (const fila of filas) {
      const salto = (previos.current.get(fila) ?? fila.offsetTop) - fila.offsetTop
      if (salto && !quiereMenosMovimiento())
        fila.animate({ translate: [`0 ${salto}px`, '0'] }, { duration: 300, easing: 'ease-out' })
    }
    previos.current = new Map(filas.map(fila => [fila, fila.offsetTop]))
  }, [lista, orden])
}
