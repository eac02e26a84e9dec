import type { ReactNode } from 'react'

interface Props {
  children: ReactNode
  /** Cuando es lo único que hay que ver. */
  grande?: boolean
  icono?: ReactNode
}

/** Lo que la sala tiene que hacer con el móvil. */
export const IndicacionEscenario = ({ children, grande, icono }: Props) => (
  <p className={`indicacion-escenario ${grande ? 'grande' : ''}`}>
    {icono && (
      <span className="indicacion-icono" aria-hidden="true">
        {icono}
      </span>
    )}
    {children}
  </p>
)
