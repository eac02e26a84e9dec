/*
 * Draws the monthly and annual choice as two toggle buttons; the caller owns the selected value
 * and supplies the texts.
 */
import type { ReactNode } from 'react'

interface Props {
  anual: boolean
  onCambio: (anual: boolean) => void
  /** Lo que se lee en cada una. */
  textos: [mensual: ReactNode, anual: ReactNode]
  className?: string
}

/**
 * Position carries the meaning: index 0 becomes false, monthly, and index 1 becomes true, annual.
 * Swapping the texts would make each label select the other period. aria-pressed also drives the
 * selected colours.
 */
export const FormaPago = ({ anual, onCambio, textos, className = '' }: Props) => (
  // biome-ignore lint/a11y/useSemanticElements: dos botones no son un formulario
  <div
    role="group"
    aria-label="Forma de pago"
    className={`flex shrink-0 rounded-full border border-linea bg-papel ${className}`}
  >
    {textos.map((texto, i) => (
      <button
        key={i ? 'anual' : 'mensual'}
        type="button"
        aria-pressed={anual === Boolean(i)}
        onClick={() => onCambio(Boolean(i))}
        className="min-h-11 grow rounded-full px-4 font-semibold text-sm hover:bg-lavanda aria-pressed:bg-tinta aria-pressed:text-papel"
      >
        {texto}
      </button>
    ))}
  </div>
)
