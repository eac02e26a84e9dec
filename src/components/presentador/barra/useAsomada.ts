import { useEffect, useState } from 'react'

const ASOMADA_MS = 3500

/** La barra se ve mientras alguien mueve el ratón y un momento tras cada cambio de fase; luego deja la pantalla limpia. */
export function useAsomada(fase: string) {
  const [asomada, setAsomada] = useState(true)
  // biome-ignore lint/correctness/useExhaustiveDependencies: cada fase la asoma de nuevo
  useEffect(() => {
    let reloj: ReturnType<typeof setTimeout>
    const asomar = () => {
      clearTimeout(reloj)
      setAsomada(true)
      reloj = setTimeout(() => setAsomada(false), ASOMADA_MS)
    }
    asomar()
    addEventListener('pointermove', asomar)
    addEventListener('pointerdown', asomar)
    return () => {
      clearTimeout(reloj)
      removeEventListener('pointermove', asomar)
      removeEventListener('pointerdown', asomar)
    }
  }, [fase])
  return asomada
}
