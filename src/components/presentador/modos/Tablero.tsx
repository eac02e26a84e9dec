import { createContext, type ReactNode, useContext } from 'react'
import type { EstadoDe, EstadoModo } from '#shared/juego'
import { infoModo } from '#shared/modos'
import { COLOR_TERCERO } from './piezas'
import './tablero.css'

/** Cómo estaba el juego al hacer la pregunta, mientras dura el momento del marcador: de ahí parte lo que se mueve. */
export const ContextoAntes = createContext<EstadoModo | null>(null)

export function useAntes<M extends EstadoModo['modo']>(modo: M): EstadoDe<M> | null {
  const antes = useContext(ContextoAntes)
  return antes?.modo === modo ? (antes as EstadoDe<M>) : null
}

interface Props {
  modo: EstadoModo['modo']
  /** Cómo va, en una línea. */
  frase?: ReactNode
  children: ReactNode
}

/** El marco de todos los juegos: a la izquierda su nombre, a la derecha cómo va y el tablero a todo lo ancho. */
export function Tablero({ modo, frase, children }: Props) {
  return (
    <section className="tablero hasta-el-borde con-pegatinas" data-modo={modo} style={COLOR_TERCERO}>
      <header>
        <h1 className="titulo-proyectado">
          <span className="sr-only">Marcador: </span>
          {infoModo(modo)?.nombre}
        </h1>
        {frase && <div>{frase}</div>}
      </header>
      {children}
    </section>
  )
}
