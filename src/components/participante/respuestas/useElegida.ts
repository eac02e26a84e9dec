import { useEffect, useEffectEvent, useRef } from 'react'
import { ahora } from '#shared/ahora'
import type { Respuesta } from '#shared/respuestas'
import type { EntradaRespuesta } from './entrada'

const PAUSA_MS = 500

/** Dice lo que hay elegido: lo primero al momento y, mientras cambia, de vez en cuando. */
export function useElegida(elegir: EntradaRespuesta['elegir'], respuesta: Respuesta | null) {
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
