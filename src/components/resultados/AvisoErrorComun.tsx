/*
 * Renders one frequent wrong answer as a note. Sighted readers get the frequency out of ten, while
 * the percentage sits in sr-only text for screen readers. The answer's character count goes out as
 * the CSS variable --letras, and the theme changes only shadow and underline.
 */
import { Lightbulb } from 'lucide-react'
import type { CSSProperties } from 'react'
import type { ErrorComun } from '#shared/resultados'
import { porCiento } from './cifras'
import type { TemaResultado } from './tema'
import './resultados.css'

interface Props {
  error: ErrorComun
  tema?: TemaResultado
}

/** La respuesta equivocada que más se repitió, dicha en voz alta. */
export const AvisoErrorComun = ({ error, tema = 'noche' }: Props) => (
  <p
    role="note"
    className={`error-comun ${tema === 'crema' ? 'shadow-pop-sm' : ''}`}
    style={{ '--letras': error.texto.length } as CSSProperties}
  >
    <Lightbulb className="size-[1.2em] flex-none" aria-hidden="true" />
    <span>
      <b>{error.deCada10} de cada 10</b> creían que{' '}
      <b className={tema === 'crema' ? 'underline decoration-wavy decoration-2 underline-offset-4' : ''}>
        «{error.texto}»
      </b>
      <span className="sr-only"> ({porCiento(error.porcentaje)})</span>
    </span>
  </p>
)
