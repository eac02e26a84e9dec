import { type ComponentProps, type CSSProperties, useId } from 'react'
import { porCiento } from '@/components/resultados/cifras'
import { SelectorNativo } from '@/components/ui/Campos'
import { Hoja, type PropsHoja } from '../Hoja'
import './informe.css'

interface PropsTabla extends Omit<PropsHoja, 'style'> {
  /** Las primeras columnas, que se leen. */
  textos: string[]
  /** Las últimas, que se comparan: van a la derecha. */
  cifras: string[]
  /** Cuántas son: en papel se reparten la hoja. */
  filas?: number
}

/** Dentro van las filas. */
export const TablaInforme = ({ textos, cifras, filas, children, ...hoja }: PropsTabla) => (
  <Hoja {...hoja} style={{ '--filas': filas } as CSSProperties}>
    <table className="tabla">
      <thead>
        <tr>
          {textos.map(t => (
            <th key={t} scope="col">
              {t}
            </th>
          ))}
          {cifras.map(t => (
            <th key={t} scope="col" className="text-right">
              {t}
            </th>
          ))}
        </tr>
      </thead>
      <tbody>{children}</tbody>
    </table>
  </Hoja>
)

/** `valor`, de 0 a 100. */
export const Barra = ({ valor }: { valor: number }) => (
  <i
    className="informe-barra"
    style={{ '--valor': `${Math.min(100, Math.max(0, valor))}%` } as CSSProperties}
    aria-hidden="true"
  />
)
/** La barra, donde cabe, y siempre la cifra. */
export const BarraPorcentaje = ({ valor }: { valor: number }) => (
  <span className="informe-parte">
    <Barra valor={valor} />
    <span>{porCiento(Math.round(valor))}</span>
  </span>
)

/** Lo que se elige en la página no se imprime. */
export function Selector({ nombre, ...atributos }: ComponentProps<'select'> & { nombre: string }) {
  const id = useId()
  return (
    <p className="informe-selector no-imprimir">
      <label htmlFor={id}>{nombre}</label>
      <SelectorNativo {...atributos} id={id} caja="block min-w-0 flex-1" />
    </p>
  )
}
