/*
 * Draws the people in the waiting room on one wall, or on one wall per team. Both versions group
 * the people, let useAsientos work out the seats from a measured element, and hand each wall its
 * own list. A wall only places what it receives: positions and sizes are in cqw, so they follow
 * the width of the container.
 */
import { type CSSProperties, type ReactNode, type Ref, useMemo, useRef } from 'react'
import type { Equipo } from '#shared/puntuacion'
import type { ParticipantePublico } from '#shared/sesion'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'
import { conSuColor, FormaEquipo } from '../../sala/equipos'
import { Cara } from '../../sala/personas'
import type { Asiento } from './asientos'
import { useAsientos } from './useAsientos'

interface PropsMuro {
  /**
   * Only the wall that gets measured carries it; with teams, that is the first one.
   */
  ref?: Ref<HTMLDivElement>
  /** Null hasta que se puede medir lo escrito. */
  asientos?: Asiento[] | null
  /**
   * The letter of the whole wall. Each seat brings its own letra, which hides this one inside the
   * map and sets the size of that name.
   */
  letra?: number
  /** Quién acaba de llegar. */
  nuevo: string | null
  etiqueta: string
  /** Lo que hay mientras no hay nadie. */
  children?: ReactNode
}
const Muro = ({ ref, asientos, letra, nuevo, etiqueta, children }: PropsMuro) => (
  <div ref={ref} className="sala-muro" data-sin-voz="">
    {asientos?.length ? (
      <ul aria-label={etiqueta} style={{ '--letra': `${letra}cqw` } as CSSProperties}>
        {asientos.map(({ persona, x, y, ancho, alto, fila, letra, enDos }) => (
          <li
            key={persona.id}
            style={{ translate: `${x}cqw ${y}cqw`, width: `${ancho}cqw`, height: `${alto}cqw` }}
          >
            <span
              data-nuevo={persona.id === nuevo || undefined}
              style={{ '--fila': fila, fontSize: `${letra}cqw` } as CSSProperties}
            >
              <Cara persona={persona} />
              <span data-en-dos={enDos || undefined}>{persona.apodo}</span>
            </span>
          </li>
        ))}
      </ul>
    ) : (
      children
    )}
  </div>
)

/** Quién ha entrado. */
export function GenteSala({ personas, children }: { personas: ParticipantePublico[]; children: ReactNode }) {
  const ref = useRef<HTMLDivElement>(null)
  // Kept between renders so that useAsientos gets a new array only when the people change.
  const grupos = useMemo(() => [personas], [personas])
  const { muros, ...sala } = useAsientos(ref, grupos, 500)
  // If there are people but no seats yet, the wall stays empty: the invitation appears only when
  // personas is empty.
  return (
    <Muro ref={ref} asientos={muros?.[0]} {...sala} etiqueta="Personas dentro">
      {personas.length === 0 && children}
    </Muro>
  )
}

/** Cada equipo espera ya en su orilla, la misma de los juegos. Sus nombres miden igual en todas: ninguno parece más que otro. */
export function EquiposSala({ equipos, personas }: { equipos: Equipo[]; personas: ParticipantePublico[] }) {
  const ref = useRef<HTMLDivElement>(null)
  // Same order as equipos, so index i joins a team with its wall and its count. Anyone whose
  // equipoId matches no team is left out.
  const grupos = useMemo(
    () => equipos.map(e => personas.filter(p => p.equipoId === e.id)),
    [equipos, personas],
  )
  const { muros, ...sala } = useAsientos(ref, grupos, 600)
  return (
    <div className="sala-equipos">
      {equipos.map((e, i) => (
        <section key={e.id} style={conSuColor(e)}>
          <h2>
            <FormaEquipo equipo={e} />
            <EnUnaLinea texto={e.nombre} junto={equipos.map(otro => otro.nombre)} />
            <b>{grupos[i]?.length}</b>
          </h2>
          <Muro ref={i ? undefined : ref} asientos={muros?.[i]} {...sala} etiqueta={`Equipo ${e.nombre}`} />
        </section>
      ))}
    </div>
  )
}
