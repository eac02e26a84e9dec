/*
 * Draws the conquest map as one SVG, plus a list of how many tiles each team holds. The index of a
 * land in `TIERRAS` is the key to everything: the same number looks up its owner in `casillas` and
 * its recent capture in `nuevas`. The tile counts feed both the visible list and the text label of
 * the map.
 */
import { contar } from '@/components/resultados/cifras'
import { conSuColor, FormaEquipo, fondoEquipo } from '../sala/equipos'
import { ISLA, TIERRAS } from './mapa'
import type { PropsModo } from './piezas'
import { Tablero } from './Tablero'
import './conquista.css'

/** Una isla, con cada tierra del color y la forma de quien la tiene. Lo recién ganado sobresale. */
export function Conquista({
  juego: { modo, casillas, ultimos },
  vista: { equipos },
}: PropsModo<'conquista'>) {
  // Keyed by tile number for lookup while drawing; if a tile came twice in `ultimos`, the later
  // entry would win.
  const nuevas = new Map(ultimos.map(u => [u.casilla, u]))
  const cuentas = equipos.map(equipo => ({ equipo, n: casillas.filter(c => c === equipo.id).length }))
  const enPalabras = cuentas.map(({ equipo, n }) => `${equipo.nombre}, ${contar(n, 'casilla')}`)
  // Las que sobresalen, encima de sus vecinas.
  const orden = TIERRAS.map((_, i) => i).sort((a, b) => Number(nuevas.has(a)) - Number(nuevas.has(b)))
  const marcas = (
    <ul className="cuentas">
      {cuentas.map(({ equipo, n }) => (
        <li key={equipo.id} style={{ background: fondoEquipo(equipo) }}>
          <FormaEquipo equipo={equipo} /> {equipo.nombre} <b>{n}</b>
        </li>
      ))}
    </ul>
  )
  return (
    <Tablero modo={modo} frase={marcas}>
      <svg className="mapa" viewBox="0 0 920 410" role="img" aria-label={`Mapa: ${enPalabras.join('; ')}`}>
        <path className="mar" d={ISLA} />
        <path className="mar" d={ISLA} />
        <path className="costa" d={ISLA} transform="translate(0 12)" />
        {orden.map(i => {
          // Because `orden` is a sorted list of indices, `i` is still the land's own number and
          // not its turn in the drawing.
          const [contorno, x, y] = TIERRAS[i] as (typeof TIERRAS)[number]
          // A tile whose value matches no team leaves this undefined, and the land is then drawn
          // without a team shape.
          const equipo = equipos.find(e => e.id === casillas[i])
          const nueva = nuevas.get(i)
          // Half of this is subtracted from x and y to keep the shape centred: a new land at x =
          // 100 starts its 80-wide shape at 60.
          const lado = nueva ? 80 : 50
          return (
            <g
              key={i}
              className="tierra"
              data-nueva={nueva && (nueva.robada ? 'robada' : 'libre')}
              style={conSuColor(equipo)}
            >
              {nueva && <path className="canto" d={contorno} />}
              <g>
                <path d={contorno} />
                {equipo && (
                  <svg x={x - lado / 2} y={y - lado / 2} width={lado} height={lado} aria-hidden="true">
                    <FormaEquipo equipo={equipo} />
                  </svg>
                )}
              </g>
            </g>
          )
        })}
      </svg>
    </Tablero>
  )
}
