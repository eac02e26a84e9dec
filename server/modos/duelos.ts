import { barajarCon, crearAzar, hashTexto } from '#shared/azar'
import type { Duelo } from '#shared/juego'
import { type FabricaModo, modoBase, type RondaJugada } from './modulo'

/** De dos en dos; si sobra alguien, pasa sin jugar. */
function emparejar(ids: string[], ronda: number): Duelo[] {
  return ids
    .filter((_, i) => i % 2 === 0)
    .map((a, i) => {
      const b = ids[i * 2 + 1] ?? null
      return {
        id: `r${ronda}-${i + 1}`,
        ronda,
        a,
        b,
        ganador: b === null ? a : null,
        tiempoA: null,
        tiempoB: null,
      }
    })
}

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
    alcance.set(id, rondas + 1)
  }
  function empezarRonda(ids: string[]) {
    ronda++
    for (const id of ids) alcance.set(id, ronda)
    cuadro.push(...emparejar(ids, ronda))
  }

  return {
    ...modoBase('duelos'),
    iniciar() {
      const ids = contexto.participantes().map(p => p.id)
      azar = crearAzar(hashTexto(ids.toSorted().join('|')))
      const [primero, ...demas] = barajarCon(ids, azar)
      if (primero === undefined) return
      if (!demas.length) return coronar(primero)
      rondas = Math.ceil(Math.log2(ids.length))
      empezarRonda([primero, ...demas])
    },
    alRevelar({ resultados }) {
      if (campeon !== null || !ronda) return
      const tiempo = (id: string) => {
        const r = resultados.get(id)
        return r?.correcta ? r.tiempoMs : null
      }
      const pasan = deAhora().map(d => {
        if (d.b === null) return d.a
        d.tiempoA = tiempo(d.a)
        d.tiempoB = tiempo(d.b)
        if (!contexto.persona(d.b)) d.ganador = d.a
        else if (!contexto.persona(d.a)) d.ganador = d.b
        else d.ganador = decidirDuelo(d.a, d.b, resultados, azar)
        return d.ganador
      })
      const [unico, otro] = pasan
      if (unico !== undefined && otro === undefined) coronar(unico)
      else empezarRonda(pasan)
    },
    terminado: () => campeon !== null,
    alTerminar() {
      if (campeon !== null) return
      const quedan = deAhora()
        .flatMap(d => [d.a, d.b])
        .flatMap(id => (id && contexto.persona(id)) || [])
      const [mejor] = quedan.sort((a, b) => b.puntos - a.puntos)
      if (mejor) coronar(mejor.id)
    },
    compararPodio: (a, b) =>
      (alcance.get(b.participanteId) ?? 0) - (alcance.get(a.participanteId) ?? 0) || b.puntos - a.puntos,
    estadoPublico: () => ({ modo: 'duelos', cuadro: cuadro.map(d => ({ ...d })), ronda, rondas, campeon }),
  }
}
