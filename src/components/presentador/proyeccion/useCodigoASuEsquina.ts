import { useLayoutEffect } from 'react'

/** Al empezar, el código de la sala se encoge hasta la esquina en la que se queda: aquí se mide cuánto. */
export function useCodigoASuEsquina(empieza: boolean) {
  useLayoutEffect(() => {
    if (!empieza) return
    const grande = document.querySelector<HTMLElement>('.proyeccion .sala-pin')
    const codigo = grande?.firstElementChild?.getBoundingClientRect()
    const esquina = document.querySelector('.proyeccion .pie-sala b')?.getBoundingClientRect()
    if (!grande || !codigo?.width || !esquina) return
    const caja = grande.getBoundingClientRect()
    const escala = esquina.width / codigo.width
    const centro = (r: DOMRect, eje: 'x' | 'y') => r[eje] + (eje === 'x' ? r.width : r.height) / 2
    grande.style.setProperty('--encoge', `${escala}`)
    grande.style.setProperty('--dx', `${centro(esquina, 'x') - centro(caja, 'x')}px`)
    grande.style.setProperty('--dy', `${centro(esquina, 'y') - centro(caja, 'y')}px`)
  }, [empieza])
}
