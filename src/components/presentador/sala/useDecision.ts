import { useRef } from 'react'
import { ahora } from '#shared/ahora'
import type { EstadoPregunta } from '#shared/sesion'
import type { VistaPresentador } from '#shared/vistas'
import type { Enviar } from './EnlaceSala'

const DOBLE_TOQUE_MS = 350

/**
 * Decidir sobre lo que llega, una sola vez cada cosa: otra pulsación no cuenta hasta que llegue una vista nueva. Lo
 * decidido deja su sitio a lo siguiente, y allí cae el segundo toque de quien toca dos veces: nadie lo ha leído aún.
 */
export function useDecision(vista: VistaPresentador, enviar: Enviar) {
  const tomadas = useRef({ vista, ids: new Set<string>() })
  const ultima = useRef(Number.NEGATIVE_INFINITY)
  const esDobleToque = () => {
    const antes = ultima.current
    ultima.current = ahora()
    return ultima.current - antes < DOBLE_TOQUE_MS
  }
  const porDecidir = (id: string) => {
    if (tomadas.current.vista !== vista) tomadas.current = { vista, ids: new Set() }
    const { ids } = tomadas.current
    return !esDobleToque() && !ids.has(id) && !!ids.add(id)
  }
  return {
    validarFoto(fotoId: string, aprobar: boolean) {
      if (porDecidir(fotoId)) enviar('presentador:validarFoto', { fotoId, aprobar })
    },
    moderarTexto(textoId: string, aprobar: boolean, iguales?: string[]) {
      if (porDecidir(textoId)) enviar('presentador:moderarTexto', { textoId, aprobar, iguales })
    },
    moderarPregunta(preguntaId: string, estado: EstadoPregunta) {
      if (!esDobleToque()) enviar('presentador:moderarPregunta', { preguntaId, estado })
    },
  }
}
