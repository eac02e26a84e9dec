import { type ComponentProps, useState } from 'react'
import { CampoAncho } from './piezas'

interface Props extends ComponentProps<typeof CampoAncho> {
  limpiar: (texto: string) => string
}

/**
 * Un texto que se guarda de otra forma. Mientras dice lo mismo que lo guardado se ve tal como se escribió, a medias y con
 * sus blancos; si lo guardado cambió por otro lado, manda lo guardado.
 */
export function CampoLimpio({ valor, limpiar, onCambio, ...p }: Props) {
  const [escrito, escribir] = useState(valor)
  return (
    <CampoAncho
      {...p}
      valor={limpiar(escrito) === valor ? escrito : valor}
      onCambio={texto => {
        escribir(texto)
        onCambio(limpiar(texto))
      }}
    />
  )
}
