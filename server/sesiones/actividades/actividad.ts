/**
 * Pizarras, búsquedas y cazas de fotos reúnen varias aportaciones por persona y tienen etapas propias.
 * La sala guarda una actividad por diapositiva y no conoce ninguna por su tipo.
 */
import type { Resultados } from '#shared/resultados'
import type { Registro } from '#shared/textos'
import type { Capas } from '#shared/vistas'
import { ErrorVupa } from '../../errores'
import type { ParticipanteVivo } from '../participante'

/** Para quién son unos resultados: quien presenta, los móviles o el informe que se guarda. */
export type Destinatario = 'presentador' | 'sala' | 'informe'

/** Los resultados que ve toda la sala y, aparte, lo que cambia para una persona. */
export interface ParteDeUno {
  capas?: Capas
  enResultados?: object
  votosNotasRestantes?: number
}

/** Lo que la gente deja en una actividad, y después se puede votar o juzgar. */
export type TipoPieza = 'nota' | 'foto'
export const noExiste = (pieza: TipoPieza) => new ErrorVupa('no_encontrada', `Esa ${pieza} no existe.`)

export interface Actividad {
  /** Una aportación ya admitida por la sala; `cambioGeneral`: cambia lo que ven todos. */
  responder(p: ParticipanteVivo, respuesta: unknown, tiempoMs: number): { cambioGeneral: boolean }
  /** Si esa persona tiene aún algo que aportar: mientras dure su tiempo, la pregunta la espera. */
  leQueda(p: ParticipanteVivo): boolean
  /** El mismo objeto mientras nada cambie. */
  resultados(para: Destinatario): Resultados
  /** Lo suyo sobre `resultados('sala')`. */
  parteDe(p: ParticipanteVivo): ParteDeUno

  /** Cerrada una vez, no se vuelve a abrir, y cuenta para el podio y el marcador. */
  readonly esCaza: boolean
  /** «Siguiente» cierra la pregunta en vez de pasar de diapositiva. Una caza lo hace siempre. */
  readonly cierraConSiguiente?: boolean
  alCerrarPregunta?(): void
  /** «Siguiente» en la fase de resultados, antes de moverse. */
  alSiguiente?(): void
  /** Hay votos por premiar: quien presenta puede enseñar quién gana antes de seguir. */
  hayVotacion?(): boolean
  alExpulsar(participanteId: string): void

  readonly pieza: TipoPieza
  tiene(id: string): boolean
  /** Lo que devuelve va en el acuse. */
  votar?(p: ParticipanteVivo, id: string): object | undefined
  moderar(id: string, aprobar: boolean): void
  mover?(id: string, datos: Registro): void
  /** Crea, cambia o deshace un grupo de piezas. */
  agrupar?(datos: Registro): { grupoId: string }
}
