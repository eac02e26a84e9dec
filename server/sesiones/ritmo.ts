/** A tu ritmo: cada persona recorre las diapositivas con su propio reloj. */
import type { Sesion } from './sesion'

export declare function siguienteParticipante(s: Sesion, participanteId: string): void
