import type { CSSProperties, ReactNode } from 'react'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'

const GIROS = [-2, 1.5, -1, 2, -1.5, 1]
/** Cada foto de una lista, pegada un poco torcida; en grados. */
export const giroFoto = (indice: number) => GIROS[indice % GIROS.length] as number

interface Props {
  imagen: string
  /** Con el que se vota, como en la pantalla grande. */
  numero?: number
  alt: string
  nombre?: string
  avatar?: string
  giro?: number
  /** La mía, o la que he votado. */
  marcada?: boolean
  children?: ReactNode
}

/** Una foto impresa, con quién la hizo debajo. */
export const TarjetaFoto = ({ imagen, numero, alt, nombre, avatar, giro = 0, marcada, children }: Props) => (
  <figure
    className="tarjeta-foto"
    data-marcada={marcada || undefined}
    style={{ '--giro': `${giro}deg` } as CSSProperties}
  >
    <img src={imagen} alt={alt} className="aspect-square w-full rounded-sm object-cover" />
    {(numero || nombre || avatar) && (
      <figcaption className="flex items-center gap-1 text-sm font-semibold">
        {numero && <b className="titular text-lg leading-none">{numero}</b>}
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
