import { useEffect, useEffectEvent, useRef } from 'react'
import { ahora } from '#shared/ahora'
import type { Respuesta } from '#shared/respuestas'
import type { EnvioEntrada } from './entrada'
import { useEnvioAutomatico } from './useEnvioAutomatico'

const PAUSA_MS = 500

/**
 * La respuesta que hay en pantalla, sin enviar; null mientras no la haya. Si se acaba el tiempo, sale sola. A la sala se le
 * va diciendo, por si quien presenta cierra antes: lo primero al momento y, mientras cambia, de vez en cuando.
 */
export function useElegida({ enviar, enviando, elegir, cierre }: EnvioEntrada, respuesta: Respuesta | null) {
  useEnvioAutomatico(cierre, respuesta !== null && !enviando, () => respuesta && enviar(respuesta, true))
  const ultima = useRef({ texto: 'null', dichaEn: Number.NEGATIVE_INFINITY })
  const texto = JSON.stringify(respuesta)
  const decir = useEffectEvent(() => {
    ultima.current = { texto, dichaEn: ahora() }
    elegir?.(respuesta)
  })
  useEffect(() => {
    if (texto === ultima.current.texto) return
    const reloj = setTimeout(decir, ultima.current.dichaEn + PAUSA_MS - ahora())
    return () => clearTimeout(reloj)
  }, [texto])
}
