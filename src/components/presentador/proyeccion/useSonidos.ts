import { useEffect, useRef } from 'react'
import { ahora } from '#shared/ahora'
import { APAGON_MS, LLAMADA_MS } from '#shared/compas'
import type { VistaPresentador } from '#shared/vistas'
import { sonarAviso, sonarPodio, sonarResultados } from '@/components/comun/sonidos'
import { ganaAlguien } from '../modos/piezas'
import { personasDentro } from '../sala/personas'
import type { QueMomento } from './useMomento'

/** Entre timbre y timbre cuando entran muchos a la vez. */
const ENTRE_AVISOS_MS = 400

/** Cada nota cae con lo que anuncia. */
type Nota = [tras: number, sonar: () => void]
const AVISO: Nota = [0, sonarAviso]
/** Donde puede no haber ganado nadie: entonces no hay fanfarria. */
const SIN_PREMIO: QueMomento[] = ['subida', 'gracias', 'tesoro']
const NOTAS: Partial<Record<QueMomento, Nota[]>> = {
  resultado: [[APAGON_MS, sonarResultados]],
  podio: [
    [0, sonarPodio],
    [LLAMADA_MS, sonarPodio],
  ],
  subida: [[0, sonarPodio]],
  tesoro: [[0, sonarPodio]],
}

/** Lo que se oye al entrar alguien y al cambiar de fase. */
export function useSonidos(vista: VistaPresentador, momento: QueMomento | null) {
  const { fase } = vista
  const cuantos = personasDentro(vista).length
  const conPremio = (fase === 'podio' || momento === 'tesoro') && ganaAlguien(vista)
  const antes = useRef({ fase, cuantos, aviso: 0 })
  useEffect(() => {
    let { aviso } = antes.current
    if (fase === 'sala' && cuantos > antes.current.cuantos && ahora() - aviso > ENTRE_AVISOS_MS) {
      aviso = ahora()
      sonarAviso()
    }
    if (fase !== antes.current.fase && !momento) {
      if (fase === 'resultados') sonarResultados()
      if (fase === 'podio') (conPremio ? sonarPodio : sonarAviso)()
    }
    antes.current = { fase, cuantos, aviso }
  }, [fase, cuantos, momento, conPremio])
  useEffect(() => {
    const notas = momento && (SIN_PREMIO.includes(momento) && !conPremio ? [AVISO] : NOTAS[momento])
    const relojes = notas?.map(([tras, sonar]) => setTimeout(sonar, tras)) ?? []
    return () => relojes.forEach(clearTimeout)
  }, [momento, conPremio])
}
