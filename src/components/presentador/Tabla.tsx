import { type CSSProperties, type ReactNode, useEffect, useState } from 'react'
import { flushSync } from 'react-dom'
import { BOTON_SECUNDARIO } from './CabeceraSeccion'
import { Hoja } from './Hoja'
import './tabla.css'

/** Cuántas filas se ven al llegar; cada vez que se piden más, son cinco veces más. */
const AL_LLEGAR = 12

interface Props<F> {
  nombre: string
  /** Las que empiezan por «→» son cifras, y van a la derecha. */
  columnas: string[]
  filas: readonly F[]
  /** Su `tr`, con su clave. */
  fila: (de: F) => ReactNode
}

/** Una tabla en su hoja. Donde no cabe, cada fila es una ficha, y cada dato lleva el nombre de su columna. En papel están todas. */
export function Tabla<F>({ nombre, columnas, filas, fila }: Props<F>) {
  const [vistas, setVistas] = useState(AL_LLEGAR)
  const [enPapel, setEnPapel] = useState(false)
  useEffect(() => {
    const fin = new AbortController()
    const al = (evento: string, imprime: boolean) =>
      addEventListener(evento, () => flushSync(() => setEnPapel(imprime)), { signal: fin.signal })
    al('beforeprint', true)
    al('afterprint', false)
    return () => fin.abort()
  }, [])
  const titulos = columnas.map(c => c.replace('→', ''))
  const nombres = Object.fromEntries(titulos.map((t, i) => [`--c${i + 1}`, JSON.stringify(t)]))
  return (
    <div className="grid gap-4">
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
          <tbody>{(enPapel ? filas : filas.slice(0, vistas)).map(fila)}</tbody>
        </table>
      </Hoja>
      {filas.length > vistas && !enPapel && (
        <button
          type="button"
          onClick={() => setVistas(vistas * 5)}
          className={`${BOTON_SECUNDARIO} justify-self-center`}
        >
          Ver más ({filas.length - vistas})
        </button>
      )}
    </div>
  )
}
