import { useLayoutEffect, useRef } from 'react'
import type { EntradaMarcador } from '#shared/puntuacion'

/**
 * Pone a cada fila del marcador de dónde viene: el hueco que ocupaba antes, o desde abajo quien no estaba. Los huecos
 * son los de ahora, así que nadie se sale de su sitio al empezar.
 */
export function useAdelantos(filas: EntradaMarcador[], antes?: EntradaMarcador[]) {
  const lista = useRef<HTMLOListElement>(null)
  useLayoutEffect(() => {
    const huecos = [...(lista.current?.children ?? [])] as HTMLElement[]
    if (!antes?.length || !huecos.length) return
    const previos = antes.map(f => f.participanteId)
    const fondo = (huecos.at(-1)?.offsetTop ?? 0) + (huecos.at(-1)?.offsetHeight ?? 0) * 1.3
    const mejor = Math.max(1, antes[0]?.puntos ?? 0)
    const reinaba = (antes[0]?.puntos ?? 0) > (antes[1]?.puntos ?? 0)
    filas.forEach((f, i) => {
      const hueco = huecos[i]
      const de = previos.indexOf(f.participanteId)
      if (!hueco) return
      const desde = huecos[de]
      const centro = (e: HTMLElement) => e.offsetTop + e.offsetHeight / 2
      hueco.style.setProperty('--y', `${(desde ? centro(desde) : fondo) - centro(hueco)}px`)
      hueco.style.setProperty('--antes', `${18 + 82 * ((antes[de]?.puntos ?? 0) / mejor)}%`)
      if (de === 0 && i > 0) hueco.dataset.viene = reinaba ? 'destronada' : ''
      else if (i === 0 && de !== 0) hueco.dataset.viene = 'corona'
      else hueco.dataset.viene = i < de || de < 0 ? 'sube' : ''
    })
  }, [filas, antes])
  return lista
}
