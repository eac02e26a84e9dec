import { type ClipboardEventHandler, type KeyboardEventHandler, useState } from 'react'
import { useTecleado } from '@/components/ui/useTecleado'
import type { Letras } from './edicion'
import './edicion.css'

interface Props {
  valor: string
  onCambio: (texto: string) => void
  /** Nombre para quien no lo ve. */
  etiqueta: string
  placeholder: string
  letras: Letras
  className?: string
  id?: string
  onKeyDown?: KeyboardEventHandler<HTMLTextAreaElement>
  onPaste?: ClipboardEventHandler<HTMLTextAreaElement>
}

/** Un campo con la letra, el color y los renglones de lo que se proyectará; es un solo párrafo. */
export function CampoEscenario({
  valor,
  onCambio,
  etiqueta,
  letras: [nuevo, largo],
  className = '',
  onKeyDown,
  ...atributos
}: Props) {
  const campo = useTecleado(valor, texto => onCambio(enUnaLinea(texto)))
  const texto = enUnaLinea(campo.value)
  // Lo decide el texto que llega: quien le quita una palabra puede escribir otra en su lugar.
  const [maxLength] = useState(valor.length > nuevo ? largo : nuevo)
  return (
    <span className={`sitio-campo ${className}`} data-escrito={texto ? '' : undefined}>
      {/* Su texto, repetido sin que se vea, le da el alto. El espacio sostiene el último renglón */}
      <span aria-hidden="true">{`${texto || atributos.placeholder} `}</span>
      <textarea
        {...atributos}
        {...campo}
        value={texto}
        rows={1}
        maxLength={maxLength}
        aria-label={etiqueta}
        className="campo-escenario"
        onKeyDown={e => {
          if (e.key === 'Enter') e.preventDefault()
          onKeyDown?.(e)
        }}
      />
    </span>
  )
}

const enUnaLinea = (texto: string) => texto.replace(/\r?\n|\r/g, ' ')
