import type { LucideIcon } from 'lucide-react'
import type { ButtonHTMLAttributes } from 'react'
import { useSinFoco } from '../sala/useSinFoco'
import './barra.css'

interface Props extends ButtonHTMLAttributes<HTMLButtonElement> {
  icono: LucideIcon
  etiqueta: string
  /** Lo que se lee debajo, donde hay sitio: la etiqueta o parte de ella. */
  texto?: string
  /** La tecla que hace lo mismo. */
  tecla?: string
  /** Para los que se quedan puestos. */
  puesto?: boolean
  /** Cuántos hay detrás. */
  cuantos?: number
}

export function BotonBarra({
  icono: Icono,
  etiqueta,
  texto,
  tecla,
  puesto,
  cuantos,
  onClick,
  ...atributos
}: Props) {
  return (
    <button
      type="button"
      {...atributos}
      {...useSinFoco(onClick)}
      aria-label={cuantos ? `${etiqueta}: ${cuantos}` : etiqueta}
      aria-pressed={puesto}
      aria-keyshortcuts={tecla}
      title={tecla ? `${etiqueta} (${tecla})` : etiqueta}
      className="boton-barra"
    >
      <span>
        <Icono strokeWidth={2} aria-hidden="true" />
        {cuantos}
      </span>
      {texto && <small>{texto}</small>}
    </button>
  )
}
