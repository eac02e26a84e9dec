/** Lo que cada modo de juego añade a la pantalla grande, que no sabe de modos: solo pregunta aquí. */
import type { ComponentType } from 'react'
import type { EstadoDe } from '#shared/juego'
import type { IdModo } from '#shared/modos'
import type { VistaPresentador } from '#shared/vistas'
import { Apuesta } from './Apuesta'
import { Carrera } from './Carrera'
import { Conquista } from './Conquista'
import { DibujaVota } from './DibujaVota'
import { Duelos } from './Duelos'
import {
  desenlaceCarrera,
  desenlaceConquista,
  desenlaceDuelos,
  desenlaceSupervivencia,
  desenlaceTiraAfloja,
  desenlaceTorre,
  fraseCarrera,
  fraseTorre,
  nombreRonda,
  rondasQueFaltan,
} from './frases'
import { MasCercano } from './MasCercano'
import { Pulsador } from './Pulsador'
import type { PropsModo } from './piezas'
import { Supervivencia } from './Supervivencia'
import { TiraAfloja } from './TiraAfloja'
import { Torre } from './Torre'

interface RanurasModo<M extends IdModo> {
  /** El tablero, en lugar del marcador. */
  Marcador?: ComponentType<PropsModo<M>>
  /** Junto a una pregunta con puntos, también con sus resultados. */
  Pregunta?: ComponentType<PropsModo<M>>
  /** En lugar de los resultados de un dibujo. */
  Dibujos?: ComponentType<PropsModo<M>>
  /** Lo que conviene saber antes de empezar. */
  aviso?: (vista: VistaPresentador) => string | null
  /** Cómo va la partida, en una línea, antes de cada pregunta. */
  frase?: (juego: EstadoDe<M>) => string | null
  /** Quién se la lleva, si no lo dicen los puntos. */
  desenlace?: (juego: EstadoDe<M>, vista: VistaPresentador) => string | null
  /** Mientras alguien tiene el turno, el reloj que cuenta es el suyo. */
  finTurno?: (juego: EstadoDe<M>) => number | null
}

const RANURAS_MODO: { [M in IdModo]: RanurasModo<M> } = {
  clasico: {},
  carrera: { Marcador: Carrera, frase: fraseCarrera, desenlace: desenlaceCarrera },
  supervivencia: {
    Marcador: Supervivencia,
    frase: ({ vivos }) => `${vivos.length} en pie`,
    desenlace: desenlaceSupervivencia,
  },
  tira_afloja: { Marcador: TiraAfloja, desenlace: desenlaceTiraAfloja },
  duelos: {
    Marcador: Duelos,
    aviso: rondasQueFaltan,
    frase: juego => (juego.campeon || !juego.ronda ? null : nombreRonda(juego)),
    desenlace: desenlaceDuelos,
  },
  conquista: { Marcador: Conquista, desenlace: desenlaceConquista },
  pulsador: {
    Pregunta: Pulsador,
    frase: () => 'Responde quien pulse primero',
    finTurno: ({ turnoTerminaEn }) => turnoTerminaEn,
  },
  mas_cercano: { Marcador: MasCercano },
  apuesta: {
    Marcador: Apuesta,
    frase: ({ abierta }) => (abierta ? '¿La sabrás? Apuesta desde el móvil' : null),
  },
  torre: { Marcador: Torre, frase: fraseTorre, desenlace: desenlaceTorre },
  dibuja_vota: { Dibujos: DibujaVota },
}

export const ranurasDe = ({ juego }: VistaPresentador) => RANURAS_MODO[juego.modo] as RanurasModo<IdModo>

/** Una parte del modo de la partida, si la tiene. */
export function RanuraModo({
  vista,
  nombre,
}: {
  vista: VistaPresentador
  nombre: 'Marcador' | 'Pregunta' | 'Dibujos'
}) {
  const Vista = ranurasDe(vista)[nombre]
  return Vista ? <Vista juego={vista.juego} vista={vista} /> : null
}
