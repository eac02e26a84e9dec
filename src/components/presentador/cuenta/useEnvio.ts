import { useState } from 'react'

interface Final {
  ok?: string
  error?: string
}

/** Lo que un formulario de la cuenta está enviando, y en qué quedó: va tal cual a un `Resultado`. */
export function useEnvio() {
  const [enviando, setEnviando] = useState(false)
  const [final, setFinal] = useState<Final>({})

  /** `hacer` devuelve qué decir si sale bien; lo que lance es lo que se dice si no. */
  async function enviar(hacer: () => Promise<string | undefined>) {
    setEnviando(true)
    setFinal({})
    try {
      setFinal({ ok: await hacer() })
    } catch (e) {
      setFinal({ error: (e as Error).message })
    } finally {
      setEnviando(false)
    }
  }
  return { enviando, final, enviar }
}
