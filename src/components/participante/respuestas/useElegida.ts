import { useEffect, useEffectEvent, useRef } from 'react'
import { ahora } from '#shared/ahora'
import type { Respuesta } from '#shared/respuestas'
import type { EnvioEntrada } from './entrada'
import { useEnvioAutomatico } from './useEnvioAutomatico'

const PAUSA_MS = 500

/**
 * A la sala se le va diciendo lo que hay en pantalla sin enviar, por si la espera se acaba antes: lo primero al momento y,
 * mientras cambia, de vez en cuando. Null, si aún no hay nada.
 */
export function useAMedias<T>(valor: T | null, decir: (valor: T | null) => void) {
  const ultimo = useRef({ texto: 'null', dichoEn: Number.NEGATIVE_INFINITY })
  const texto = JSON.stringify(valor)
  const alTocar = useEffectEvent(() => {
    ultimo.current = { texto, dichoEn: ahora() }
    decir(valor)
  })
  useEffect(() => {
    if (texto === ultimo.current.texto) return
    const reloj = setTimeout(alTocar, ultimo.current.dichoEn + PAUSA_MS - ahora())
    return () => clearTimeout(reloj)
  }, [texto])
}

/** La respuesta que hay en pantalla: si se acaba el tiempo, sale sola. */
export function useElegida({ enviar, enviando, elegir, cierre }: EnvioEntrada, respuesta: Respuesta | null) {
  useEnvioAutomatico(cierre, respuesta !== null && !enviando, () => respuesta && enviar(respuesta, true))
  useAMedias(respuesta, elegida => elegir?.(elegida))
}
