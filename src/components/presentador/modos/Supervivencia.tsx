/*
 * Draws the survivors on a raft and, below the water, those eliminated on the current slide.
 * `medidas` turns a number of survivors into raft width and face size, and it runs twice: for now
 * and for the earlier state. Both results go to the stylesheet as CSS variables, giving it a start
 * and an end for the change of size. Small groups are listed with names, larger ones as faces
 * alone.
 */
import type { CSSProperties } from 'react'
import { EnUnaLinea, PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { Cara } from '../sala/personas'
import { Agua } from './Agua'
import { monton, type PropsModo, personas } from './piezas'
import { Tablero, useAntes } from './Tablero'
import './grupo.css'
import './supervivencia.css'

const CON_NOMBRE = 4
const CAIDOS = 5

/** Una balsa, tan ancha como parte de la sala sigue en ella. */
function medidas(vivos: number, total: number) {
  // Runs from 38 with nobody left to 92 with everyone: 10 of 20 gives 38 + 27 = 65. An empty room
  // counts as full, which avoids dividing zero by zero.
  const ancho = 38 + 54 * (total ? vivos / total : 1)
  if (vivos <= CON_NOMBRE) return { ancho, cara: vivos > 2 ? 10 : 11 }
  // The faces are measured against the raft less 5, so a narrower raft also limits their size.
  return { ancho, cara: monton(vivos, ancho - 5, 16.5, 10).lado }
}

/** Quienes siguen en pie van en la balsa; quienes acaban de caer, al agua con su salvavidas. */
export function Supervivencia({ juego, vista }: PropsModo<'supervivencia'>) {
  const { modo, vivos, eliminados, rescateEnIndice } = juego
  const antes = useAntes(modo)
  // Survivors plus eliminated is the whole group, and it serves as the divisor for both moments,
  // so the two widths are comparable.
  const total = vivos.length + eliminados.length
  const ahora = medidas(vivos.length, total)
  // Without an earlier state the start equals the end, and `--de-cara` becomes 1. That variable is
  // a plain ratio, not a length: faces going from 10 to 8 give 1.25.
  const entonces = antes ? medidas(antes.vivos.length, total) : ahora
  const dentro = personas(vista, vivos)
  // People eliminated on other slides still count in `total` but are not drawn in the water.
  const caidos = personas(
    vista,
    eliminados.filter(e => e.indice === vista.indice).map(e => e.participanteId),
  )
  // When there was no rescue on this slide the sentence is `false`, and `Tablero` then leaves out
  // its box.
  return (
    <Tablero modo={modo} frase={rescateEnIndice === vista.indice && 'Han fallado todos: ¡se salvan todos!'}>
      <div
        className="balsa"
        style={
          {
            '--ancho': `${ahora.ancho}cqw`,
            '--de-ancho': `${entonces.ancho}cqw`,
            '--cara': `${ahora.cara}cqw`,
            '--de-cara': entonces.cara / ahora.cara,
          } as CSSProperties
        }
      >
        {dentro.length > CON_NOMBRE ? (
          <div className="grupo vivos">
            {dentro.map(p => (
              <Cara key={p.id} persona={p} />
            ))}
          </div>
        ) : (
          <ul className="vivos con-nombre">
            {dentro.map(p => (
              <li key={p.id}>
                <PalabrasEnteras texto={p.apodo} className="apodo" />
                <Cara persona={p} />
              </li>
            ))}
          </ul>
        )}
        <p>
          <b>{vivos.length}</b> en pie
        </p>
      </div>
      <Agua />
      {caidos.length > 0 && (
        <ul className="caidos" aria-label="Han caído">
          {caidos.slice(0, CAIDOS).map(p => (
            <li key={p.id}>
              <span className="flota">
                <Salvavidas d="M4 20a46 15 0 0 1 92 0" />
                <Cara persona={p} />
                <Salvavidas d="M4 20a46 15 0 0 0 92 0" />
              </span>
              <EnUnaLinea texto={p.apodo} />
            </li>
          ))}
          {caidos.length > CAIDOS && <li className="y-mas">y {caidos.length - CAIDOS} más</li>}
        </ul>
      )}
    </Tablero>
  )
}

/** La mitad de detrás o la de delante: la persona va en medio. */
const Salvavidas = ({ d }: { d: string }) => (
  <svg viewBox="0 0 100 40" aria-hidden="true">
    <path d={d} />
    <path d={d} />
    <path d={d} />
  </svg>
)
