import type { Punto } from '#shared/diapositivas'

interface Props {
  n: number
  p: Punto
  /** Bajo el dedo. */
  activo?: boolean
}

/** El pin número `n`, centrado en su punto de la imagen. */
export const MarcaPin = ({ n, p, activo }: Props) => (
  <span
    aria-hidden="true"
    className={`redondo pointer-events-none absolute size-8 -translate-1/2 border-2 border-white bg-chicle font-bold font-display text-base text-papel ring-2 ring-tinta ${activo ? 'scale-125' : ''}`}
    style={{ left: `${p.x * 100}%`, top: `${p.y * 100}%` }}
  >
    {n}
  </span>
)
