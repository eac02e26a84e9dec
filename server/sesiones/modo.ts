/** Lo que la sala y su modo de juego se dicen. */
import type { Registro } from '#shared/textos'
import type { AccionModo } from '../modos/modulo'
import type { Sesion } from './sesion'

export declare function accionModo(
  s: Sesion,
  accion: AccionModo,
  participanteId: string,
  datos: Registro,
): object
