/** Lo que comparten el plano, la imagen, el lienzo y la pizarra: se responde tocando un sitio. */
import { type PointerEvent, useRef } from 'react'
import type { Punto } from '#shared/geometria'

export const acotarUnidad = (v: number) => Math.min(1, Math.max(0, v))

/** Dónde está el dedo, en partes del ancho y del alto de la superficie; null si no mide nada. */
export function puntoEn(dedo: { clientX: number; clientY: number }, superficie: Element): Punto | null {
  const { left, top, width, height } = superficie.getBoundingClientRect()
  if (!width || !height) return null
  return { x: acotarUnidad((dedo.clientX - left) / width), y: acotarUnidad((dedo.clientY - top) / height) }
}

/** Los gestos de una superficie donde algo sigue al dedo, también fuera de ella. Solo a uno: el segundo no cuenta. */
export function useSeguirDedo(alPunto: (p: Punto) => void, alSoltar?: () => void) {
  const dedo = useRef<number | null>(null)
  const seguir = (e: PointerEvent) => {
    const punto = e.pointerId === dedo.current && puntoEn(e, e.currentTarget)
    if (punto) alPunto(punto)
  }
  return {
    onPointerDown: (e: PointerEvent) => {
      if (dedo.current !== null || e.button) return
      dedo.current = e.pointerId
      e.currentTarget.setPointerCapture(e.pointerId)
      seguir(e)
    },
    onPointerMove: seguir,
    onPointerUp: (e: PointerEvent) => {
      if (e.pointerId !== dedo.current) return
      dedo.current = null
      alSoltar?.()
    },
    onLostPointerCapture: () => {
      dedo.current = null
    },
  }
}
