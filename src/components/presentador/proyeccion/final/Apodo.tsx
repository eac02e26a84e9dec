import type { CSSProperties } from 'react'
import { useMedirNombre } from '../nombres'

interface Props {
  texto: string
  /** En partes del ancho del lienzo, como todo. */
  ancho: number
  /** La mayor letra en una línea y, si falta alto, en dos; si no, la de su sitio. */
  mayor?: number
  mayorEnDos?: number
}

/** Un nombre, en una línea o en dos, con la mayor letra con la que cabe. */
export function Apodo({ texto, ancho, mayor = 100, mayorEnDos = mayor }: Props) {
  const medir = useMedirNombre(600)
  const { una, dos } = medir?.(texto) ?? { una: 1, dos: 1 }
  const [enUna, enDos] = [Math.min(mayor, ancho / una), Math.min(mayorEnDos, ancho / dos)]
  const estilo = {
    '--cabe': `${Math.max(enUna, enDos)}cqw`,
    whiteSpace: enDos > enUna ? undefined : 'nowrap',
  }
  return (
    <p className="podio-apodo" style={medir ? (estilo as CSSProperties) : undefined}>
      {texto}
    </p>
  )
}
