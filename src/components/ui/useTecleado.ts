import { startTransition, useEffect, useEffectEvent, useState } from 'react'
import { flushSync } from 'react-dom'

/** Lo tecleado que aún no ha llegado a su sitio. */
const pendientes = new Set<() => void>()

/** Antes de guardar o de cerrar la página: que no falte la última letra. */
export function ponerseAlDia() {
  if (!pendientes.size) return
  flushSync(() => {
    for (const pasar of pendientes) pasar()
  })
}

// Tocar otra cosa no siempre quita el foco del campo: en un iPad, un botón no.
if (typeof window === 'object') window.addEventListener('pointerdown', ponerseAlDia, true)

/**
 * El texto de un campo se ve en cuanto se teclea; todo lo que cambia con él se pinta justo después. Al salir del campo,
 * o al tocar otra cosa, ya no falta nada: lo siguiente parte de lo último escrito.
 */
export function useTecleado(valor: string, onCambio: (texto: string) => void) {
  const [tecleado, setTecleado] = useState<string | null>(null)
  const falta = tecleado !== null
  const pasar = (texto: string) => {
    onCambio(texto)
    setTecleado(null)
  }
  const pasarYa = useEffectEvent(() => {
    if (tecleado !== null) pasar(tecleado)
  })
  useEffect(() => {
    if (!falta) return
    const ya = () => pasarYa()
    pendientes.add(ya)
    return () => void pendientes.delete(ya)
  }, [falta])
  return {
    value: tecleado ?? valor,
    onChange({ target: { value } }: { target: { value: string } }) {
      setTecleado(value)
      startTransition(() => pasar(value))
    },
    onBlur() {
      if (tecleado !== null) pasar(tecleado)
    },
  }
}
