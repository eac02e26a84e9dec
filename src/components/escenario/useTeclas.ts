import { useEffect, useEffectEvent } from 'react'

const SE_ESCRIBE = 'input:not([type="checkbox"]), select, textarea, [contenteditable]'
const SE_PULSA = 'button, a, summary, [type="checkbox"]'
const ABIERTO = 'dialog[open], [popover]:popover-open'

/** Las teclas de la pantalla grande, por su nombre; callan mientras se escribe o hay un diálogo abierto. */
export function useTeclas(acciones: Record<string, (() => void) | undefined>) {
  const alPulsar = useEffectEvent((e: KeyboardEvent) => {
    const donde = e.target instanceof Element ? e.target : document.body
    if (e.defaultPrevented || e.repeat || e.ctrlKey || e.metaKey || e.altKey) return
    if (donde.closest(SE_ESCRIBE) || document.querySelector(ABIERTO)) return
    // Lo que tiene el foco ya responde al espacio por su cuenta.
    if (e.key === ' ' && donde.closest(SE_PULSA)) return
    const accion = acciones[e.key.length > 1 ? e.key : e.key.toLowerCase()]
    if (!accion) return
    e.preventDefault()
    accion()
  })
  useEffect(() => {
    const oir = (e: KeyboardEvent) => alPulsar(e)
    addEventListener('keydown', oir)
    return () => removeEventListener('keydown', oir)
  }, [])
}
