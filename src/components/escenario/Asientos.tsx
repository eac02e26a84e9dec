import type { CSSProperties } from 'react'
import { columnasPara } from '@/components/resultados/galeria'
import './asientos.css'

/** Cuánta gente hay y cuánta ha respondido ya. */
export interface Asistencia {
  respondidas: number
  participantes: number
}

interface Props extends Asistencia {
  /** Lo que cada persona hace en su móvil. */
  signo: 'escribe' | 'dibujo' | 'deslizador'
  /** El alto del sitio que hay, entre su ancho. */
  hueco: number
}

/** Si son más, cada asiento es de varias personas. */
const MAX_ASIENTOS = 600

/** Un asiento por persona, y en él su respuesta boca abajo: se ve que llega, nunca qué dice. */
export function Asientos({ respondidas, participantes, signo, hueco }: Props) {
  const cuantos = Math.min(participantes, MAX_ASIENTOS)
  const ocupados = Math.ceil((respondidas * cuantos) / Math.max(1, participantes))
  return (
    <ul
      className="asientos"
      data-signo={signo}
      data-muchos={cuantos > 60 || undefined}
      style={{ '--columnas': columnasPara(cuantos, 1 / 0.78, { alto: hueco }) } as CSSProperties}
      aria-hidden="true"
    >
      {Array.from({ length: cuantos }, (_, i) =>
        i < ocupados ? (
          <li
            // biome-ignore lint/suspicious/noArrayIndexKey: un asiento es su sitio
            key={i}
            className="asiento-ocupado"
            data-ficha={(i * 7 + (i >> 2)) % 6}
            data-ultimo={i === ocupados - 1 || undefined}
            style={{ '--giro': `${((7 * i) % 5) - 2}deg` } as CSSProperties}
          />
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: un asiento es su sitio
          <li key={i} />
        ),
      )}
    </ul>
  )
}
