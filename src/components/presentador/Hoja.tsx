import { type CSSProperties, type ReactNode, useEffect, useRef, useState } from 'react'
import './panel.css'

export interface PropsHoja {
  titulo: string
  children: ReactNode
  className?: string
  style?: CSSProperties
}

/** Si lo que lleva no cabe se desliza, y entonces también se llega a ella con el teclado. */
export function Hoja({ titulo, children, className = '', style }: PropsHoja) {
  const hoja = useRef<HTMLDivElement>(null)
  const [desborda, setDesborda] = useState(false)
  useEffect(() => {
    const caja = hoja.current as HTMLDivElement
    const vigia = new ResizeObserver(() =>
      setDesborda(caja.scrollWidth > caja.clientWidth || caja.scrollHeight > caja.clientHeight),
    )
    vigia.observe(caja)
    return () => vigia.disconnect()
  }, [])
  return (
    <div
      ref={hoja}
      {...(desborda && { role: 'region', tabIndex: 0, 'aria-label': titulo })}
      className={`hoja ${className}`}
      style={style}
    >
      {children}
    </div>
  )
}
