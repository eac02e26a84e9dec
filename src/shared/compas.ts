/**
 * El compás de los momentos en directo, en milisegundos desde el cambio de fase. Lo siguen la pantalla grande, los
 * móviles y el servidor: nadie sabe nada antes de que la pantalla grande lo haya dicho.
 */
import { type Diapositiva, tienePuntos } from './diapositivas'
import { type EstadoModo, seVeElTablero } from './juego'
import type { Resultados } from './resultados'
import type { Fase, ModoSesion } from './sesion'
import type { Ambiente } from './temas'

/** Todo se apaga, y la respuesta buena se marca. */
export const APAGON_MS = 1500
export const SELLO_MS = 1600

/** En el podio: la luz de cada escalón, del primero al tercero. */
export const LUZ_MS = [4600, 2600, 1200] as const
/** Antes de la primera, la sala contiene el aliento y la fanfarria llama otra vez: en su sexta nota sale quien gana. */
export const SILENCIO_MS = 3500
export const LLAMADA_MS = 3950
/** El nombre de quien gana, que hasta aquí nadie lee en ningún aparato, y el final. */
export const NOMBRE_MS = 5550
export const PODIO_MS = 8200
/** Antes, la última jugada del tablero, si aún no se ha visto. */
export const JUGADA_MS = 1500

/** Lo que la pantalla grande tarda en dibujarlo: ningún móvil se le adelanta. */
export const VENTAJA_MS = 200

/** Al enseñar lo que la sala ha hecho: todas las obras están del derecho. */
export const VUELTAS_MS = 1500
/** En el podio de fotos o dibujos: cuándo se vuelve cada obra, de la primera a la tercera, y cuándo llegan las demás. */
export const OBRA_MS = [2700, 1700, 900] as const
export const DEMAS_OBRAS_MS = 3600

/** Lo que la sala ha dibujado o fotografiado se enseña boca abajo, y se vuelve. */
export const seVuelve = ({ tipo }: Pick<Diapositiva, 'tipo'>): boolean => tipo === 'dibujo' || tipo === 'foto'

interface Momento {
  fase: Fase
  indice: number
  modo: ModoSesion
  resultados: Resultados | null
  juego: EstadoModo
}
const seVota = ({ fase, modo, resultados, juego }: Momento): boolean =>
  modo === 'en_vivo' &&
  fase === 'resultados' &&
  (resultados?.tipo === 'fotos'
    ? resultados.etapa === 'votando'
    : juego.modo === 'dibuja_vota' && juego.etapa === 'votando')

/** Acaba de cerrarse la votación de unas fotos o unos dibujos: la pantalla grande sube las mejores al podio. */
export const acabaLaVotacion = (antes: Momento, vista: Momento): boolean =>
  vista.fase === 'resultados' && seVota(antes) && !seVota(vista)

/** La sala pasa a otra cosa: ahí empieza a contar el compás. */
export const empiezaAlgo = (antes: Momento, vista: Momento): boolean =>
  vista.fase !== antes.fase || vista.indice !== antes.indice || acabaLaVotacion(antes, vista)

interface Antes {
  fase: Fase
  modo: ModoSesion
  diapositiva: Pick<Diapositiva, 'tipo' | 'puntos'> | null
}

/** Una partida puede acabar con la respuesta: entonces el final empieza por el tablero, que nadie ha visto moverse. */
export const jugadaMs = ({ fase, modo, diapositiva }: Antes, juego: EstadoModo): number =>
  modo === 'en_vivo' &&
  fase === 'resultados' &&
  diapositiva &&
  tienePuntos(diapositiva) &&
  seVeElTablero(juego)
    ? JUGADA_MS
    : 0

/**
 * Cuándo pueden saber los móviles quién está en el podio, viniendo de `antes`. En «pro» no se hace esperar, ni cuando no
 * gana nadie.
 */
export function secretoMs(antes: Antes, juego: EstadoModo, ambiente: Ambiente, ganaAlguien: boolean): number {
  const enVilo = ganaAlguien && antes.modo === 'en_vivo' && ambiente === 'fiesta'
  const tarda = jugadaMs(antes, juego) + (enVilo ? NOMBRE_MS : 0)
  return tarda && tarda + VENTAJA_MS
}
