/** Lo que un modo de juego enseña de su partida a toda la sala. */
import { type Diapositiva, tienePuntos } from './diapositivas'
import type { IdModo } from './modos'

export interface Duelo {
  id: string
  ronda: number
  a: string
  /** Null: `a` pasa sin jugar. */
  b: string | null
  ganador: string | null
  tiempoA: number | null
  tiempoB: number | null
}
export interface CambioCasilla {
  casilla: number
  equipoId: string
  robada: boolean
}
export interface FilaCercano {
  participanteId: string
  valor: number
  distancia: number
  puntos: number
}
export interface DibujoVotado {
  id: string
  /** Con el que se vota: el de su llegada. */
  numero: number
  imagen: string
  /** Solo en el podio de dibujos. */
  autor: string | null
  votos: number
}
/** Los que un móvil enseña, con su autor. */
export const DIBUJOS_EN_EL_PODIO = 6

export type EstadoModo =
  | { modo: 'clasico' }
  | {
      modo: 'carrera'
      meta: number
      avance: Record<string, number>
      llegados: string[]
      /** El de cada uno de `llegados`, si algunos lo comparten. */
      lugares?: number[]
    }
  | {
      modo: 'supervivencia'
      vivos: string[]
      eliminados: { participanteId: string; indice: number }[]
      rescateEnIndice: number | null
      ganadores: string[] | null
    }
  | {
      modo: 'tira_afloja'
      equipos: [string, string]
      cuerda: number
      ultimoTiron: number
      ganador: string | null
    }
  | { modo: 'duelos'; cuadro: Duelo[]; ronda: number; rondas: number; campeon: string | null }
  | {
      modo: 'conquista'
      ancho: number
      alto: number
      casillas: (string | null)[]
      ultimos: CambioCasilla[]
      ganador: string | null
    }
  | {
      modo: 'pulsador'
      etapa: 'armado' | 'turno' | 'resuelto'
      turno: string | null
      bloqueados: string[]
      acertante: string | null
      turnoTerminaEn: number | null
    }
  | { modo: 'mas_cercano'; ultimaRonda: FilaCercano[]; correcto: number | null }
  | {
      modo: 'apuesta'
      abierta: boolean
      maxPorcentaje: number
      minimo: number
      apuestas: Record<string, number>
      saldoUltima: Record<string, number>
    }
  | {
      modo: 'torre'
      alturas: Record<string, number>
      record: Record<string, number>
      derrumbes: string[]
    }
  | {
      modo: 'dibuja_vota'
      etapa: 'dibujando' | 'votando' | 'podio_dibujo'
      dibujos: DibujoVotado[]
      votosEmitidos: number
    }

export type EstadoDe<M extends EstadoModo['modo']> = Extract<EstadoModo, { modo: M }>

/** Los juegos con tablero lo enseñan en lugar del marcador, si ya tienen algo que contar. */
export function seVeElTablero(juego: EstadoModo): boolean {
  switch (juego.modo) {
    case 'clasico':
    case 'pulsador':
    case 'dibuja_vota':
      return false
    case 'mas_cercano':
      return juego.ultimaRonda.length > 0
    case 'apuesta':
      return Object.keys(juego.saldoUltima).length > 0
    case 'carrera':
    case 'supervivencia':
    case 'tira_afloja':
    case 'duelos':
    case 'conquista':
    case 'torre':
      return true
  }
}

/** En qué lugar ha llegado a la meta; 0, si no ha llegado. */
export function lugarEnMeta({ llegados, lugares }: EstadoDe<'carrera'>, id: string): number {
  const sitio = llegados.indexOf(id)
  return lugares?.[sitio] ?? sitio + 1
}

/** A una pregunta con puntos responde una sola persona cada vez: cuántas lo han hecho no dice nada de la sala. */
export const respondeUna = (juego: EstadoModo, d: Pick<Diapositiva, 'tipo' | 'puntos'>): boolean =>
  juego.modo === 'pulsador' && tienePuntos(d)

/** Con tres en la meta o, si corren menos, con todos. */
export const haAcabadoCarrera = (llegadas: number, corren: number): boolean =>
  corren > 0 && llegadas >= Math.min(3, corren)

/** Ya hay quien gane, aunque queden preguntas. */
export function estaDecidido(juego: EstadoModo): boolean {
  switch (juego.modo) {
    case 'carrera':
      return haAcabadoCarrera(juego.llegados.length, Object.keys(juego.avance).length)
    case 'supervivencia':
      return juego.ganadores !== null
    case 'tira_afloja':
    case 'conquista':
      return juego.ganador !== null
    case 'duelos':
      return juego.campeon !== null
    case 'clasico':
    case 'pulsador':
    case 'mas_cercano':
    case 'apuesta':
    case 'torre':
    case 'dibuja_vota':
      return false
  }
}

/** Por qué es campeón: ha ganado sus duelos, sin acertar ninguno, o se acabaron las preguntas y tenía más puntos. */
export function comoGanaDuelos({
  cuadro,
  ronda,
  campeon,
}: EstadoDe<'duelos'>): 'duelos' | 'sin_acertar' | 'puntos' {
  if (cuadro.some(d => d.ronda === ronda && d.ganador === null)) return 'puntos'
  // Solo hay tiempo de quien acertó.
  const acierta = (d: Duelo) => (d.a === campeon ? d.tiempoA : d.b === campeon ? d.tiempoB : null) !== null
  return cuadro.some(acierta) ? 'duelos' : 'sin_acertar'
}

/** Qué modos gana un equipo, y no una persona. */
const GANA_UN_EQUIPO = {
  clasico: false,
  carrera: false,
  supervivencia: false,
  tira_afloja: true,
  duelos: false,
  conquista: true,
  pulsador: false,
  mas_cercano: false,
  apuesta: false,
  torre: false,
  dibuja_vota: false,
} as const satisfies Record<IdModo, boolean>
type ModoDeEquipos = { [M in IdModo]: (typeof GANA_UN_EQUIPO)[M] extends true ? M : never }[IdModo]
export const ganaUnEquipo = (juego: EstadoModo): juego is EstadoDe<ModoDeEquipos> =>
  GANA_UN_EQUIPO[juego.modo]
