import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import type { Fase } from '#shared/sesion'

const ASOMADA_MS = 3500
/** Lo que tarda en soltar el ratón la mano que acaba de pulsar. */
const SOLTAR_MS = 600
/** Aquí la sala espera a quien presenta; en las demás fases, a los móviles. */
const LE_TOCA: Fase[] = ['resultados', 'marcador', 'podio']

/**
 * La barra se ve mientras alguien mueve el ratón y se asoma un momento cuando le toca a quien presenta;
 * el resto del tiempo deja la pantalla limpia.
 */
export function useAsomada(fase: Fase, seMueve: boolean) {
  const leToca = LE_TOCA.includes(fase) && !seMueve
  const [asomada, setAsomada] = useState(leToca)
  const reloj = useRef<ReturnType<typeof setTimeout>>(undefined)
  const empieza = useRef(Number.NEGATIVE_INFINITY)
  const asomar = useEffectEvent(() => {
    clearTimeout(reloj.current)
    setAsomada(true)
    reloj.current = setTimeout(() => setAsomada(false), ASOMADA_MS)
  })
  useEffect(() => {
    if (leToca) asomar()
  }, [leToca])
  // Lo que empieza a moverse se ve entero.
  useLayoutEffect(() => {
    if (!seMueve) return
    empieza.current = performance.now()
    clearTimeout(reloj.current)
    setAsomada(false)
  }, [seMueve])
  useEffect(() => {
    const alMover = () => {
      if (performance.now() - empieza.current > SOLTAR_MS) asomar()
    }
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
