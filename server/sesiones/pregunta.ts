/** Una pregunta en directo: se abre, espera a la sala y se cierra. */
import type { ParticipanteVivo, Sesion } from './sesion'

/** Cuándo acaba el tiempo de esa persona, con tiempo extra y «Congelar». */
export declare function finPropio(s: Sesion, p: ParticipanteVivo): number | null
