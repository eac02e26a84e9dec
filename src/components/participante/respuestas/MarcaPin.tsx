import type { Punto } from '#shared/geometria'

interface Props {
  n: number
  /** Sin él, no está en la imagen, sino en una lista. */
  p?: Punto
  /** Bajo el dedo. */
  activo?: boolean
}

/** El pin número `n`, centrado en su punto de la imagen. */
export const MarcaPin = ({ n, p, activo }: Props) => (
  <span
    aria-hidden="true"
    className={`redondo pointer-events-none size-8 border-2 border-white bg-chicle font-bold font-display text-base text-papel ring-2 ring-tinta ${p ? 'absolute -translate-1/2' : ''} ${activo ? 'pin-cogido' : ''}`}
    style={p && { left: `${p.x * 100}%`, top: `${p.y * 100}%` }}
  >
    {n}
  </span>
)
