import type { CSSProperties } from 'react'
import './personas.css'

const POR_FILA = 25

/** Un punto es una persona: cuánta gente cabe se ve. Sin número, el sitio está por repartir. */
export const Personas = ({ cuantas }: { cuantas: number | null }) => (
  <div
    aria-hidden="true"
    className="personas"
    data-libre={cuantas === null || undefined}
    style={{ '--filas': Math.ceil((cuantas ?? 1000) / POR_FILA) } as CSSProperties}
  />
)
