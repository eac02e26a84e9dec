import { useEffect, useState } from 'react'

export type MedirTexto = (texto: string) => number

/** Lo que mide un texto escrito con la letra de esa parte de la página, en partes de su tamaño; null hasta que la letra llega. */
export function useMedirTexto(grosor: number, donde = '.escenario'): MedirTexto | null {
  const [medir, setMedir] = useState<MedirTexto | null>(null)
  useEffect(() => {
    const estilo = getComputedStyle(document.querySelector(donde) ?? document.body)
    const font = `${grosor} 100px ${estilo.fontFamily}`
    const wordSpacing = `${100 * (Number.parseFloat(estilo.getPropertyValue('--hueco')) || 0)}px`
    const pincel = document.createElement('canvas').getContext('2d')
    let vigente = true
    const lista = () => {
      if (!vigente || !pincel) return
      setMedir(() => (texto: string) => {
        // Como se escriben los nombres en la pantalla: si no, unos se juntan más que otros.
        Object.assign(pincel, { font, wordSpacing, fontKerning: 'none' })
        return pincel.measureText(texto).width / 100
      })
    }
    // Si a este ordenador le falta una de las de paso, se queja antes de que llegue la buena.
    document.fonts
      .load(font)
      .catch(() => document.fonts.ready)
      .then(lista)
    return () => {
      vigente = false
    }
  }, [grosor, donde])
  return medir
}
