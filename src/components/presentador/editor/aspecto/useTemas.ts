import { useCallback, useEffect, useState } from 'react'
import type { TemaPropio } from '#shared/temas'
import { apiPresentador } from '@/components/comun/api-presentador'

type Campos = Partial<Pick<TemaPropio, 'nombre' | 'marca'>>

/** Nunca deja la página: lo que se edita puede estar sin guardar. */
const pedir = <T>(method: string, ruta = '', datos?: Campos) =>
  apiPresentador<T>(`/temas${ruta}`, {
    method,
    body: datos && JSON.stringify(datos),
    sinRedirigir: true,
  })

/** Los temas que ha guardado esta cuenta, el último delante. Lo que no se puede hacer falla con su motivo. */
export function useTemas() {
  const [temas, setTemas] = useState<TemaPropio[]>([])
  const [fallo, setFallo] = useState('')
  const leer = useCallback(() => {
    setFallo('')
    pedir<TemaPropio[]>('GET').then(setTemas, e => setFallo(e.message))
  }, [])
  useEffect(leer, [leer])

  return {
    temas,
    /** Por qué no se han podido leer. */
    fallo,
    leer,
    async crear(datos: Campos) {
      const tema = await pedir<TemaPropio>('POST', '', datos)
      setTemas(t => [tema, ...t])
    },
    async cambiar(id: string, datos: Campos) {
      const tema = await pedir<TemaPropio>('PATCH', `/${id}`, datos)
      setTemas(t => t.map(x => (x.id === id ? tema : x)))
    },
    async borrar(id: string) {
      await pedir('DELETE', `/${id}`)
      setTemas(t => t.filter(x => x.id !== id))
    },
  }
}
