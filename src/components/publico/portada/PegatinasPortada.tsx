import type { CSSProperties } from 'react'
import type { TipoDiapositiva } from '#shared/diapositivas'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { IconoVivo } from '@/components/ui/IconoTipo'
import type { IdForma } from '@/components/ui/paleta'

/** Las formas sueltas y la ficha que les da color. */
const FORMAS = { luna: 0, rayo: 1, gota: 4, estrella: 2 } satisfies Partial<Record<IdForma, number>>
type Forma = keyof typeof FORMAS
type Movimiento = 'flotar' | 'balanceo' | 'giro' | 'deriva'
/** Lo que asoma desde su borde, a qué altura está, su lado (todo en píxeles) y cuánto se tuerce. */
type Pegatina = [
  Forma | TipoDiapositiva,
  Movimiento,
  borde: number,
  arriba: number,
  lado: number,
  giro: number,
]

/** De arriba abajo por los dos márgenes de una pantalla muy ancha: una a la izquierda, otra a la derecha. */
const MARGENES: Pegatina[] = [
  ['sondeo', 'balanceo', 8, 250, 72, -8],
  ['estrella', 'giro', -10, 96, 84, 10],
  ['nube', 'deriva', -26, 560, 84, 6],
  ['rayo', 'balanceo', -10, 470, 76, -9],
  ['verdadero_falso', 'deriva', 10, 800, 68, -6],
  ['ranking', 'flotar', 6, 760, 72, 7],
  ['gota', 'deriva', -22, 1080, 80, 11],
  ['estrella', 'giro', -8, 1040, 72, -12],
  ['escala', 'balanceo', 12, 1290, 64, 8],
  ['eleccion', 'deriva', 12, 1300, 64, -7],
  ['luna', 'flotar', -20, 1590, 84, -10],
  ['reparte100', 'giro', 6, 1560, 68, 9],
  ['rayo', 'balanceo', 14, 1850, 72, 12],
  ['preguntas', 'flotar', 6, 1830, 68, -6],
  ['estrella', 'giro', -24, 2080, 88, -8],
]

/** Detrás de todo lo que se lee. */
export const PegatinasPortada = () => (
  <div className="pegatinas">
    {MARGENES.map(([dibujo, movimiento, borde, arriba, lado, giro], i) => (
      <Suelta
        key={arriba}
        dibujo={dibujo}
        movimiento={movimiento}
        className="del-margen"
        style={{ [i % 2 ? 'right' : 'left']: borde, top: arriba, width: lado, rotate: `${giro}deg` }}
      />
    ))}
    <Suelta dibujo="preguntas" movimiento="flotar" className="de-abajo" />
    <Suelta dibujo="estrella" movimiento="giro" className="de-abajo" />
  </div>
)

/** La del titular: va con él. */
export const Luna = () => <Suelta dibujo="luna" movimiento="flotar" className="luna" />

interface Props {
  dibujo: Forma | TipoDiapositiva
  movimiento: Movimiento
  className: string
  style?: CSSProperties
}
const esForma = (dibujo: string): dibujo is Forma => Object.hasOwn(FORMAS, dibujo)

const Suelta = ({ dibujo, movimiento, className, style }: Props) => (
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
