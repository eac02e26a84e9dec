import type { ParticipantePublico } from '#shared/sesion'
import { Cara } from '../proyeccion/personas'
import { nombreRonda } from './frases'
import { type PropsModo, persona } from './piezas'

const DUELOS = 8

/** Los cruces de esta ronda, o quien los ha ganado todos. */
export function Duelos({ juego, vista }: PropsModo<'duelos'>) {
  const { cuadro, ronda, campeon } = juego
  const gana = persona(vista, campeon)
  if (gana)
    return (
      <div className="campeon">
        <Cara persona={gana} />
        <b>{gana.apodo}</b>
        <span>gana todos sus duelos</span>
      </div>
    )
  const deAhora = cuadro.filter(d => d.ronda === ronda)
  return (
    <div className="duelos">
      <p className="text-suave">
        {nombreRonda(juego)}
        {deAhora.length > DUELOS && ` · ${deAhora.length} duelos`}
      </p>
      <ul data-pocos={deAhora.length <= 2 || undefined}>
        {deAhora.slice(0, DUELOS).map(d => (
          <li key={d.id}>
            <Rival persona={persona(vista, d.a)} />
            <span>{d.b ? 'contra' : 'pasa sin jugar'}</span>
            {d.b && <Rival persona={persona(vista, d.b)} />}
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
