/** Lo que la página del ensayo y su pantalla grande se dicen: si hay respuestas de prueba. */
import { useEffect, useState } from 'react'
import { esRegistro } from '#shared/textos'

const TIPO = 'velmot:ensayo'

/** Sin `prueba`, pregunta. */
export const avisarEnsayo = (a: Window, prueba?: boolean) =>
  a.postMessage({ tipo: TIPO, prueba }, location.origin)

/** Solo cuenta lo que viene de nuestras propias páginas. */
export function oirEnsayo(alLlegar: (prueba: boolean, de: Window) => void) {
  const oir = ({ origin, source, data }: MessageEvent) => {
    if (origin === location.origin && esRegistro(data) && data.tipo === TIPO)
      alLlegar(data.prueba === true, source as Window)
  }
  addEventListener('message', oir)
  return () => removeEventListener('message', oir)
}

/** En la pantalla grande de un ensayo: si toca enseñar respuestas inventadas. */
export function useRespuestasDePrueba() {
  const [prueba, setPrueba] = useState(false)
  useEffect(() => {
    if (parent === window) return
    const callar = oirEnsayo(setPrueba)
    avisarEnsayo(parent)
    return callar
  }, [])
  return prueba
}
