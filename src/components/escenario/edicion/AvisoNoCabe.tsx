import { useEffect, useState } from 'react'
import { Aviso } from '@/components/ui/Aviso'

export const textoNoCabe = (letras: number) => `No ha cabido todo: aquí entran ${letras} letras.`

/** El navegador corta en silencio lo que no cabe en un campo, y nadie lo echaría en falta. */
export function AvisoNoCabe() {
  const [letras, setLetras] = useState<number | null>(null)
  useEffect(() => {
    function alEscribir({ target, data }: InputEvent) {
      const { value = '', selectionStart, selectionEnd, maxLength } = target as HTMLTextAreaElement
      const quedan = value.length - ((selectionEnd ?? 0) - (selectionStart ?? 0))
      setLetras(maxLength > 0 && quedan + (data?.length ?? 0) > maxLength ? maxLength : null)
    }
    window.addEventListener('beforeinput', alEscribir)
    return () => window.removeEventListener('beforeinput', alEscribir)
  }, [])
  return <Aviso cuidado texto={letras ? textoNoCabe(letras) : null} onCerrar={() => setLetras(null)} />
}
