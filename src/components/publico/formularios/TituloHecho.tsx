'use client'
import { useEffect, useRef } from 'react'

/** Cuando un formulario deja su sitio al resultado, el foco va a este título, que solo se oye. */
export function TituloHecho({ children }: { children: string }) {
  const titulo = useRef<HTMLHeadingElement>(null)
  useEffect(() => titulo.current?.focus(), [])
  return (
    <h2 ref={titulo} tabIndex={-1} className="sr-only">
      {children}
    </h2>
  )
}
