/*
 * Draws the board with its zones, axes and the notes passed as children, placing everything by
 * fractions of its width and height. It serves both for looking and for choosing a place: only
 * with `alPunto` does it get the touch handlers. To a screen reader it is a single image, so
 * `etiqueta` has to tell what matters.
 */
import type { ReactNode } from 'react'
import type { Punto } from '#shared/geometria'
import type { ColorNota } from '#shared/respuestas'
import type { DiapositivaPublicaDe } from '#shared/vistas'
import { colorNota } from '@/components/ui/paleta'
import { useSeguirDedo } from '../respuestas/superficie'
import { acotarEnTablero } from './tablero'

interface Props {
  d: DiapositivaPublicaDe<'pizarra'>
  etiqueta: string
  /** Con ella, el tablero se toca. */
  alPunto?: (p: Punto) => void
  /** Las notas. */
  children: ReactNode
}

/**
 * From a fraction of the side to a percentage: 0.25 becomes 25%.
 */
const enCss = (parte: number) => `${parte * 100}%`

export function TableroPizarra({ d, etiqueta, alPunto, children }: Props) {
  // Called even when the board is only for looking, because a hook cannot be conditional; what it
  // returns is then left unused. Each axis is clamped on its own, so a touch in the top left
  // corner, 0 and 0, gives 0.03 and 0.03.
  const dedo = useSeguirDedo(({ x, y }) => alPunto?.({ x: acotarEnTablero(x), y: acotarEnTablero(y) }))
  return (
    <div className="text-sm font-semibold">
      {d.ejeY && <p className="mb-1">↑ {d.ejeY}</p>}
      <div
        role="img"
        aria-label={etiqueta}
        className="superficie tablero-movil"
        data-quieta={!alPunto || undefined}
        {...(alPunto && dedo)}
      >
        <div className="tablero-zonas">
          {d.zonas.map(({ id, nombre, x, y, ancho, alto }) => (
            <span
              key={id}
              className="truncate"
              style={{
                left: enCss(x),
                top: enCss(y),
                width: enCss(ancho),
                height: enCss(alto),
              }}
            >
              {nombre}
            </span>
          ))}
        </div>
        {children}
      </div>
      {d.ejeX && <p className="mt-1 text-right">{d.ejeX} →</p>}
    </div>
  )
}

interface PropsNota {
  p: Punto
  color: ColorNota
  etiqueta?: string | number
  /** La que se está escribiendo. */
  borrador?: boolean
}
/** Una nota en su sitio del tablero, en pequeño. */
export const NotaAdhesiva = ({ p, color, etiqueta, borrador }: PropsNota) => (
  <i
    className="nota-adhesiva"
    data-borrador={borrador}
    style={{ ...colorNota(color), left: enCss(p.x), top: enCss(p.y) }}
  >
    {etiqueta}
  </i>
)
