import { Flag } from 'lucide-react'
import type { CSSProperties } from 'react'
import { Cara } from '../proyeccion/personas'
import { mayores, type PropsModo, personas } from './piezas'

const CALLES = 8

/** Una calle por persona; quien llega, en el orden en que llegó. */
export function Carrera({ juego: { avance, llegados }, vista }: PropsModo<'carrera'>) {
  const corredores = [...new Set([...llegados, ...mayores(avance, CALLES)])].slice(0, CALLES)
  return (
    <ol className="carrera" aria-label="Carrera hasta la meta">
      {personas(vista, corredores).map(p => {
        const recorrido = avance[p.id] ?? 0
        const lugar = llegados.indexOf(p.id) + 1
        return (
          <li
            key={p.id}
            style={{ '--avance': recorrido } as CSSProperties}
            data-llegado={lugar > 0 || undefined}
            data-delante={recorrido > 0.5 || undefined}
          >
            <span className="carrera-corredor">
              <Cara persona={p} />
              <span>{p.apodo}</span>
            </span>
            {lugar > 0 ? (
              <b>{lugar}.º</b>
            ) : (
              <>
                <Flag aria-hidden="true" />
                <span className="sr-only">{Math.round(recorrido * 100)} % del camino</span>
              </>
            )}
          </li>
        )
      })}
    </ol>
  )
}
