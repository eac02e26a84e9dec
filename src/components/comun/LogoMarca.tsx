import type { MarcaPresentacion } from '#shared/temas'

interface Props {
  marca: MarcaPresentacion | null | undefined
  /** Clase de tamaño. */
  className?: string
}

/** El logo de quien presenta, entero y sin recortar. */
export const LogoMarca = ({ marca, className = 'h-10' }: Props) =>
  marca?.logo ? (
    <img
      src={marca.logo}
      alt="Logo de la presentación"
      className={`max-w-[calc(14*var(--rem))] object-contain ${className}`}
    />
  ) : null
