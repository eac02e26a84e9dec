import { useState } from 'react'

/** Lo que se está pidiendo, de uno en uno, y por qué no ha podido ser. */
export function useEnvio() {
  const [enviando, setEnviando] = useState(false)
  const [error, setError] = useState('')
  /** `pedir` devuelve por qué no ha podido ser, o null. */
  const enviar = async (pedir: () => Promise<string | null>) => {
    if (enviando) return
    setEnviando(true)
    setError('')
    const fallo = await pedir()
    setEnviando(false)
    setError(fallo ?? '')
  }
  return { enviando, error, setError, enviar }
}
