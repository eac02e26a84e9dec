import type { IdForma } from './paleta'

/** Dibujadas en 24 × 24; el hueco de la flor sale de la regla par-impar. */
const TRAZOS: Record<IdForma, string> = {
  luna: 'M15 3a10 10 0 1 0 6 18A8 8 0 0 1 15 3z',
  rayo: 'M13 2 4 14h6l-1 8 9-12h-6l1-8z',
  gota: 'M12 2C9 7 5 10.5 5 14.5a7 7 0 0 0 14 0C19 10.5 15 7 12 2z',
  flor: 'M12 8.5a3.5 3.5 0 1 1 0 7 3.5 3.5 0 0 1 0-7zM12 2a3.6 3.6 0 0 1 3.4 4.6A3.6 3.6 0 1 1 19.4 12a3.6 3.6 0 1 1-4 5.4A3.6 3.6 0 1 1 8.6 17.4 3.6 3.6 0 1 1 4.6 12a3.6 3.6 0 1 1 4-5.4A3.6 3.6 0 0 1 12 2z',
  estrella: 'M12 2.5l2.9 6 6.6.9-4.8 4.6 1.2 6.5L12 17.4l-5.9 3.1 1.2-6.5L2.5 9.4l6.6-.9z',
  nube: 'M7 19a5 5 0 0 1-.6-10A6 6 0 0 1 18 8.5a4.5 4.5 0 0 1-.5 10.5z',
}

/** La forma como máscara de CSS, para repetirla muchas veces sin dibujar cada una. */
export const mascaraFicha = (forma: IdForma) =>
  `url('data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" viewBox="-2 -2 28 28"><path fill-rule="evenodd" d="${TRAZOS[forma]}"/></svg>')`

interface Props {
  forma: IdForma
  /** Tamaño y color del dibujo; sin él, dos `--rem` de lado. */
  className?: string
  /** Va detrás de la forma, no dentro. */
  letra?: string
  claseLetra?: string
  /** La letra de un resultado se ve también cuando las fichas solo llevan texto. */
  resultado?: boolean
}

export function FormaFicha({ forma, className = '', letra, claseLetra = '', resultado }: Props) {
  return (
    <>
      <svg className={`forma-ficha ${className}`} viewBox="0 0 24 24" aria-hidden="true">
        <path d={TRAZOS[forma]} />
      </svg>
      {letra && (
        <span
          className={`letra-ficha ${resultado ? 'letra-resultado' : ''} ${claseLetra}`}
          aria-hidden="true"
        >
          {letra}
        </span>
      )}
    </>
  )
}
