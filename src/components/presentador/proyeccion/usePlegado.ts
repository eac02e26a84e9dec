import { useLayoutEffect } from 'react'

/** Dónde estaban las fichas de la pregunta en el último instante: de ahí salen las del resultado. */
let fichas: DOMRect[] = []

const cajas = (selector: string) =>
  [...document.querySelectorAll<HTMLElement>(`.proyeccion ${selector}`)].map(e => e.getBoundingClientRect())

/** Mide lo que el momento del resultado tiene que recorrer; lo demás lo dice la hoja de estilos. */
export function usePlegado(abierta: boolean) {
  useLayoutEffect(() => {
    if (abierta)
      return () => {
        fichas = cajas('.opciones .ficha-respuesta')
      }
    const muro = document.querySelector<HTMLElement>('.proyeccion[data-momento="resultado"]')
    if (!muro) return
    const cuadros = cajas('.ficha-resultado')
    muro.querySelectorAll<HTMLElement>('.ficha-resultado').forEach((cuadro, i) => {
      const [de, a] = [fichas[i], cuadros[i]]
      if (!de || !a?.width) return
      cuadro.style.setProperty('--dx', `${de.x - a.x}px`)
      cuadro.style.setProperty('--dy', `${de.y - a.y}px`)
      cuadro.style.setProperty('--sx', `${de.width / a.width}`)
      cuadro.style.setProperty('--sy', `${de.height / a.height}`)
    })
    // Medida antes de que empiece a moverse.
    const ficha = muro.querySelector('.opcion-acertada .ficha-resultado')
    const buena = ficha ?? muro.querySelector('.pegatina-foco')
    if (!buena) return
    const caja =
      cuadros[[...muro.querySelectorAll('.ficha-resultado')].indexOf(buena)] ?? buena.getBoundingClientRect()
    muro.style.setProperty('--luz-x', `${caja.x + caja.width / 2}px`)
    muro.style.setProperty('--luz-y', `${caja.y + caja.height / 2}px`)
    muro.style.setProperty('--luz', getComputedStyle(buena).getPropertyValue(ficha ? '--ficha' : '--foco'))
  }, [abierta])
}
