import { createContext, type ReactNode, useContext, useState } from 'react'
import type { EstadoDe, EstadoModo } from '#shared/juego'
import { MODOS } from '#shared/modos'
import type { VistaPresentador } from '#shared/vistas'
import './tablero.css'

/** Cómo estaba el juego al hacer la pregunta; null en la pantalla que no lo vio. De ahí parte lo que se mueve. */
export const ContextoAntes = createContext<EstadoModo | null>(null)

export function useJuegoDeAntes(vista: VistaPresentador): EstadoModo | null {
  const [antes, setAntes] = useState<VistaPresentador | null>(null)
  if (vista.fase === 'pregunta' && vista.indice !== antes?.indice) setAntes(vista)
  return vista.indice === antes?.indice ? antes.juego : null
}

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
  const seMueve = useAntes(modo) !== null
  return (
    <section className="tablero con-pegatinas" data-modo={modo} data-mueve={seMueve || undefined}>
      <header>
        <h1 className="titulo-proyectado">
          <span className="sr-only">Marcador: </span>
          {MODOS.find(m => m.id === modo)?.nombre}
        </h1>
        {frase && <div>{frase}</div>}
      </header>
      {children}
    </section>
  )
}
