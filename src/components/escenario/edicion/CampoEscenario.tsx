import type { KeyboardEvent } from 'react'
import './edicion.css'

interface Props {
  valor: string
  onCambio: (texto: string) => void
  /** Nombre para quien no lo ve. */
  etiqueta: string
  placeholder: string
  maxLength: number
  className?: string
  id?: string
  onKeyDown?: (e: KeyboardEvent) => void
}

/** Un campo con la letra, el color y los renglones de lo que se proyectará; es un solo párrafo. */
export const CampoEscenario = ({
  valor,
  onCambio,
  etiqueta,
  className = '',
  onKeyDown,
  ...atributos
}: Props) => (
  // Su texto, repetido sin que se vea, le da el alto.
  <span className={`sitio-campo ${className}`} data-texto={valor || atributos.placeholder}>
    <textarea
      {...atributos}
      rows={1}
      value={valor}
      aria-label={etiqueta}
      className="campo-escenario"
      onChange={e => onCambio(e.target.value.replace(/\r?\n|\r/g, ' '))}
      onKeyDown={e => {
        if (e.key === 'Enter') e.preventDefault()
        onKeyDown?.(e)
      }}
    />
  </span>
)
