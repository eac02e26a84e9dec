import { useState } from 'react'
import { tienePuntos } from '#shared/diapositivas'
import type { Respuesta } from '#shared/respuestas'
import type { DiapositivaPublica, VistaParticipante } from '#shared/vistas'
import type { NivelConfianza } from '../almacenParticipante'
import type { AccionesParticipante } from '../conexion/partida'
import { useEnvio } from '../piezas/useEnvio'
import { textoError, textosActuales } from '../useTextosMovil'

export type RespuestaPropia = ReturnType<typeof useRespuesta>

/** Lo que pasa con una respuesta desde que se da: a veces se confirma, se envía, y puede volver rechazada. */
export function useRespuesta(
  d: DiapositivaPublica,
  vista: VistaParticipante,
  acciones: AccionesParticipante,
) {
  const [porConfirmar, setPorConfirmar] = useState<Respuesta | null>(null)
  const [enviada, setEnviada] = useState(false)
  const { enviando, error, setError, enviar: pedir } = useEnvio()
  // Si quien presenta borra las respuestas, se puede responder otra vez.
  const respondida = vista.miRespuesta !== null
  const [estabaRespondida, setEstabaRespondida] = useState(respondida)
  if (respondida !== estabaRespondida) {
    setEstabaRespondida(respondida)
    if (!respondida) setEnviada(false)
  }

  const enviar = (respuesta: Respuesta, nivel?: NivelConfianza) =>
    pedir(async () => {
      const acuse = await acciones.responder(d.id, respuesta, nivel, { cola: true })
      if (acuse.ok || acuse.error === 'ya_respondida') {
        setEnviada(true)
        setPorConfirmar(null)
      } else if (!('enCola' in acuse) && acuse.error !== 'respuestas_cerradas')
        return textoError(acuse, { no_disponible: textosActuales().envio.cerrada })
      return null
    })
  const responder = (respuesta: Respuesta, sola?: boolean) => {
    if (!vista.confianza || !tienePuntos(d)) return void enviar(respuesta)
    // Ya no da tiempo a preguntarlo: cuenta sin arriesgar nada.
    if (sola) return void enviar(respuesta, 1)
    setError('')
    setPorConfirmar(respuesta)
  }
  return {
    /** Espera a que se diga con cuánta confianza. */
    porConfirmar,
    enviando,
    hecha: respondida || enviada,
    error,
    responder,
    elegir: tienePuntos(d) ? (elegida: Respuesta | null) => acciones.elegir(d.id, elegida) : undefined,
    enviar,
    cambiar: () => setPorConfirmar(null),
  }
}
