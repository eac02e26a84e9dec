import { useEffect, useRef, useState } from 'react'

/**
 * Lo que se despliega bajo un botón: lo cierran pulsar fuera de la `caja` de ambos, llevarse de ella el foco y Escape, que
 * lo devuelve al botón. Con el camino de la página, también cambiar de página.
 */
export function useDesplegable<T extends HTMLElement = HTMLButtonElement>(camino?: string) {
  const [abierto, setAbierto] = useState(false)
  const [vistoEn, setVistoEn] = useState(camino)
  const caja = useRef<HTMLDivElement>(null)
  const boton = useRef<T>(null)
  if (vistoEn !== camino) {
    setVistoEn(camino)
    setAbierto(false)
  }

  useEffect(() => {
    if (!abierto) return
    const alSalir = (e: Event) => {
      if (!caja.current?.contains(e.target as Node)) setAbierto(false)
    }
    const alTeclear = (e: KeyboardEvent) => {
      if (e.key !== 'Escape' || e.defaultPrevented) return
      e.preventDefault()
      boton.current?.focus()
      setAbierto(false)
    }
    document.addEventListener('mousedown', alSalir)
    document.addEventListener('focusin', alSalir)
    document.addEventListener('keydown', alTeclear)
    return () => {
      document.removeEventListener('mousedown', alSalir)
      document.removeEventListener('focusin', alSalir)
      document.removeEventListener('keydown', alTeclear)
    }
  }, [abierto])

  return { abierto, setAbierto, caja, boton }
}
