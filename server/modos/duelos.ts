/*
 * Draws the players into pairs and knocks one out of each pair with every scored question until a
 * single one is left. Starting shuffles the ids and builds round one; each reveal settles the
 * current duels and pairs the winners, in bracket order, for the next round. The duels of all
 * rounds stay in one list, and the round counter picks out the live ones. A separate map notes how
 * far each person got, which is what orders the podium.
 */
import { barajarCon, crearAzar, hashTexto } from '#shared/azar'
import type { Duelo } from '#shared/juego'
import { type FabricaModo, type Jugador, modoBase, type ResultadoRonda, type RondaJugada } from './modulo'
import { alguienPuntua } from './podio'

/** De dos en dos; si sobra alguien, pasa sin jugar. */
function emparejar(ids: string[], ronda: number): Duelo[] {
  const duelos: Duelo[] = []
  for (let i = 0; i < ids.length; i += 2) {
    const a = ids[i] as string
    const b = ids[i + 1] ?? null
    // Whoever has no rival is marked as winner from the start: five ids give two duels and r1-3
    // with b null.
    const ganador = b === null ? a : null
    duelos.push({ id: `r${ronda}-${duelos.length + 1}`, ronda, a, b, ganador, tiempoA: null, tiempoB: null })
  }
  return duelos
}

const tiempoDeAcierto = (r: ResultadoRonda | undefined): number | null => (r?.correcta ? r.tiempoMs : null)

/** Antes el acierto que el fallo; a igualdad, quien respondió antes, y si no, a cara o cruz. */
export function decidirDuelo(
  a: string,
  b: string,
  resultados: RondaJugada['resultados'],
  azar: () => number,
): string {
  const [deA, deB] = [resultados.get(a), resultados.get(b)]
  const acierto = Number(deA?.correcta ?? false) - Number(deB?.correcta ?? false)
  if (acierto) return acierto > 0 ? a : b
  // No answer counts as infinitely late, so any timed failure beats it. Two missing answers are
  // equal and go to the coin.
  const tiempoA = deA?.tiempoMs ?? Number.POSITIVE_INFINITY
  const tiempoB = deB?.tiempoMs ?? Number.POSITIVE_INFINITY
  if (tiempoA !== tiempoB) return tiempoA < tiempoB ? a : b
  return azar() < 0.5 ? a : b
}

/** Eliminatorias de uno contra uno, sorteadas al empezar. Quien llega después juega fuera del cuadro. */
export const duelos: FabricaModo = contexto => {
  let azar = crearAzar(1)
  const cuadro: Duelo[] = []
  let ronda = 0
  let rondas = 0
  let campeon: string | null = null
  /** Hasta qué ronda ha llegado cada cual. */
  const alcance = new Map<string, number>()

  const deAhora = () => cuadro.filter(d => d.ronda === ronda)
  function coronar(id: string) {
    campeon = id
    // One more than the last round, so the champion ranks above the beaten finalist.
    alcance.set(id, rondas + 1)
  }
  function empezarRonda(ids: string[]) {
    ronda++
    for (const id of ids) alcance.set(id, ronda)
    cuadro.push(...emparejar(ids, ronda))
  }

  /** Se han acabado las preguntas: de los que seguían, quien más puntos tiene. */
  function coronarPorPuntos() {
    let mejor: Jugador | undefined
    // A player without a rival appears twice here, which changes nothing because only a strictly
    // higher score replaces the best.
    for (const id of deAhora().flatMap(d => [d.a, d.b ?? d.a])) {
      const p = contexto.persona(id)
      if (p && (!mejor || p.puntos > mejor.puntos)) mejor = p
    }
    if (mejor) coronar(mejor.id)
  }

  /** Quién pasa de ronda. Quien se ha ido pierde. */
  function disputar(d: Duelo, resultados: RondaJugada['resultados']): string {
    if (d.b === null) return d.a
    d.tiempoA = tiempoDeAcierto(resultados.get(d.a))
    d.tiempoB = tiempoDeAcierto(resultados.get(d.b))
    // Someone has to pass: if both have left, this first check lets a through.
    if (!contexto.persona(d.b)) d.ganador = d.a
    else if (!contexto.persona(d.a)) d.ganador = d.b
    else d.ganador = decidirDuelo(d.a, d.b, resultados, azar)
    return d.ganador
  }

  return {
    ...modoBase('duelos'),
    iniciar() {
      const ids = contexto.participantes().map(p => p.id)
      // The ids are sorted so that the seed depends on who plays and not on the order they arrived
      // in.
      azar = crearAzar(hashTexto(ids.toSorted().join('|')))
      const [primero, ...demas] = barajarCon(ids, azar)
      if (primero === undefined) return
      if (!demas.length) return coronar(primero)
      // Each round halves the field, rounding up: five players go 5, 3, 2, 1, so three rounds.
      rondas = Math.ceil(Math.log2(ids.length))
      empezarRonda([primero, ...demas])
    },
    alRevelar({ resultados }) {
      if (campeon !== null || !ronda) return
      // Every duel is settled before empezarRonda raises the counter, since deAhora filters by it.
      const pasan = deAhora().map(d => disputar(d, resultados))
      const [unico, otro] = pasan
      if (unico !== undefined && otro === undefined) coronar(unico)
      else empezarRonda(pasan)
    },
    terminado: () => campeon !== null,
    alTerminar() {
      // Even someone who won the bracket loses the title if nobody in the room has a point.
      if (!alguienPuntua(contexto)) campeon = null
      else if (campeon === null) coronarPorPuntos()
    },
    compararPodio: (a, b) =>
      (alcance.get(b.participanteId) ?? 0) - (alcance.get(a.participanteId) ?? 0) || b.puntos - a.puntos,
    estadoPublico: () => ({ modo: 'duelos', cuadro: cuadro.map(d => ({ ...d })), ronda, rondas, campeon }),
  }
}
