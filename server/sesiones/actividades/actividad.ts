/**
 * Pizarras, búsquedas y cazas de fotos reúnen varias aportaciones por persona y tienen etapas propias.
 * La sala guarda una actividad por diapositiva y no conoce ninguna por su tipo.
 */
import type { Respuesta } from '#shared/respuestas'
import type { Resultados } from '#shared/resultados'
import type { Capas } from '#shared/vistas'
import type { ParticipanteVivo } from '../sesion'

/** Los resultados que ve toda la sala y, aparte, lo que cambia para una persona. */
export interface ParteDeUno {
  capas?: Capas
  enResultados?: object
  votosNotasRestantes?: number
}

export interface Actividad {
  /** Una aportación ya admitida por la sala; `cambioGeneral`: cambia lo que ven todos. */
  responder(
    p: ParticipanteVivo,
    respuesta: unknown,
    tiempoMs: number,
    enRitmo: boolean,
  ): { cambioGeneral: boolean }
  /** El mismo objeto mientras nada cambie. */
  resultados(para: 'presentador' | 'sala' | 'informe'): Resultados
  /** Lo suyo sobre `resultados('sala')`; undefined si no tiene nada propio. */
  parteDe(p: ParticipanteVivo): ParteDeUno | undefined

  /** «Siguiente» cierra la pregunta en vez de pasar de diapositiva. */
  readonly cierraConSiguiente: boolean
  /** Cerrada una vez, no se vuelve a abrir, y cuenta para el podio y el marcador. */
  readonly esCaza: boolean
  alCerrarPregunta?(): void
  /** «Siguiente» en la fase de resultados, antes de moverse. */
  alSiguiente?(): void
  alExpulsar(participanteId: string): void
  /** Al cerrar la sesión, dentro de su transacción: lo que aún no está en la base de datos. */
  persistir(): void

  /** Si esa nota o foto es suya. */
  tiene(id: string): boolean
  votar(p: ParticipanteVivo, id: string): object | undefined
  moderar(id: string, aprobar: boolean): void
}

export type RespuestaActividad = Extract<Respuesta, { tipo: 'pizarra' | 'busqueda' | 'foto' }>
