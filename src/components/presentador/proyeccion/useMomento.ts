/** Los momentos de la pantalla grande: lo que ocurre al cambiar de fase, mientras dura. Sin él, todo está ya en su sitio. */
import { useCallback, useEffect, useRef, useState } from 'react'
import { ahora } from '#shared/ahora'
import { tienePuntos } from '#shared/diapositivas'
import type { VistaPresentador } from '#shared/vistas'
import { ambienteDe } from '@/components/comun/ambiente'

export type QueMomento = 'resultado' | 'marcador' | 'podio'
const DURACION_MS: Record<QueMomento, number> = { resultado: 3100, marcador: 3600, podio: 8200 }
/** En el podio, hasta que se sabe quién gana no hay paso siguiente. */
export const GANADOR_MS = 5550

interface Momento {
  que: QueMomento
  desde: number
}

function momentoDe(antes: VistaPresentador, { fase, modo, diapositiva, presentacion }: VistaPresentador) {
  if (modo !== 'en_vivo') return null
  const enPro = ambienteDe(presentacion) === 'pro'
  if (fase === 'marcador' && antes.fase === 'resultados') return 'marcador'
  if (enPro) return null
  if (fase === 'podio' && antes.fase !== 'cerrada') return 'podio'
  if (fase === 'resultados' && antes.fase === 'pregunta' && diapositiva && tienePuntos(diapositiva))
    return 'resultado'
  return null
}

/** Con `quieto` no hay ninguno. Quien llega tarde, o vuelve de un corte, tampoco lo ve: no vio cambiar la fase. */
export function useMomento(vista: VistaPresentador, quieto = false, podioMs = DURACION_MS.podio) {
  const [previa, setPrevia] = useState(vista)
  const [momento, setMomento] = useState<Momento | null>(null)
  const [antes, setAntes] = useState<VistaPresentador | null>(null)
  if (vista.fase !== previa.fase || vista.indice !== previa.indice) {
    const que = quieto ? null : momentoDe(previa, vista)
    setMomento(que && { que, desde: ahora() })
    // Al puntuar, marcador y juego ya son otros: los de antes son los que había con la pregunta abierta.
    if (previa.fase === 'pregunta') setAntes(previa)
    setPrevia(vista)
  } else if (vista.fase === 'pregunta' && vista !== previa) setPrevia(vista)

  const cortar = useCallback(() => setMomento(null), [])
  useEffect(() => {
    if (!momento) return
    const reloj = setTimeout(cortar, momento.que === 'podio' ? podioMs : DURACION_MS[momento.que])
    return () => clearTimeout(reloj)
  }, [momento, cortar, podioMs])

  const actual = useRef(momento)
  useEffect(() => {
    actual.current = momento
  }, [momento])
  return {
    que: momento?.que ?? null,
    antes,
    /** Quien pide el paso siguiente acaba antes el momento. Dice si lo ha gastado en eso. */
    gastar: useCallback(() => {
      const m = actual.current
      if (!m) return false
      if (m.que === 'podio') return ahora() - m.desde < GANADOR_MS
      cortar()
      return true
    }, [cortar]),
  }
}
