import type { LucideIcon } from 'lucide-react'
import type { ButtonHTMLAttributes } from 'react'
import './barra.css'

interface Props extends ButtonHTMLAttributes<HTMLButtonElement> {
  icono: LucideIcon
  etiqueta: string
  /** La tecla que hace lo mismo. */
  tecla?: string
  /** Para los que se quedan puestos. */
  puesto?: boolean
  /** Cuántos hay detrás. */
  cuantos?: number
  /** Escrito debajo, donde hay sitio. */
  texto?: string
}

export function BotonBarra({ icono: Icono, etiqueta, tecla, puesto, cuantos, texto, ...atributos }: Props) {
  const nombre = cuantos === undefined ? etiqueta : `${etiqueta}: ${cuantos}`
  return (
    <button
      type="button"
      {...atributos}
      // Lo escrito ya es su nombre.
      aria-label={texto ? undefined : nombre}
      aria-pressed={puesto}
      aria-keyshortcuts={tecla}
      title={tecla ? `${etiqueta} (${tecla})` : etiqueta}
      className="boton-barra"
    >
      <Icono strokeWidth={1.75} aria-hidden="true" />
      {cuantos !== undefined && <b>{cuantos}</b>}
      {texto && <small>{texto}</small>}
    </button>
  )
}
