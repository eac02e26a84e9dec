import { useEffect, useState } from 'react'
import { decirEnsayo, escaparDelMarco, oirEnsayo } from '@/components/comun/ensayo'

/** En la pantalla grande de un ensayo: si toca enseñar respuestas inventadas. */
export function useRespuestasInventadas() {
  const [prueba, setPrueba] = useState(false)
  useEffect(() => {
    if (parent === window) return
    const callar = oirEnsayo(
      () => [parent],
      (accion, valor) => accion === 'prueba' && setPrueba(valor === true),
    )
    const quedarse = escaparDelMarco()
    decirEnsayo(parent, 'prueba')
    return () => {
      callar()
      quedarse()
    }
  }, [])
  return prueba
}
