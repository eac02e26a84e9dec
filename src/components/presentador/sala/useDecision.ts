import { useEffect, useRef } from 'react'
import { ahora } from '#shared/ahora'
import type { EstadoPregunta } from '#shared/sesion'
import type { VistaPresentador } from '#shared/vistas'
import { colaDeVista, fotosPorValidar } from '@/components/comun/moderacion'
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
  // Lo que decide otra persona también deja su sitio, y allí cae la pulsación que era para ello.
  const sitios = useRef<{ id: string; desde: number }[]>([])
  useEffect(() => {
    const enEspera = [...fotosPorValidar(vista.resultados, vista.diapositiva), ...colaDeVista(vista)]
    sitios.current = enEspera.map(({ id }, i) => {
      const antes = sitios.current[i]
      if (antes?.id === id) return antes
      const deOtra = antes && !tomadas.current.ids.has(antes.id)
      return { id, desde: deOtra ? ahora() : Number.NEGATIVE_INFINITY }
    })
  }, [vista])
  const recienPuesta = (fotoId: string) =>
    sitios.current.some(s => s.id === fotoId && ahora() - s.desde < DOBLE_TOQUE_MS)
  return {
    validarFoto(fotoId: string, aprobar: boolean) {
      if (!recienPuesta(fotoId) && porDecidir(fotoId)) enviar('presentador:validarFoto', { fotoId, aprobar })
    },
    moderarTexto(textoId: string, aprobar: boolean, iguales?: string[]) {
      if (porDecidir(textoId)) enviar('presentador:moderarTexto', { textoId, aprobar, iguales })
    },
    moderarPregunta(preguntaId: string, estado: EstadoPregunta) {
      if (!esDobleToque()) enviar('presentador:moderarPregunta', { preguntaId, estado })
    },
  }
}
