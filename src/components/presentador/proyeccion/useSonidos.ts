import { useEffect, useRef } from 'react'
import { ahora } from '#shared/ahora'
import type { VistaPresentador } from '#shared/vistas'
import { sonarAviso, sonarPodio, sonarResultados } from '@/components/comun/sonidos'
import { personasDentro } from './personas'

/** Entre timbre y timbre cuando entran muchos a la vez. */
const ENTRE_AVISOS_MS = 400

/** Lo que se oye al entrar alguien y al cambiar de fase. */
export function useSonidos(vista: VistaPresentador) {
  const { fase } = vista
  const cuantos = personasDentro(vista).length
  const antes = useRef({ fase, cuantos, aviso: 0 })
  useEffect(() => {
    let { aviso } = antes.current
    if (fase === 'sala' && cuantos > antes.current.cuantos && ahora() - aviso > ENTRE_AVISOS_MS) {
      aviso = ahora()
      sonarAviso()
    }
    if (fase !== antes.current.fase) {
      if (fase === 'resultados') sonarResultados()
      if (fase === 'podio') sonarPodio()
    }
    antes.current = { fase, cuantos, aviso }
  }, [fase, cuantos])
}
