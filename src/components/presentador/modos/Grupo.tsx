import type { CSSProperties } from 'react'
import type { ParticipantePublico } from '#shared/sesion'
import { useAmbiente } from '@/components/comun/ambiente'
import { Cara } from '../sala/personas'
import { monton, PLAZA_CON_LETRA, plazas } from './piezas'
import './tablero.css'
import './grupo.css'

interface Props {
  gente: ParticipantePublico[]
  /** Para cuántas personas se mide; en dos lados, para los más que haya en uno: así son iguales. */
  cuantos?: number
  /** El sitio que tienen y lo que mide como mucho cada cual, en partes del ancho del lienzo. */
  ancho: number
  alto: number
  max: number
  /** Hacia dónde se llena: lo más lejos de ahí queda lo que falte. */
  desde?: 'izquierda' | 'derecha'
  /** El color de su plaza, si es de un equipo que se distingue. */
  color?: (persona: ParticipantePublico) => string | undefined
}

/** Mucha gente junta: un montón de pegatinas o, en «pro», un plano de plazas. */
export function Grupo({
  gente,
  cuantos = gente.length,
  ancho,
  alto,
  max,
  desde = 'izquierda',
  color,
}: Props) {
  const { ambiente } = useAmbiente()
  if (ambiente !== 'pro') {
    const { lado, columnas } = monton(cuantos, ancho, alto, max)
    const estilo = { '--cara': `${lado}cqw`, width: `${(columnas + 0.3) * lado}cqw` } as CSSProperties
    return (
      <div className="grupo" style={estilo}>
        {gente.map(p => (
          <Cara key={p.id} persona={p} />
        ))}
      </div>
    )
  }
  const { filas, columnas, plaza } = plazas(cuantos, ancho, alto, max)
  const estilo = { '--plaza': `${plaza}cqw`, '--filas': filas, '--columnas': columnas } as CSSProperties
  return (
    <div
      className="plazas"
      data-desde={desde}
      data-puntos={plaza < PLAZA_CON_LETRA || undefined}
      style={estilo}
    >
      {gente.map(p => {
        const suyo = color?.(p)
        return <Cara key={p.id} persona={p} estilo={suyo ? { '--suyo': suyo } : undefined} />
      })}
    </div>
  )
}
