import type { LucideIcon } from 'lucide-react'
import type { ButtonHTMLAttributes } from 'react'

interface Props extends ButtonHTMLAttributes<HTMLButtonElement> {
  icono: LucideIcon
  etiqueta: string
  /** La tecla que hace lo mismo. */
  tecla?: string
  /** Para los que se quedan puestos. */
  puesto?: boolean
  /** Cuántos hay detrás. */
  cuantos?: number
}

export function BotonBarra({ icono: Icono, etiqueta, tecla, puesto, cuantos, ...atributos }: Props) {
  return (
    <button
      type="button"
      {...atributos}
      aria-label={cuantos === undefined ? etiqueta : `${etiqueta}: ${cuantos}`}
      aria-pressed={puesto}
      aria-keyshortcuts={tecla}
      title={tecla ? `${etiqueta} (${tecla})` : etiqueta}
      className="boton-barra"
    >
      <Icono strokeWidth={1.75} aria-hidden="true" />
      {cuantos !== undefined && <b>{cuantos}</b>}
    </button>
  )
}
