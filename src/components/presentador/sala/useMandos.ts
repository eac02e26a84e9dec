import { type MouseEvent, useRef } from 'react'
import type { VistaPresentador } from '#shared/vistas'
import type { Enviar } from './EnlaceSala'

/** Pasar de una cosa a otra, igual en la barra y en el mando. Lo que ahora no se puede, no está. */
export function useMandos({ fase, modo, indice }: VistaPresentador, enviar: Enviar) {
  const enCamino = useRef(false)
  /** Un paso cada vez: ni pulsar de más con la red lenta ni un doble clic se saltan nada. */
  const paso = (evento: Parameters<Enviar>[0]) => async (clic?: MouseEvent) => {
    const segundoClic = clic && clic.detail > 0 && clic.detail % 2 === 0
    if (enCamino.current || segundoClic) return
    enCamino.current = true
    await enviar(evento)
    enCamino.current = false
  }
  const enVivo = modo === 'en_vivo'
  const enCurso = fase !== 'sala' && fase !== 'cerrada' && (enVivo || fase === 'podio')
  const porRevelar = enVivo && (fase === 'preparacion' || fase === 'pregunta')
  return {
    empezar: paso('presentador:empezar'),
    siguiente: enCurso || fase === 'sala' ? paso('presentador:siguiente') : undefined,
    anterior:
      enCurso && enVivo && (indice > 0 || fase === 'podio') ? paso('presentador:anterior') : undefined,
    revelar: porRevelar ? paso('presentador:revelar') : undefined,
    rotulo: fase === 'sala' ? 'Empezar' : fase === 'podio' ? 'Cerrar la sala' : 'Siguiente',
  }
}
