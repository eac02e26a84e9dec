/*
 * Draws the knockout duels of the current round, or the champion once there is one. `Duelos` picks
 * the rounds from `cuadro`, `Carteles` lays out one round and `Rival` draws one side of a duel.
 * When the round has moved on since the earlier state, the previous round is drawn too, marked as
 * past, ahead of the current content. Sizes depend on the number of duels in each list, so the two
 * rounds are measured separately.
 */
import type { CSSProperties } from 'react'
import type { Duelo } from '#shared/juego'
import type { ParticipantePublico } from '#shared/sesion'
import { columnasPara } from '@/components/resultados/galeria'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { Cara } from '../sala/personas'
import { fraseDuelos, loQueGana } from './frases'
import { DUELOS_A_LA_VISTA, type PropsModo, persona, personas } from './piezas'
import { Tablero, useAntes } from './Tablero'
import './duelos.css'

/** Cuantos menos duelos quedan, más grandes los carteles. */
function medidas(n: number): CSSProperties {
  if (n === 1) return { '--columnas': 1, '--letra': '5.6cqw', '--cara': '19cqw' } as CSSProperties
  if (n === 2) return { '--columnas': 2, '--letra': '2.7cqw', '--cara': '12cqw' } as CSSProperties
  if (n <= 4) return { '--columnas': 2, '--letra': '2.7cqw', '--cara': '9cqw' } as CSSProperties
  if (n <= DUELOS_A_LA_VISTA) {
    // Six duels still fit two columns; 7 to 9 take three with the same face size, and from 10 the
    // face shrinks to 4.4cqw.
    const [columnas, letra, cara] = n <= 6 ? [2, '2.1cqw', '6cqw'] : [3, '1.6cqw', n <= 9 ? '6cqw' : '4.4cqw']
    return { '--columnas': columnas, '--letra': letra, '--cara': cara } as CSSProperties
  }
  const columnas = columnasPara(n, 0.66 / 0.37, { alto: 39 / 92 })
  // The face must fit both ways, so the tighter limit wins: 37 % of a column's width or 66 % of a
  // row's height, within an area of 92 by 39. For 40 duels in 8 columns that is min(4.255, 5.148),
  // so 4.255cqw.
  const cara = Math.min(0.37 * (92 / columnas), 0.66 * (39 / Math.ceil(n / columnas)))
  return { '--columnas': columnas, '--cara': `${cara}cqw`, '--hueco-duelos': '0.5cqw' } as CSSProperties
}

/** Cada duelo es un cartel partido por un rayo; quien los gana todos se queda con el cartel entero. */
export function Duelos({ juego, vista }: PropsModo<'duelos'>) {
  const { modo, cuadro, ronda, campeon } = juego
  const antes = useAntes(modo)
  // This chooses the branch below: while no person is found for `campeon`, the cards of the
  // current round are shown.
  const gana = persona(vista, campeon)
  const deRonda = (r: number) => cuadro.filter(d => d.ronda === r)
  // Empty when there is no earlier state or the round has not advanced, so the same round is not
  // drawn twice.
  const anteriores = antes && antes.ronda < ronda ? deRonda(antes.ronda) : []
  // Entre muchos nadie ve quién pierde, y pintarlos dos veces frena la pantalla.
  const seVen = anteriores.length > 0 && anteriores.length <= 2 * DUELOS_A_LA_VISTA
  return (
    <Tablero modo={modo} frase={fraseDuelos(vista, juego)}>
      {seVen && <Carteles duelos={anteriores} vista={vista} pasados />}
      {gana ? (
        <div className="campeon">
          <Cara persona={gana} />
          <b className="apodo">{gana.apodo}</b>
          <span>{loQueGana(juego)}</span>
        </div>
      ) : (
        <Carteles duelos={deRonda(ronda)} vista={vista} />
      )}
    </Tablero>
  )
}

interface PropsCarteles extends Pick<PropsModo<'duelos'>, 'vista'> {
  duelos: Duelo[]
  /** Los de la ronda de antes: se ve quién pierde y se van. */
  pasados?: boolean
}

function Carteles({ duelos, vista, pasados }: PropsCarteles) {
  // Above this limit names are left to screen readers and sighted viewers see faces.
  const conNombre = duelos.length <= DUELOS_A_LA_VISTA
  // A duel without a second player has `b` null, so `a` is passed twice; the Map is keyed by id
  // and holds that person once.
  const gente = new Map(
    personas(
      vista,
      duelos.flatMap(d => [d.a, d.b ?? d.a]),
    ).map(p => [p.id, p]),
  )
  // React writes `false` on a data attribute as the text "false", which a bare attribute selector
  // would still match; `|| undefined` removes the attribute instead.
  return (
    <ul
      className="duelos"
      style={medidas(duelos.length)}
      data-pasados={pasados}
      aria-hidden={pasados}
      data-multitud={duelos.length > 30 || undefined}
      data-pocos={(duelos.length > 1 && duelos.length <= 3) || undefined}
    >
      {duelos.map(d => (
        <li key={d.id} data-pasa={d.b === null || undefined}>
          <Rival persona={gente.get(d.a)} conNombre={conNombre} pierde={d.ganador === d.b} />
          {d.b !== null && (
            <>
              <Rival persona={gente.get(d.b)} conNombre={conNombre} pierde={d.ganador === d.a} />
              <svg viewBox="0 0 24 24" role="img" aria-label="contra">
                <path d="M13 2 4 14h6l-1 8 9-12h-6l1-8z" />
              </svg>
            </>
          )}
          {d.b === null && <small className={conNombre ? '' : 'sr-only'}>pasa sin jugar</small>}
        </li>
      ))}
    </ul>
  )
}

interface PropsRival {
  persona: ParticipantePublico | undefined
  conNombre: boolean
  pierde: boolean
}

/**
 * A person who was not found gives a dash in place of the name and no face, so the card keeps its
 * two sides.
 */
const Rival = ({ persona, conNombre, pierde }: PropsRival) => (
  <p data-pierde={pierde || undefined}>
    {persona && <Cara persona={persona} />}
    {conNombre ? (
      <PalabrasEnteras texto={persona?.apodo ?? '—'} className="apodo" />
    ) : (
      <span className="sr-only">{persona?.apodo}</span>
    )}
  </p>
)
