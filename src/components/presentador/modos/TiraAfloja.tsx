/*
 * Draws a tug of war between two teams, with a sentence saying who leads and how strong the last
 * pull was. The sign of `cuerda` gives the side and its size the lead, and the order of `equipos`
 * decides which team each sign belongs to. Members are taken from the scoreboard, split by team
 * and handed to `Grupo`, one per side.
 */
import type { CSSProperties } from 'react'
import { useAmbiente } from '@/components/comun/ambiente'
import { conSuColor, FormaEquipo, fondoEquipo } from '../sala/equipos'
import { Agua } from './Agua'
import { Grupo } from './Grupo'
import { type PropsModo, personasDe } from './piezas'
import { Tablero, useAntes } from './Tablero'
import './tira-afloja.css'

/** Lo que ocupa cada equipo de pie en su orilla, y lo que mide como mucho cada cual. */
const SITIO = { ancho: 25, alto: 18 }
/**
 * Indexed by the value `useAmbiente` returns, so its keys have to match those values.
 */
const MAYOR = { fiesta: 13, pro: 8.2 }

/** Dos orillas y una cuerda: gana la orilla que el lazo alcanza. */
export function TiraAfloja({ juego, vista }: PropsModo<'tira_afloja'>) {
  const { modo, equipos: ids, cuerda, ultimoTiron } = juego
  const { ambiente } = useAmbiente()
  const antes = useAntes(modo)?.cuerda ?? cuerda
  // Follows the order of `ids`, not that of `vista.equipos`, because the sides depend on it; an id
  // with no team is dropped.
  const equipos = ids.flatMap(id => vista.equipos.find(e => e.id === id) ?? [])
  // Positive means the second team, anything else the first: -30 names `equipos[0]`. Zero would
  // also name the first, which is why both uses below check for 0 beforehand.
  const haciaQuien = (fuerza: number) => equipos[fuerza > 0 ? 1 : 0]?.nombre
  const gente = personasDe(vista, vista.marcador)
  // The larger team's size is used to measure both sides, so faces match: with 12 against 7, both
  // are sized for 12.
  const cuantos = Math.max(...equipos.map(e => gente.filter(p => p.equipoId === e.id).length))
  const frase = (
    <p>
      {cuerda === 0
        ? 'La cuerda está en el centro'
        : `El equipo ${haciaQuien(cuerda)} va ganando: ${Math.abs(cuerda)} de 100`}
      {ultimoTiron !== 0 && (
        <small className="block">
          Último tirón: {Math.abs(ultimoTiron)} hacia {haciaQuien(ultimoTiron)}
        </small>
      )}
    </p>
  )
  // The rope goes from a scale of 100 to a fraction, so 40 becomes 0.4 and -40 becomes -0.4; the
  // sign keeps the direction.
  return (
    <Tablero modo={modo} frase={frase}>
      <div
        className="tira-afloja"
        style={{ '--cuerda': cuerda / 100, '--antes': antes / 100 } as CSSProperties}
      >
        <Agua />
        <span className="centro" />
        {equipos.map(e => (
          <p key={e.id} className="orilla" style={conSuColor(e)}>
            <FormaEquipo equipo={e} /> {e.nombre}
          </p>
        ))}
        <div className="tiran" aria-hidden="true">
          <span className="cuerda" />
          {equipos.map((e, lado) => (
            <div key={e.id} className="lado">
              <Grupo
                gente={gente.filter(p => p.equipoId === e.id)}
                cuantos={cuantos}
                {...SITIO}
                max={MAYOR[ambiente]}
                desde={lado ? 'izquierda' : 'derecha'}
                color={() => fondoEquipo(e)}
              />
            </div>
          ))}
        </div>
        <svg className="lazo" viewBox="0 0 100 100" aria-hidden="true">
          <path d="M50 33C38 14 12 12 8 22s-1 26 6 30 26-6 36-19z M50 33C62 14 88 12 92 22s1 26-6 30-26-6-36-19z M44 38 30 78l12-5 8 12 2-45z M56 38 70 78l-12-5-8 12-2-45z" />
          <circle cx="50" cy="34" r="9" />
        </svg>
      </div>
    </Tablero>
  )
}
