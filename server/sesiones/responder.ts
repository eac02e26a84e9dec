/** La respuesta de una persona, desde el móvil hasta la base de datos. */
import type { Sesion } from './sesion'

export declare function responder(
  s: Sesion,
  participanteId: string,
  diapositivaId: unknown,
  respuesta: unknown,
  confianza?: unknown,
): { cambioGeneral: boolean }
