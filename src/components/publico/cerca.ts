import { useEffect, useRef, useState } from 'react'

/** Si un elemento se ve o le falta poco: lo que se mueve solo descansa mientras nadie lo mira. */
export function useCerca<E extends Element>(margen = '0px') {
  const ref = useRef<E>(null)
  const [cerca, setCerca] = useState(false)
  useEffect(() => {
    const vigia = new IntersectionObserver(([e]) => setCerca(e?.isIntersecting ?? false), {
      rootMargin: margen,
    })
    if (ref.current) vigia.observe(ref.current)
    return () => vigia.disconnect()
  }, [margen])
  return [ref, cerca] as const
}
