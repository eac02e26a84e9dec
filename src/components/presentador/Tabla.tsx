import type { ReactNode } from 'react'
import './panel.css'

/** Una tabla en su hoja. Las columnas que empiezan por «→» son cifras, y van a la derecha. */
export const Tabla = ({
  nombre,
  columnas,
  children,
}: {
  nombre: string
  columnas: string[]
  children: ReactNode
}) => (
  // biome-ignore lint/a11y/noNoninteractiveTabindex: donde no cabe entera se desliza, también con el teclado
  <section aria-label={`Tabla: ${nombre}`} tabIndex={0} className="hoja">
    <table className="tabla tabla-datos">
      <caption className="sr-only">{nombre}</caption>
      <thead>
        <tr>
          {columnas.map(c => (
            <th key={c} scope="col" className={c.startsWith('→') ? 'cifra' : undefined}>
              {c.replace('→', '')}
            </th>
          ))}
        </tr>
      </thead>
      <tbody>{children}</tbody>
    </table>
  </section>
)
