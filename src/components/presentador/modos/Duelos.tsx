import type { ParticipantePublico } from '#shared/sesion'
import { Cara } from '../proyeccion/personas'
import { type PropsModo, personas } from './piezas'

const DUELOS = 8

/** Los cruces de esta ronda, o quien los ha ganado todos. */
export function Duelos({ juego: { cuadro, ronda, rondas, campeon }, vista }: PropsModo<'duelos'>) {
  const [gana] = personas(vista, campeon ? [campeon] : [])
  if (gana)
    return (
      <div className="campeon">
        <Cara persona={gana} />
        <b>{gana.apodo}</b>
        <span>gana todos sus duelos</span>
      </div>
    )
  const deAhora = cuadro.filter(d => d.ronda === ronda)
  const rival = (id: string | null) => personas(vista, id ? [id] : [])[0]
  return (
    <div className="duelos">
      <p className="text-suave">
        {ronda === rondas ? 'La final' : `Ronda ${ronda} de ${rondas}`}
        {deAhora.length > DUELOS && ` · ${deAhora.length} duelos`}
      </p>
      <ul data-pocos={deAhora.length <= 2 || undefined}>
        {deAhora.slice(0, DUELOS).map(d => (
          <li key={d.id}>
            <Rival persona={rival(d.a)} />
            <span>{d.b ? 'contra' : 'pasa sin jugar'}</span>
            {d.b && <Rival persona={rival(d.b)} />}
          </li>
        ))}
      </ul>
    </div>
  )
}

const Rival = ({ persona }: { persona: ParticipantePublico | undefined }) =>
  persona ? (
    <b>
      <Cara persona={persona} />
      <span>{persona.apodo}</span>
    </b>
  ) : (
    <b>—</b>
  )
