import { useId } from 'react'
import './presentador.css'

interface Props {
  etiqueta: string
  ayuda?: string
  puesto: boolean
  onCambio: (puesto: boolean) => void
  /** Se lee también «Sí» o «No». */
  conPalabra?: boolean
}

export function Interruptor({ etiqueta, ayuda, puesto, onCambio, conPalabra }: Props) {
  const id = useId()
  return (
    <label className="interruptor">
      <span>
        <span id={id}>{etiqueta}</span>
        {ayuda && <small id={`${id}-ayuda`}>{ayuda}</small>}
      </span>
      <input
        type="checkbox"
        // biome-ignore lint/a11y/useAriaPropsForRole: de una casilla de verdad ya se oye si está marcada
        role="switch"
        aria-labelledby={id}
        aria-describedby={ayuda && `${id}-ayuda`}
        checked={puesto}
        onChange={e => onCambio(e.target.checked)}
      />
      {conPalabra && (
        <span aria-hidden="true" className="-ml-3 w-5">
          {puesto ? 'Sí' : 'No'}
        </span>
      )}
    </label>
  )
}
