import { useDeferredValue, useEffect, useMemo, useState } from 'react'
import { flushSync } from 'react-dom'

/** Cuántas se ven al llegar; cada vez que se piden más, son cinco veces más. */
const AL_LLEGAR = 12
/** En una tabla se busca con la vista: una clase se ve entera. Con miles de filas, la página tardaría segundos. */
export const FILAS_AL_LLEGAR = 300

/** Una lista larga, que se abre poco a poco. En papel está entera, y también si así se pide. */
export function usePorPartes<T>(todas: T[], entera = false, alLlegar = AL_LLEGAR) {
  const [cuantas, setCuantas] = useState(alLlegar)
  // El botón contesta a la tecla; lo que pide llega un momento después.
  const enLista = useDeferredValue(cuantas)
  const [enPapel, setEnPapel] = useState(false)
  useEffect(() => {
    const fin = new AbortController()
    const al = (evento: string, imprime: boolean) =>
      addEventListener(evento, () => flushSync(() => setEnPapel(imprime)), { signal: fin.signal })
    al('beforeprint', true)
    al('afterprint', false)
    return () => fin.abort()
  }, [])
  const completa = entera || enPapel
  // La misma lista mientras no cambie: quien la recibe no se vuelve a dibujar.
  const vistas = useMemo(() => (completa ? todas : todas.slice(0, enLista)), [todas, completa, enLista])
  return {
    vistas,
    /** Para `VerMas`. */
    mas: {
      quedan: completa ? 0 : Math.max(0, todas.length - cuantas),
      onClick: () => setCuantas(cuantas * 5),
    },
  }
}
