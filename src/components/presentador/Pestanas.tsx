import { type KeyboardEvent, type ReactNode, useId, useRef } from 'react'
import './panel.css'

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
  const lista = useRef<HTMLDivElement>(null)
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
