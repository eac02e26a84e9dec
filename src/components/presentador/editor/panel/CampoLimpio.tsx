import { type ComponentProps, useState } from 'react'
import { CampoAncho } from './piezas'

/**
 * Un texto que se guarda de otra forma. Mientras dice lo mismo que lo guardado se ve tal como se escribió, a medias y con
 * sus blancos; si lo guardado cambió por otro lado, manda lo guardado.
 */
export function useLimpio(
  valor: string,
  limpiar: (texto: string) => string,
  onCambio: (texto: string) => void,
) {
  const [escrito, escribir] = useState(valor)
  return {
    valor: limpiar(escrito) === valor ? escrito : valor,
    onCambio(texto: string) {
      escribir(texto)
      onCambio(limpiar(texto))
    },
  }
}

interface Props extends ComponentProps<typeof CampoAncho> {
  limpiar: (texto: string) => string
}
export const CampoLimpio = ({ valor, limpiar, onCambio, ...p }: Props) => (
  <CampoAncho {...p} {...useLimpio(valor, limpiar, onCambio)} />
)
