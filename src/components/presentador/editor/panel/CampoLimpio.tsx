import type { ComponentProps } from 'react'
import { CampoTexto } from './piezas'
import { useBorrador } from './useBorrador'

interface Props extends ComponentProps<typeof CampoTexto> {
  limpiar: (texto: string) => string
}

/** Un texto que se guarda limpio y, mientras se escribe, se ve como se escribe. */
export function CampoLimpio({ valor, limpiar, onCambio, ...p }: Props) {
  const [escrito, escribir] = useBorrador(valor, limpiar)
  return (
    <CampoTexto
      {...p}
      valor={escrito}
      onCambio={texto => {
        escribir(texto)
        onCambio(limpiar(texto))
      }}
    />
  )
}
