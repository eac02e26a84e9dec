import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { Fase } from '#shared/sesion'

const ASOMADA_MS = 3500
/** Aquí la sala espera a quien presenta; en las demás fases, a los móviles. */
const LE_TOCA: Fase[] = ['resultados', 'marcador', 'podio']

/**
 * La barra se ve mientras alguien mueve el ratón y se asoma un momento cuando le toca a quien presenta;
 * el resto del tiempo deja la pantalla limpia.
 */
export function useAsomada(fase: Fase, seMueve: boolean) {
  const leToca = LE_TOCA.includes(fase) && !seMueve
  const [asomada, setAsomada] = useState(leToca)
  const [seMovia, setSeMovia] = useState(seMueve)
  const reloj = useRef<ReturnType<typeof setTimeout>>(undefined)
  const asomar = useEffectEvent(() => {
    clearTimeout(reloj.current)
    setAsomada(true)
    reloj.current = setTimeout(() => setAsomada(false), ASOMADA_MS)
  })
  useEffect(() => {
    if (leToca) asomar()
  }, [leToca])
  // Lo que empieza a moverse se ve entero.
  if (seMueve !== seMovia) {
    setSeMovia(seMueve)
    if (seMueve) setAsomada(false)
  }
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
