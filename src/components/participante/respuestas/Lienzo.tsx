import { type PointerEvent, type RefObject, useLayoutEffect, useRef } from 'react'
import { puntoEn } from './superficie'
import { type Pincel, pintarTrazo, pintarTrazos, type Trazo } from './trazos'

const MAX_DENSIDAD = 2

/** El trazo que sigue al dedo. Vive fuera del estado: dibujar no espera a que se redibuje la pantalla. */
export type TrazoEnCurso = RefObject<{ dedo: number; trazo: Trazo } | null>

interface Props {
  trazos: Trazo[]
  enCurso: TrazoEnCurso
  etiqueta: string
  /** Con qué se empieza un trazo; null: ahora no se dibuja. */
  pincel: Pincel | null
  alTrazar: (trazos: Trazo[]) => void
}

export function Lienzo({ trazos, enCurso, etiqueta, pincel, alTrazar }: Props) {
  const hoja = useRef<HTMLCanvasElement>(null)
  /** Lo que ya está en la hoja. */
  const pintados = useRef<Trazo[]>([])

  const pintar = (todos: Trazo[]) => {
    const lienzo = hoja.current?.getContext('2d', { alpha: false })
    if (!lienzo) return
    const { width, height } = lienzo.canvas
    pintarTrazos(lienzo, width, height, enCurso.current ? [...todos, enCurso.current.trazo] : todos)
    pintados.current = todos
  }
  useLayoutEffect(() => {
    if (pintados.current !== trazos) pintar(trazos)
  })

  // biome-ignore lint/correctness/useExhaustiveDependencies: lo que vigila no cambia mientras dure la hoja
  useLayoutEffect(() => {
    const suya = hoja.current
    if (!suya) return
    const repintar = () => pintar(pintados.current)
    const tamano = new ResizeObserver(() => {
      const densidad = Math.min(MAX_DENSIDAD, devicePixelRatio || 1)
      suya.width = Math.max(1, Math.round(suya.clientWidth * densidad))
      suya.height = Math.max(1, Math.round(suya.clientHeight * densidad))
      repintar()
    })
    tamano.observe(suya)
    // El sistema puede vaciar la hoja mientras se atiende una llamada.
    suya.addEventListener('contextrestored', repintar)
    document.addEventListener('visibilitychange', repintar)
    // Un trazo que empieza junto al borde no es el gesto de volver atrás. React solo escucha sin poder impedirlo.
    const impedir = (e: Event) => e.preventDefault()
    suya.addEventListener('touchstart', impedir, { passive: false })
    return () => {
      tamano.disconnect()
      document.removeEventListener('visibilitychange', repintar)
    }
  }, [])

  /** Añade al trazo por dónde ha pasado el dedo, y pinta solo eso. */
  const seguir = (e: PointerEvent<HTMLCanvasElement>) => {
    if (enCurso.current?.dedo !== e.pointerId) return
    const { trazo } = enCurso.current
    const lienzo = e.currentTarget.getContext('2d')
    const yaPintados = trazo.puntos.length
    const juntos = e.nativeEvent.getCoalescedEvents?.() ?? []
    for (const paso of juntos.length ? juntos : [e]) {
      const p = puntoEn(paso, e.currentTarget)
      if (p) trazo.puntos.push([p.x, p.y])
    }
    const { width, height } = e.currentTarget
    if (lienzo) pintarTrazo(lienzo, width, height, trazo, Math.max(0, yaPintados - 1))
  }
  const alApoyar = (e: PointerEvent<HTMLCanvasElement>) => {
    if (enCurso.current || !pincel || e.button) return
    e.preventDefault()
    e.currentTarget.setPointerCapture(e.pointerId)
    enCurso.current = { dedo: e.pointerId, trazo: { ...pincel, puntos: [] } }
    seguir(e)
  }
  const alLevantar = (e: PointerEvent) => {
    if (enCurso.current?.dedo !== e.pointerId) return
    pintados.current = [...trazos, enCurso.current.trazo]
    enCurso.current = null
    alTrazar(pintados.current)
  }
  return (
    <canvas
      ref={hoja}
      role="img"
      aria-label={etiqueta}
      className="lienzo"
      onPointerDown={alApoyar}
      onPointerMove={seguir}
      onLostPointerCapture={alLevantar}
    />
  )
}
