import type { CSSProperties } from 'react'
import { useAmbiente } from '@/components/comun/ambiente'
import { conSuColor, FormaEquipo, fondoEquipo } from '../sala/equipos'
import { Cara } from '../sala/personas'
import { Agua } from './Agua'
import { Grupo } from './Grupo'
import { type PropsModo, personasDe } from './piezas'
import { Tablero, useAntes } from './Tablero'
import './tira-afloja.css'

/** Quienes tiran delante; el resto empuja detrás. */
const DELANTE = 3
/** En «pro» todos miden lo mismo, de pie en su orilla. */
const PLAZAS = { ancho: 30, alto: 17.2, max: 8.2 }

/** Dos orillas y una cuerda: gana la orilla que el lazo alcanza. */
export function TiraAfloja({ juego, vista }: PropsModo<'tira_afloja'>) {
  const { modo, equipos: ids, cuerda, ultimoTiron } = juego
  const { ambiente } = useAmbiente()
  const antes = useAntes(modo)?.cuerda ?? cuerda
  const equipos = ids.flatMap(id => vista.equipos.find(e => e.id === id) ?? [])
  const haciaQuien = (fuerza: number) => equipos[fuerza > 0 ? 1 : 0]?.nombre
  const gente = personasDe(vista, vista.marcador)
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
          {equipos.map((e, lado) => {
            const suyos = gente.filter(p => p.equipoId === e.id)
            const cara = Math.min(17, 32 / Math.min(suyos.length, DELANTE))
            return (
              <div key={e.id} className="lado" style={{ '--cara': `${cara}cqw` } as CSSProperties}>
                {ambiente === 'pro' ? (
                  <Grupo
                    gente={suyos}
                    {...PLAZAS}
                    desde={lado ? 'izquierda' : 'derecha'}
                    color={() => fondoEquipo(e)}
                  />
                ) : (
                  <>
                    <p>
                      {suyos.slice(0, DELANTE).map(p => (
                        <Cara key={p.id} persona={p} />
                      ))}
                    </p>
                    <Grupo gente={suyos.slice(DELANTE)} ancho={31} alto={14} max={7} />
                  </>
                )}
              </div>
            )
          })}
          <span className="cuerda" />
        </div>
        <svg className="lazo" viewBox="0 0 100 100" aria-hidden="true">
          <path d="M50 33C38 14 12 12 8 22s-1 26 6 30 26-6 36-19z M50 33C62 14 88 12 92 22s1 26-6 30-26-6-36-19z M44 38 30 78l12-5 8 12 2-45z M56 38 70 78l-12-5-8 12-2-45z" />
          <circle cx="50" cy="34" r="9" />
        </svg>
      </div>
    </Tablero>
  )
}
