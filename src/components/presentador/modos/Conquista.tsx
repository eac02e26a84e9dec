import { FormaEquipo, fondoEquipo } from '../proyeccion/equipos'
import type { PropsModo } from './piezas'

/** El mapa, con cada casilla del color y la forma de quien la tiene. */
export function Conquista({ juego, vista: { equipos } }: PropsModo<'conquista'>) {
  const { casillas, ancho, ultimos } = juego
  const nuevas = new Set(ultimos.map(u => u.casilla))
  const cuantas = (id: string) => casillas.filter(c => c === id).length
  return (
    <div className="conquista">
      <div
        role="img"
        className="conquista-mapa"
        aria-label={`Mapa: ${equipos.map(e => `${e.nombre}, ${cuantas(e.id)} casillas`).join('; ')}`}
        style={{ gridTemplateColumns: `repeat(${ancho}, 1fr)` }}
      >
        {casillas.map((dueno, i) => {
          const equipo = equipos.find(e => e.id === dueno)
          return (
            <span
              // biome-ignore lint/suspicious/noArrayIndexKey: una casilla es su sitio en el mapa
              key={i}
              className="conquista-casilla"
              data-nueva={nuevas.has(i) || undefined}
              style={equipo && { background: fondoEquipo(equipo) }}
            >
              {equipo && <FormaEquipo equipo={equipo} />}
            </span>
          )
        })}
      </div>
      <ul>
        {equipos.map(e => (
          <li key={e.id} style={{ background: fondoEquipo(e) }}>
            <FormaEquipo equipo={e} /> {e.nombre} <b>{cuantas(e.id)}</b>
          </li>
        ))}
      </ul>
    </div>
  )
}
