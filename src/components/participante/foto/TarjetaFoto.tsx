import type { CSSProperties, ReactNode } from 'react'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'

const GIROS = [-2, 1.5, -1, 2, -1.5, 1]
/** Cada foto de una lista, pegada un poco torcida; en grados. */
export const giroFoto = (indice: number) => GIROS[indice % GIROS.length] as number

interface Props {
  imagen: string
  alt: string
  nombre?: string
  avatar?: string
  giro?: number
  /** La mía, o la que he votado. */
  marcada?: boolean
  children?: ReactNode
}

/** Una foto impresa, con quién la hizo debajo. */
export const TarjetaFoto = ({ imagen, alt, nombre, avatar, giro = 0, marcada, children }: Props) => (
  <figure
    className="tarjeta-foto"
    data-marcada={marcada || undefined}
    style={{ '--giro': `${giro}deg` } as CSSProperties}
  >
    <img src={imagen} alt={alt} className="aspect-square w-full rounded-sm object-cover" />
    {(nombre || avatar) && (
      <figcaption className="flex items-center gap-1 text-sm font-semibold">
        {avatar && (
          <span className="emoji" aria-hidden="true">
            {avatar}
          </span>
        )}
        {nombre && <EnUnaLinea texto={nombre} className="flex-1" />}
      </figcaption>
    )}
    {children}
  </figure>
)
