import { NOMBRE } from './nombre'

/** La pegatina de la marca: mide lo que la letra que la rodea. */
export const Simbolo = ({ className = '' }: { className?: string }) => (
  <span className={`simbolo ${className}`} aria-hidden="true">
    <b>{NOMBRE[0]}</b>
    <i />
  </span>
)
