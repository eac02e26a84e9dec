import './presentador.css'

interface Props {
  etiqueta: string
  ayuda?: string
  puesto: boolean
  onCambio: (puesto: boolean) => void
}

export function Interruptor({ etiqueta, ayuda, puesto, onCambio }: Props) {
  return (
    <label className="interruptor">
      <span>
        {etiqueta}
        {ayuda && <small>{ayuda}</small>}
      </span>
      <input
        type="checkbox"
        role="switch"
        aria-checked={puesto}
        checked={puesto}
        onChange={e => onCambio(e.target.checked)}
      />
    </label>
  )
}
