import { useEffect, useRef, useState } from 'react'

/**
 * Lo que se despliega bajo un botón: lo cierran pulsar fuera de la `caja` de ambos y Escape, que devuelve el foco al
 * botón. Con el camino de la página, también cambiar de página.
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
    const alPulsar = (e: MouseEvent) => {
      if (!caja.current?.contains(e.target as Node)) setAbierto(false)
    }
    const alTeclear = (e: KeyboardEvent) => {
      if (e.key !== 'Escape' || e.defaultPrevented) return
      e.preventDefault()
      boton.current?.focus()
      setAbierto(false)
    }
    document.addEventListener('mousedown', alPulsar)
    document.addEventListener('keydown', alTeclear)
    return () => {
      document.removeEventListener('mousedown', alPulsar)
      document.removeEventListener('keydown', alTeclear)
    }
  }, [abierto])

  return { abierto, setAbierto, caja, boton }
}
