import type { CSSProperties, ReactNode } from 'react'
import { VerMas } from '@/components/resultados/VerMas'
import { usePorPartes } from '@/components/ui/usePorPartes'
import { Hoja } from './Hoja'
import './tabla.css'

interface Props<F> {
  nombre: string
  /** Las que empiezan por «→» son cifras, y van a la derecha. */
  columnas: string[]
  filas: F[]
  /** Su `tr`, con su clave. */
  fila: (de: F) => ReactNode
}

/** Una tabla en su hoja. Donde no cabe, cada fila es una ficha, y cada dato lleva el nombre de su columna. */
export function Tabla<F>({ nombre, columnas, filas, fila }: Props<F>) {
  const { vistas, mas } = usePorPartes(filas)
  const titulos = columnas.map(c => c.replace('→', ''))
  const nombres = Object.fromEntries(titulos.map((t, i) => [`--c${i + 1}`, JSON.stringify(t)]))
  return (
    <div>
      <Hoja titulo={`Tabla: ${nombre}`} style={{ fontSize: `${columnas.length}rem` }}>
        <table className="tabla tabla-datos" style={nombres as CSSProperties}>
          <caption className="sr-only">{nombre}</caption>
          <thead>
            <tr>
              {titulos.map((t, i) => (
                <th key={t} scope="col" className={columnas[i] === t ? undefined : 'cifra'}>
                  {t}
                </th>
              ))}
            </tr>
          </thead>
          <tbody>{vistas.map(fila)}</tbody>
        </table>
      </Hoja>
      <VerMas {...mas} />
    </div>
  )
}
