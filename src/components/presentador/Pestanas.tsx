import { type KeyboardEvent, type ReactNode, useEffect, useId, useRef } from 'react'
import './panel.css'

/** Donde no caben todas, la elegida se desliza hasta que se ve. */
export function useElegidaALaVista<E extends HTMLElement>(elegida: string) {
  const lista = useRef<E>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: es lo que la cambia
  useEffect(() => {
    const caja = lista.current
    const suya = caja
      ?.querySelector('[aria-selected="true"], [aria-current], :has(> :checked)')
      ?.getBoundingClientRect()
    if (!caja || !suya) return
    const { left, width } = caja.getBoundingClientRect()
    caja.scrollLeft += suya.left + suya.width / 2 - (left + width / 2)
  }, [elegida])
  return lista
}

interface Props<P extends string> {
  /** De qué son, para quien no las ve. */
  nombre: string
  /** Cada una con lo que se lee en ella. */
  pestanas: Readonly<Record<P, ReactNode>>
  elegida: P
  onElegir: (pestana: P) => void
  /** Lo que hay en la elegida. */
  children: ReactNode
  className?: string
  claseHoja?: string
}

/** Varias hojas en el mismo sitio. Las flechas pasan de una pestaña a otra. */
export function Pestanas<P extends string>(props: Props<P>) {
  const { nombre, pestanas, elegida, onElegir, children, className = '', claseHoja = 'pt-5' } = props
  const id = useId()
  const lista = useElegidaALaVista<HTMLDivElement>(elegida)
  const todas = Object.keys(pestanas) as P[]
  function alTeclear(e: KeyboardEvent) {
    const paso = e.key === 'ArrowRight' ? 1 : e.key === 'ArrowLeft' ? -1 : 0
    const i = (todas.indexOf(elegida) + paso + todas.length) % todas.length
    const otra = todas[i]
    if (!paso || !otra) return
    e.preventDefault()
    onElegir(otra)
    lista.current?.querySelectorAll('button')[i]?.focus()
  }
  return (
    <>
      <div
        ref={lista}
        role="tablist"
        aria-label={nombre}
        onKeyDown={alTeclear}
        className={`pestanas ${className}`}
      >
        {todas.map(p => (
          <button
            key={p}
            type="button"
            role="tab"
            id={`${id}-${p}`}
            aria-selected={p === elegida}
            aria-controls={id}
            tabIndex={p === elegida ? undefined : -1}
            onClick={() => onElegir(p)}
          >
            {pestanas[p]}
          </button>
        ))}
      </div>
      <div role="tabpanel" id={id} aria-labelledby={`${id}-${elegida}`} className={claseHoja}>
        {children}
      </div>
    </>
  )
}
