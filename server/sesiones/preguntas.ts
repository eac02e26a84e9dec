/** Lo que la sala dice sin que se le pregunte: reacciones y preguntas para quien presenta. */
import type { PreguntaPublico } from '#shared/sesion'
import type { ParticipanteVivo, PreguntaViva, Sesion } from './sesion'

export declare function preguntasActivas(s: Sesion): boolean
export declare function reaccionar(s: Sesion, participanteId: string, reaccion: unknown): void
export declare function preguntar(s: Sesion, participanteId: string, texto: unknown, anonima: unknown): void
export declare function votarPregunta(s: Sesion, participanteId: string, preguntaId: unknown): void
export declare function moderarPregunta(s: Sesion, preguntaId: unknown, estado: unknown): void
/** Sin `p`, como la ve quien presenta. */
export declare function preguntaPublica(q: PreguntaViva, p?: ParticipanteVivo): PreguntaPublico
export declare function preguntasOrdenadas(s: Sesion): PreguntaViva[]
