import type { CSSProperties } from 'react'
import { ContadorAnimado } from './animacion'

/** Una cifra que acompaña a su barra: cuando la barra crece, la hoja de estilos cuenta con ella. */
export const Cuenta = ({ valor }: { valor: number }) => (
  <span className="cuenta" style={{ '--hasta': valor } as CSSProperties}>
    <span>
      <ContadorAnimado valor={valor} />
    </span>
  </span>
)
