import { useEffect, useState } from 'react'
import { flushSync } from 'react-dom'

/** Cuántas se ven al llegar; cada vez que se piden más, son cinco veces más. */
const AL_LLEGAR = 12

/** Una lista larga, que se abre poco a poco. En papel está entera. */
export function usePorPartes<T>(todas: T[]) {
  const [cuantas, setCuantas] = useState(AL_LLEGAR)
  const [enPapel, setEnPapel] = useState(false)
  useEffect(() => {
    const fin = new AbortController()
    const al = (evento: string, imprime: boolean) =>
      addEventListener(evento, () => flushSync(() => setEnPapel(imprime)), { signal: fin.signal })
    al('beforeprint', true)
    al('afterprint', false)
    return () => fin.abort()
  }, [])
  const vistas = enPapel ? todas : todas.slice(0, cuantas)
  return { vistas, quedan: todas.length - vistas.length, verMas: () => setCuantas(cuantas * 5) }
}
