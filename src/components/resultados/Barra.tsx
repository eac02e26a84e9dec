import type { CSSProperties } from 'react'
import { ESTILOS_RESULTADO, type TemaResultado } from './tema'
import './resultados.css'

interface Props {
  /** Cuánto llena, de 0 a 1. */
  parte: number
  /** El índice de la ficha que le da color, de 0 a 5, o un color. */
  color: number | string
  tema: TemaResultado
  className?: string
  /** Sin fondo: la más larga llena la suya, y eso no es el cien por cien de nada. */
  suelta?: boolean
}

/** Una barra horizontal en su pista. */
export const Barra = ({ parte, color, tema, className = '', suelta }: Props) => (
  <span
    className={`pista-barra ${className} ${suelta ? '' : ESTILOS_RESULTADO[tema].pista}`}
    data-suelta={suelta || undefined}
    aria-hidden="true"
  >
    <span
      className="vupa-barra"
      data-ficha={typeof color === 'number' ? color : undefined}
      data-vacia={parte === 0 || undefined}
      style={
        {
          '--parte': parte,
          backgroundColor: typeof color === 'string' ? color : undefined,
        } as CSSProperties
      }
    />
  </span>
)
