/*
 * Plays a short particle animation over a canvas. The component decides whether motion is allowed
 * and its effect hands the canvas to celebrar, which sizes it, creates the particles and redraws
 * them frame by frame until the time runs out. What celebrar returns becomes the effect's cleanup,
 * so unmounting or a change of estilo cancels the pending frame and drops the resize listener.
 */
import { useEffect, useRef } from 'react'
import type { Celebracion as Estilo } from '#shared/presentaciones'
import { quiereMenosMovimiento, useMovimientoReducido } from './movimiento'
import { ESTILOS, type EstiloCelebracion, mover, nacer } from './particulas'
import { Pincel } from './pincel'

export const NOMBRES_CELEBRACION: Record<Estilo, string> = {
  confeti: 'Confeti',
  futbol: 'Balones de fútbol',
  tenis: 'Pelotas de tenis',
  baloncesto: 'Balones de baloncesto',
  caramelos: 'Caramelos',
  billetes: 'Billetes',
  globos: 'Globos',
  estrellas: 'Estrellas',
  ninguna: 'Sin celebración',
}

const DURA = 3600
const SE_VA_DESDE = 2800

/** Una celebración entera sobre el lienzo. Devuelve cómo cortarla antes. */
function celebrar(lienzo: HTMLCanvasElement, estilo: EstiloCelebracion) {
  const ctx = lienzo.getContext('2d')
  if (!ctx) return
  const densidad = Math.min(2, devicePixelRatio || 1)
  const pincel = new Pincel(ctx, Math.max(1, 1.4 * densidad))
  const medir = () => {
    lienzo.width = Math.max(1, Math.round(lienzo.clientWidth * densidad))
    lienzo.height = Math.max(1, Math.round(lienzo.clientHeight * densidad))
    // Assigning width or height resets the context's state, so the brush is prepared after every
    // sizing, not just the first.
    pincel.preparar()
  }
  medir()
  addEventListener('resize', medir)

  const particulas = nacer(estilo, lienzo.width, lienzo.height)
  const { aplastar, dibujar } = ESTILOS[estilo]
  const inicio = performance.now()
  let antes = inicio

  const pintar = (ahora: number) => {
    const ms = ahora - inicio
    // Elapsed time in frames of 16.7 ms: a 33.4 ms gap gives 2. The cap of 3 stops particles
    // leaping after a long pause, and the floor of 0 covers a first timestamp earlier than inicio.
    const k = Math.min(3, Math.max(0, ahora - antes) / 16.7)
    antes = ahora
    ctx.resetTransform()
    ctx.clearRect(0, 0, lienzo.width, lienzo.height)
    // Leaves after clearing and without asking for another frame, so the canvas ends blank.
    if (ms >= DURA) return
    // Above 1 until SE_VA_DESDE, hence the cap, then a straight fade: at 3200 ms, 1 - 400 / 800 =
    // 0.5.
    ctx.globalAlpha = Math.min(1, 1 - (ms - SE_VA_DESDE) / (DURA - SE_VA_DESDE))
    for (const p of particulas) {
      if (ms < p.nace) continue
      mover(estilo, p, k, ms, lienzo.width, lienzo.height)
      pincel.colocar(p, aplastar?.(ms, p.fase) ?? [1, 1])
      dibujar(pincel, p)
    }
    pendiente = requestAnimationFrame(pintar)
  }
  let pendiente = requestAnimationFrame(pintar)

  return () => {
    cancelAnimationFrame(pendiente)
    removeEventListener('resize', medir)
  }
}

interface Props {
  estilo: Estilo
  reducir?: boolean
  /** Sobre toda la ventana; si no, sobre el contenedor colocado más cercano. */
  fijo?: boolean
  className?: string
}

/** Se ve una vez por montaje: para repetirla, una `key` nueva. */
export function Celebracion({ estilo, reducir, fijo = true, className = '' }: Props) {
  const ref = useRef<HTMLCanvasElement>(null)
  const quieta = useMovimientoReducido() || reducir || estilo === 'ninguna'

  useEffect(() => {
    const lienzo = ref.current
    if (quieta || !lienzo || !Object.hasOwn(ESTILOS, estilo)) return
    // Recién llegada del servidor, la página aún no ha contado con lo que pide el sistema.
    if (quiereMenosMovimiento() || lienzo.closest('.sin-animaciones')) return
    return celebrar(lienzo, estilo)
  }, [estilo, quieta])

  if (quieta) return null
  return (
    // biome-ignore lint/a11y/noAriaHiddenOnFocusable: un lienzo sin tabindex no recibe el foco
    <canvas
      ref={ref}
      data-celebracion={estilo}
      className={`pointer-events-none inset-0 z-30 size-full ${fijo ? 'fixed' : 'absolute'} ${className}`}
      aria-hidden="true"
    />
  )
}
