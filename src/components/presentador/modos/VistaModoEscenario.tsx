/*
 * Picks the board that shows how the game is going, from the mode in the game state. The switch on
 * juego.modo narrows the union, so a board receives the state of its own mode together with the
 * presenter's view. The classic mode has no board and gives null.
 */
import type { EstadoModo } from '#shared/juego'
import type { VistaPresentador } from '#shared/vistas'
import { Apuesta } from './Apuesta'
import { Carrera } from './Carrera'
import { Conquista } from './Conquista'
import { DibujaVota } from './DibujaVota'
import { Duelos } from './Duelos'
import { MasCercano } from './MasCercano'
import { Pulsador } from './Pulsador'
import { Supervivencia } from './Supervivencia'
import { TiraAfloja } from './TiraAfloja'
import { Torre } from './Torre'

interface Props {
  /**
   * Comes in apart from vista, though the view carries a juego too: the choice of board and the
   * state it gets both come from this one.
   */
  juego: EstadoModo
  vista: VistaPresentador
}

/** Cómo va la partida, a la manera de su modo de juego. */
export function VistaModoEscenario({ juego, vista }: Props) {
  // There is no default case: a mode added to EstadoModo needs its own case here, or nothing is
  // drawn for it.
  switch (juego.modo) {
    case 'clasico':
      return null
    case 'carrera':
      return <Carrera juego={juego} vista={vista} />
    case 'supervivencia':
      return <Supervivencia juego={juego} vista={vista} />
    case 'tira_afloja':
      return <TiraAfloja juego={juego} vista={vista} />
    case 'duelos':
      return <Duelos juego={juego} vista={vista} />
    case 'conquista':
      return <Conquista juego={juego} vista={vista} />
    case 'pulsador':
      return <Pulsador juego={juego} vista={vista} />
    case 'mas_cercano':
      return <MasCercano juego={juego} vista={vista} />
    case 'apuesta':
      return <Apuesta juego={juego} vista={vista} />
    case 'torre':
      return <Torre juego={juego} vista={vista} />
    case 'dibuja_vota':
      return <DibujaVota juego={juego} vista={vista} />
  }
}
