import { useRef } from 'react'
import type { VistaPresentador } from '#shared/vistas'
import type { Enviar } from './EnlaceSala'

/** Aprobar o no lo que llega, una sola vez cada cosa: otra pulsación no cuenta hasta que llegue una vista nueva. */
export function useDecision(vista: VistaPresentador, enviar: Enviar) {
  const tomadas = useRef({ vista, ids: new Set<string>() })
  const porDecidir = (id: string) => {
    if (tomadas.current.vista !== vista) tomadas.current = { vista, ids: new Set() }
    const { ids } = tomadas.current
    return !ids.has(id) && !!ids.add(id)
  }
  return {
    validarFoto(fotoId: string, aprobar: boolean) {
      if (porDecidir(fotoId)) enviar('presentador:validarFoto', { fotoId, aprobar })
    },
    moderarTexto(textoId: string, aprobar: boolean, iguales?: string[]) {
      if (porDecidir(textoId)) enviar('presentador:moderarTexto', { textoId, aprobar, iguales })
    },
  }
}
