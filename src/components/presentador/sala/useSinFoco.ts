import { type FocusEvent, type MouseEvent, useRef } from 'react'

type Boton = HTMLButtonElement

/**
 * El foco es de quien llega con el tabulador. Pulsado con el ratón, un mando lo suelta, y también cuando se lo devuelve lo
 * que ha abierto: si no, la barra se quedaría puesta y el espacio volvería a pulsarlo en vez de pasar de diapositiva.
 */
export function useSinFoco(alPulsar?: (e: MouseEvent<Boton>) => void) {
  const conRaton = useRef(false)
  return {
    onPointerDown() {
      conRaton.current = false
    },
    onClick(e: MouseEvent<Boton>) {
      const boton = e.currentTarget
      conRaton.current = e.detail > 0
      alPulsar?.(e)
      // Después de que un diálogo se lo haya quitado.
      if (conRaton.current) setTimeout(() => boton.blur())
    },
    onFocus(e: FocusEvent<Boton>) {
      if (conRaton.current) e.currentTarget.blur()
    },
  }
}
