import type { ReactNode } from 'react'
import './ventas.css'

interface Props {
  titulo: string
  /** Ya escrito. */
  valor: string
  detalle?: string
  destacada?: boolean
}

/** Una cifra de la tira. */
export const TarjetaMetrica = ({ titulo, valor, detalle, destacada }: Props) => (
  <li data-destacada={destacada || undefined}>
    <span>{titulo}</span>
    <b>{valor}</b>
    {detalle && <small>{detalle}</small>}
  </li>
)

/** Tres o cuatro cifras en una hoja. */
export const Metricas = ({ cuantas, children }: { cuantas: 3 | 4; children: ReactNode }) => (
  <div className="metricas">
    <ul data-cuantas={cuantas}>{children}</ul>
  </div>
)
