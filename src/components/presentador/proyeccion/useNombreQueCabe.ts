import type { CSSProperties } from 'react'
import { useMedirTexto } from '@/components/ui/useMedirTexto'

const LETRA_MINIMA = 1.6

/** Una palabra se escribe más pequeña antes que partirse; si no hay otra, por la mitad. `ancho`, en partes del lienzo. */
export function useNombreQueCabe() {
  const medir = useMedirTexto(600)
  return (apodo: string, ancho: number): CSSProperties | undefined => {
    const larga = medir && Math.max(...apodo.split(/\s+/).map(medir))
    if (!larga) return
    const letra = ancho / larga
    const mitad = letra < LETRA_MINIMA ? `min(100%, ${LETRA_MINIMA * (larga / 2 + 1)}cqw)` : undefined
    return { '--cabe': `${letra}cqw`, maxWidth: mitad } as CSSProperties
  }
}
