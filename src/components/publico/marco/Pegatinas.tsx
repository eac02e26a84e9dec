import type { CSSProperties } from 'react'
import type { TipoDiapositiva } from '#shared/diapositivas'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { IconoVivo } from '@/components/ui/IconoTipo'
import type { IdForma } from '@/components/ui/paleta'
import './pegatinas.css'

/** Las formas sueltas y la ficha que les da color. */
const FORMAS = { luna: 0, rayo: 1, gota: 4, estrella: 2 } satisfies Partial<Record<IdForma, number>>
type Forma = keyof typeof FORMAS
type Movimiento = 'flotar' | 'balanceo' | 'giro' | 'deriva'

interface Props {
  dibujo: Forma | TipoDiapositiva
  movimiento: Movimiento
  className: string
  style?: CSSProperties
}
const esForma = (dibujo: string): dibujo is Forma => Object.hasOwn(FORMAS, dibujo)

export const Pegatina = ({ dibujo, movimiento, className, style }: Props) => (
  <span className={`pegatina pegatina-${movimiento} ${className}`} style={style} aria-hidden="true">
    {esForma(dibujo) ? (
      <span data-ficha={FORMAS[dibujo]}>
        <FormaFicha forma={dibujo} />
      </span>
    ) : (
      <IconoVivo tipo={dibujo} />
    )}
  </span>
)

/** Lo que asoma desde su borde, a qué altura está, su lado (todo en píxeles) y cuánto se tuerce. */
export type EnMargen = [
  Props['dibujo'],
  Movimiento,
  borde: number,
  arriba: number,
  lado: number,
  giro: number,
]

/** De arriba abajo por los dos márgenes, si no hay nada escrito en ellos: una a la izquierda, otra a la derecha. */
export const EnMargenes = ({ pegatinas }: { pegatinas: EnMargen[] }) =>
  pegatinas.map(([dibujo, movimiento, borde, arriba, lado, giro], i) => (
    <Pegatina
      key={arriba}
      dibujo={dibujo}
      movimiento={movimiento}
      className="del-margen"
      style={{ [i % 2 ? 'right' : 'left']: borde, top: arriba, width: lado, rotate: `${giro}deg` }}
    />
  ))

const DE_CUALQUIER_PAGINA: EnMargen[] = [
  ['verdadero_falso', 'deriva', 12, 236, 68, -6],
  ['estrella', 'giro', 6, 140, 72, 10],
  ['luna', 'flotar', -20, 560, 84, -10],
]

/** Las de las páginas que no traen las suyas. */
export const Pegatinas = () => (
  <div className="pegatinas pegatinas-marco">
    <EnMargenes pegatinas={DE_CUALQUIER_PAGINA} />
  </div>
)
