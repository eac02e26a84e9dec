import { useEffect, useEffectEvent, useRef, useState } from 'react'

const ASOMADA_MS = 3500

/**
 * La barra se ve mientras alguien mueve el ratón y se asoma un momento cuando le toca a quien presenta;
 * el resto del tiempo deja la pantalla limpia.
 */
export function useAsomada(leToca: boolean) {
  const [asomada, setAsomada] = useState(leToca)
  const reloj = useRef<ReturnType<typeof setTimeout>>(undefined)
  const asomar = useEffectEvent(() => {
    clearTimeout(reloj.current)
    setAsomada(true)
    reloj.current = setTimeout(() => setAsomada(false), ASOMADA_MS)
  })
  useEffect(() => {
    if (leToca) asomar()
  }, [leToca])
  useEffect(() => {
    const alMover = () => asomar()
    addEventListener('pointermove', alMover)
    addEventListener('pointerdown', alMover)
    return () => {
      clearTimeout(reloj.current)
      removeEventListener('pointermove', alMover)
      removeEventListener('pointerdown', alMover)
    }
  }, [])
  return asomada
}
