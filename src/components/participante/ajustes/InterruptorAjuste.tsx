import { Check } from 'lucide-react'
import { useId } from 'react'

interface Props {
  etiqueta: string
  ayuda: string
  activo: boolean
  alCambiar: (valor: boolean) => void
  deshabilitado?: boolean
}

/** Toda la fila es la etiqueta: se toca donde se toque. */
export function InterruptorAjuste({ etiqueta, ayuda, activo, alCambiar, deshabilitado }: Props) {
  const id = useId()
  return (
    <label
      className={`flex min-h-11 items-center justify-between gap-4 ${deshabilitado ? 'cursor-not-allowed' : 'cursor-pointer'}`}
    >
      <span>
        <span id={id} className="block font-semibold">
          {etiqueta}
        </span>
        <span id={`${id}-ayuda`} className="block text-sm text-tinta-suave">
          {ayuda}
        </span>
      </span>
      <input
        type="checkbox"
        // biome-ignore lint/a11y/useAriaPropsForRole: de una casilla de verdad ya se oye si está marcada
        role="switch"
        className="peer sr-only"
        aria-labelledby={id}
        aria-describedby={`${id}-ayuda`}
        checked={activo}
        disabled={deshabilitado}
        onChange={e => alCambiar(e.target.checked)}
      />
      <span
        aria-hidden="true"
        className={`flex h-8 w-14 shrink-0 items-center rounded-full border-2 border-tinta px-0.5 transition-colors duration-150 peer-focus-visible:outline-3 peer-focus-visible:outline-offset-3 peer-disabled:opacity-50 ${activo ? 'bg-menta' : 'bg-papel'}`}
      >
        <span
          className={`redondo size-6 transition-transform duration-150 ${activo ? 'translate-x-6 bg-papel' : 'bg-tinta'}`}
        >
          {activo && <Check className="size-4" strokeWidth={3} />}
        </span>
      </span>
    </label>
  )
}
