/** Quién entra en la sala, con qué credencial vuelve y cómo sale. */
import type { Registro } from '#shared/textos'
import type { ParticipanteVivo, Sesion } from './sesion'

export declare function tokenValido(s: Sesion, token: unknown): boolean
export declare function conectarPresentador(s: Sesion, socketId: string, token: unknown): void
export declare function conectarMando(s: Sesion, socketId: string, token: unknown): void
export declare function desconectarSocket(s: Sesion, socketId: string): void
export declare function unirse(s: Sesion, datos: Registro, socketId: string): ParticipanteVivo
export declare function volver(s: Sesion, token: unknown, socketId: string): ParticipanteVivo
export declare function expulsar(s: Sesion, participanteId: string): void
export declare function bloquear(s: Sesion, bloqueada: boolean): void
