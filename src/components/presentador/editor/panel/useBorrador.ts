import { useState } from 'react'

/**
 * El texto de un campo que se guarda de otra forma: mientras dice lo mismo que lo guardado se ve tal como se escribió,
 * a medias y con sus blancos; si lo guardado cambió por otro lado, manda lo guardado.
 */
export function useBorrador(guardado: string, limpiar: (texto: string) => string) {
  const [escrito, setEscrito] = useState(guardado)
  return [limpiar(escrito) === guardado ? escrito : guardado, setEscrito] as const
}
