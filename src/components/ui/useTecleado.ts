import { startTransition, useState } from 'react'

/**
 * El texto de un campo se ve en cuanto se teclea; todo lo que cambia con él se pinta justo después. Al salir del campo
 * ya no falta nada: lo siguiente que se toque parte de lo último escrito.
 */
export function useTecleado(valor: string, onCambio: (texto: string) => void) {
  const [tecleado, setTecleado] = useState<string | null>(null)
  const pasar = (texto: string) => {
    onCambio(texto)
    setTecleado(null)
  }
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
