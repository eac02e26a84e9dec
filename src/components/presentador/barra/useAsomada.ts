import { useEffect, useState } from 'react'

const ASOMADA_MS = 3500

/**
 * La barra se ve mientras alguien mueve el ratón y se asoma un momento cuando le toca a quien presenta;
 * el resto del tiempo deja la pantalla limpia.
 */
export function useAsomada(leToca: boolean) {
  const [asomada, setAsomada] = useState(leToca)
  useEffect(() => {
    let reloj: ReturnType<typeof setTimeout> | undefined
    const asomar = () => {
      clearTimeout(reloj)
      setAsomada(true)
      reloj = setTimeout(() => setAsomada(false), ASOMADA_MS)
    }
    if (leToca) asomar()
    addEventListener('pointermove', asomar)
    addEventListener('pointerdown', asomar)
    return () => {
      clearTimeout(reloj)
      removeEventListener('pointermove', asomar)
      removeEventListener('pointerdown', asomar)
    }
  }, [leToca])
  return asomada
}
