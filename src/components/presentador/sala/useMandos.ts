import { type MouseEvent, useRef } from 'react'
import { admiteRespuestas, esActividad, tienePuntos } from '#shared/diapositivas'
import { lugarDe } from '#shared/peticiones'
import type { VistaPresentador } from '#shared/vistas'
import type { Enviar, OrdenSola } from './EnlaceSala'

/** Lo que no se hace sin preguntar antes. */
export type PorConfirmar = 'empezar' | 'terminar' | 'anterior' | 'borrar'

/** Pasar de una cosa a otra, igual en la barra y en el mando. Lo que ahora no se puede, no está. */
export function useMandos(vista: VistaPresentador, enviar: Enviar, preguntar: (que: PorConfirmar) => void) {
  const { fase, modo, indice, siguiente, diapositiva: d } = vista
  const enCamino = useRef(false)
  /** Un paso cada vez: ni pulsar de más con la red lenta ni un doble clic se saltan nada. */
  const paso = (evento: OrdenSola) => async (clic?: MouseEvent) => {
    const segundoClic = clic && clic.detail > 0 && clic.detail % 2 === 0
    if (enCamino.current || segundoClic) return
    enCamino.current = true
    await enviar(evento, { desde: lugarDe(vista) })
    enCamino.current = false
  }
  const { pregunta } = siguiente ?? {}
  const avanza = fase === 'sala' ? 'presentador:empezar' : 'presentador:siguiente'
  const enVivo = modo === 'en_vivo'
  const hayAnterior = enVivo && (fase === 'podio' || (indice > 0 && fase !== 'cerrada'))
  const aMedias = fase === 'pregunta' && d && (tienePuntos(d) || esActividad(d))
  return {
    siguiente: siguiente && {
      ...siguiente,
      // Pedida dos veces, la sala no se empieza y además se pasa.
      dar: pregunta
        ? () => preguntar(pregunta)
        : paso(siguiente.votacion ? 'presentador:cerrarVotacion' : avanza),
    },
    anterior: !hayAnterior ? undefined : aMedias ? () => preguntar('anterior') : paso('presentador:anterior'),
    revelar:
      enVivo && fase === 'pregunta' && d && admiteRespuestas(d) ? paso('presentador:revelar') : undefined,
  }
}
