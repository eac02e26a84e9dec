/** El contrato entre la sala y sus modos de juego: la sala no conoce ninguno por su nombre. */
import type { Diapositiva } from '#shared/diapositivas'
import type { EstadoModo } from '#shared/juego'
import type { IdInsignia, IdModo } from '#shared/modos'
import type { DeFuera, Hecho } from '#shared/peticiones'
import type { EntradaMarcador, Equipo, FilaMarcadorEquipos, ResultadoPersonal } from '#shared/puntuacion'
import type { Respuesta } from '#shared/respuestas'
import type { Fase } from '#shared/sesion'
import type { BotonSiguiente } from '#shared/vistas'
import type { EstadoTexto } from '../reglas/moderacion'

export interface RespuestaViva {
  respuesta: Respuesta
  /** Desde que se abrió la pregunta. */
  tiempoMs: number
  confianza?: 1 | 2 | 3
  /** En modo seguro, el estado de cada texto. */
  moderacion?: EstadoTexto[]
}

export interface Jugador {
  id: string
  apodo: string
  puntos: number
  equipoId: string | null
  tiempoExtra: boolean
}

/** Lo que un modo puede ver y hacer en la sala. */
export interface ContextoModo {
  readonly diapositivas: readonly Diapositiva[]
  readonly equipos: readonly Equipo[]
  /** Las personas de ahora, en orden de llegada. */
  participantes(): Jugador[]
  persona(id: string): Jugador | undefined
  fase(): Fase
  indice(): number
  terminaEn(): number | null
  /** Cuándo acaba el tiempo de esa persona, con tiempo extra y comodines. */
  finPropio(id: string): number | null
  /** En el orden en que llegaron. */
  respuestas(diapositivaId: string): ReadonlyMap<string, RespuestaViva>
  /** Si el modo juega esa diapositiva. */
  cuenta(d: Diapositiva): boolean
  sumarPuntos(id: string, puntos: number): void
  /** Los que ha tenido cada dibujo, y lo que ha ganado con ellos, para los informes. */
  guardarVotos(
    diapositivaId: string,
    dibujos: readonly { autor: string; votos: number; puntos: number }[],
  ): void
  /** Tras un cambio del modo fuera de una petición; `forzar` cierra la pregunta. */
  actualizar(forzar?: boolean): void
  /** Un reloj de la sala: muere con ella, sus fallos no pasan de aquí, y antes deja leer lo que ya ha llegado. */
  temporizar(ms: number, accion: () => void): () => void
}

export interface ResultadoRonda {
  correcta: boolean
  puntosGanados: number
  respondio: boolean
  tiempoMs: number | null
}
export interface RondaJugada {
  indice: number
  diapositiva: Diapositiva
  resultados: ReadonlyMap<string, ResultadoRonda>
}

export const ACCIONES_MODO = ['pulsar', 'apostar', 'votarDibujo'] as const
export type AccionModo = (typeof ACCIONES_MODO)[number]

/** Un paso de quien presenta: lo que hace y lo que dice su botón. */
export interface Paso {
  boton: BotonSiguiente
  dar(): void
}

export interface ModuloJuego {
  id: IdModo
  iniciar(): void
  puedeResponder(id: string): boolean
  alRevelar(ronda: RondaJugada): void
  terminado(): boolean
  alTerminar(): void
  estadoPublico(): EstadoModo
  /** El mismo, con lo que esa persona ya ha hecho y los demás aún no saben; si no hay nada así, no está. */
  estadoPara?(id: string): EstadoModo | undefined

  insignias?(): Iterable<[participanteId: string, insignia: IdInsignia]>
  compararPodio?(a: EntradaMarcador, b: EntradaMarcador): number
  compararPodioEquipos?(a: FilaMarcadorEquipos, b: FilaMarcadorEquipos): number
  juegaDiapositiva?(d: Diapositiva): boolean
  diapositivaJugada?(d: Diapositiva): boolean
  alVolverDiapositiva?(indice: number, d: Diapositiva): void
  alAbrirDiapositiva?(indice: number, d: Diapositiva): void
  segundosPreparacion?(d: Diapositiva): number
  alAbrirPregunta?(indice: number, d: Diapositiva): void
  /** El motivo para no aceptar la respuesta, o null. */
  rechazarRespuesta?(id: string, d: Diapositiva): string | null
  esperaA?(id: string, d: Diapositiva): boolean
  alResponder?(id: string, d: Diapositiva, respuesta: Respuesta, correcta: boolean): void
  ajustarPuntos?(id: string, res: ResultadoPersonal, d: Diapositiva): ResultadoPersonal
  /** Otra vez con cada dibujo que llega justo después. */
  alCerrarPregunta?(indice: number, d: Diapositiva): void
  /** Lo que «siguiente» hace antes de dejar los resultados, si el modo tiene algo pendiente. */
  pasoPropio?(): Paso | null
  alExpulsar?(id: string): void
  acciones?: {
    [A in AccionModo]?: (id: string, datos: DeFuera<`participante:${A}`>) => Hecho<`participante:${A}`>
  }
  destruir?(): void
}

export interface FabricaModo {
  (contexto: ContextoModo): ModuloJuego
  equiposMax?: number
}

/** Un modo que no hace nada: los demás parten de él y ponen lo suyo. */
export const modoBase = (id: IdModo): ModuloJuego => ({
  id,
  iniciar() {},
  puedeResponder: () => true,
  alRevelar() {},
  terminado: () => false,
  alTerminar() {},
  estadoPublico: () => ({ modo: id }) as EstadoModo,
})
