import type { CSSProperties } from 'react'
import { FormaEquipo, fondoEquipo } from '../proyeccion/equipos'
import type { PropsModo } from './piezas'

/** La cuerda: el nudo está más cerca de quien va ganando. */
export function TiraAfloja({ juego, vista }: PropsModo<'tira_afloja'>) {
  const { equipos: ids, cuerda, ultimoTiron, ganador } = juego
  const equipos = ids.flatMap(id => vista.equipos.find(e => e.id === id) ?? [])
  const haciaQuien = (fuerza: number) => equipos[fuerza > 0 ? 1 : 0]?.nombre
  return (
    <div className="tira-afloja" style={{ '--cuerda': (cuerda + 100) / 200 } as CSSProperties}>
      <div className="tira-equipos">
        {equipos.map(e => (
          <p key={e.id} style={{ background: fondoEquipo(e) }} data-gana={e.id === ganador || undefined}>
            <FormaEquipo equipo={e} /> {e.nombre}
          </p>
        ))}
      </div>
      <div className="tira-cuerda" aria-hidden="true">
        <span />
      </div>
      <p>
        {cuerda === 0
          ? 'La cuerda está en el centro'
          : `${haciaQuien(cuerda)} van ganando: ${Math.abs(cuerda)} de 100`}
      </p>
      {ultimoTiron !== 0 && (
        <p className="text-suave">
          Último tirón: {Math.abs(ultimoTiron)} hacia {haciaQuien(ultimoTiron)}
        </p>
      )}
    </div>
  )
}
