'use client'
import { Plus } from 'lucide-react'
import { type ReactNode, useId, useState } from 'react'
import { IconoWeb } from './IconoWeb'

/**
 * The question text doubles as the React key, so two equal questions would clash.
 */
interface Props {
  /** Cada pregunta, una sola vez. */
  items: { pregunta: string; respuesta: ReactNode }[]
  /** El del título de cada pregunta. */
  nivel?: 2 | 3
}

/** Preguntas que se abren y se cierran, cada una por su cuenta. */
export function Acordeon({ items, nivel = 3 }: Props) {
  // Keeps the ids of two accordions on one page apart; a fixed prefix would make their first items
  // share an id.
  const base = useId()
  // Holds positions, not texts, and starts empty, so everything begins closed. If items were
  // reordered, the open state would stay with the position. With 0 and 2 open, pressing 0 leaves
  // [2].
  const [abiertas, setAbiertas] = useState<readonly number[]>([])
  const Titulo = nivel === 2 ? 'h2' : 'h3'
  // Closed answers stay mounted and are just hidden, so aria-controls keeps pointing at an
  // existing element and state inside an answer survives closing.
  return (
    <div className="cristal-claro divide-y divide-tinta/15 rounded-tarjeta">
      {items.map(({ pregunta, respuesta }, i) => {
        const abierta = abiertas.includes(i)
        // Button and panel name each other: the button controls the panel, and the panel takes its
        // accessible name from the button.
        const boton = `${base}-b${i}`
        const panel = `${base}-p${i}`
        return (
          <div key={pregunta}>
            <Titulo>
              <button
                type="button"
                id={boton}
                aria-expanded={abierta}
                aria-controls={panel}
                onClick={() => setAbiertas(abierta ? abiertas.filter(n => n !== i) : [...abiertas, i])}
                className="flex w-full items-center justify-between gap-4 rounded-tarjeta px-4.5 py-4 text-left
                  font-semibold text-[1.0625rem]/snug sm:px-6 sm:py-5 sm:text-[1.1875rem]/snug"
              >
                {pregunta}
                <span
                  className={`grid size-9 shrink-0 place-items-center rounded-full border-2 border-tinta
                    transition-[rotate,background-color] duration-200 ${abierta ? 'rotate-45 bg-limon' : ''}`}
                >
                  <IconoWeb icono={Plus} className="size-5" />
                </span>
              </button>
            </Titulo>
            {/* biome-ignore lint/a11y/useSemanticElements: una sección con nombre, que además se esconde */}
            <div
              id={panel}
              role="region"
              aria-labelledby={boton}
              hidden={!abierta}
              className="llega space-y-3 px-4.5 pb-5 sm:pr-20 sm:pl-6 [&_a]:font-bold [&_a]:text-primario [&_a]:underline"
            >
              {respuesta}
            </div>
          </div>
        )
      })}
    </div>
  )
}
