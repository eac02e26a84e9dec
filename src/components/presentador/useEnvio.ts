import { useId, useState } from 'react'
import { ErrorApiPresentador } from '@/components/comun/api-presentador'

/** Se arregla en un campo. */
export class FalloEnCampo extends Error {
  readonly campo: string

  constructor(campo: string, mensaje: string) {
    super(mensaje)
    this.campo = campo
  }
}

interface Final {
  ok?: string
  error?: string
  /** Donde se arregla el error, o el código con que lo contó el servidor. */
  donde?: string | null
}

/** Lo que se está pidiendo, y en qué quedó: va tal cual a un `Resultado`. */
export function useEnvio() {
  const id = useId()
  const [enviando, setEnviando] = useState(false)
  const [final, setFinal] = useState<Final>({})

  /** `hacer` devuelve qué decir si sale bien; lo que lance es lo que se dice si no. */
  async function enviar(hacer: () => Promise<string | undefined>) {
    setEnviando(true)
    setFinal({})
    try {
      setFinal({ ok: await hacer() })
    } catch (e) {
      const donde = e instanceof FalloEnCampo ? e.campo : e instanceof ErrorApiPresentador ? e.codigo : null
      setFinal({ error: (e as Error).message, donde })
    } finally {
      setEnviando(false)
    }
  }
  /** Para el campo en que se arregla el error: dónde se lee. */
  const falloEn = (donde: string) => (final.donde === donde ? id : undefined)
  /** Lo que falló ya no viene al caso. */
  const olvidar = () => setFinal({})
  return { enviando, final: { id, ok: final.ok, error: final.error }, falloEn, enviar, olvidar }
}
