import { type CSSProperties, type ReactNode, useMemo } from 'react'
import type { MarcaPresentacion } from '#shared/temas'
import { LogoMarca } from '@/components/comun/LogoMarca'
import { clasesMarca, variablesLegibles } from '@/components/comun/marca'
import './escenario.css'

interface Props {
  marca?: MarcaPresentacion | null
  children: ReactNode
  /** «ancho»: todo el ancho de su sitio; «contener»: que el lienzo entero quepa. */
  ajuste?: 'ancho' | 'contener'
  className?: string
  claseLienzo?: string
  logo?: boolean
  /** Con ella es una región con nombre. */
  etiqueta?: string
  /** Manda sobre las variables de la marca. */
  estilo?: CSSProperties
}

/** El lienzo 16:9 con el aspecto de la presentación. Lo de dentro mide fracciones suyas: se ve igual a cualquier tamaño. */
export function MarcoEscenario({
  marca,
  children,
  ajuste = 'ancho',
  className = '',
  claseLienzo = '',
  logo = true,
  etiqueta,
  estilo,
}: Props) {
  const variables = useMemo(() => variablesLegibles(marca), [marca])
  const marco = (
    <section
      aria-label={etiqueta}
      className={`escenario tema-noche ${clasesMarca(marca)} ${ajuste === 'ancho' ? 'w-full' : ''} ${className}`}
      style={{ ...variables, ...estilo }}
    >
      <div className={`escenario-lienzo ${claseLienzo}`}>
        {logo && <LogoMarca marca={marca} className="escenario-logo" />}
        {children}
      </div>
    </section>
  )
  return ajuste === 'contener' ? <div className="escenario-marco">{marco}</div> : marco
}
