import { type FabricaModo, modoBase, type RondaJugada } from './modulo'
import { aspirantes, ganadoresDelante } from './podio'
import { rondaEnPantalla } from './ronda'

const TIRON_ACIERTOS = 40
const TIRON_RAPIDEZ = 10
const LIMITE_CUERDA = 100

/** Dos equipos y una cuerda; positiva, va hacia el segundo. */
export const tiraAfloja: FabricaModo = contexto => {
  const [izquierda = '', derecha = ''] = contexto.equipos.map(e => e.id)
  let cuerda = 0
  /** El tirón de cada pregunta. */
  const tirones = new Map<string, number>()
  let terminada = false
  let ganador: string | null = null

  /** Qué parte de un lado acierta y lo rápido que lo hace, de 0 a 1. */
  function medir(equipoId: string, { diapositiva: { tiempo }, resultados }: RondaJugada) {
    const miembros = contexto.participantes().filter(p => p.equipoId === equipoId)
    let aciertos = 0
    let rapidez = 0
    for (const { id } of miembros) {
      const r = resultados.get(id)
      if (!r?.correcta) continue
      aciertos++
      if (tiempo && r.tiempoMs !== null) rapidez += Math.max(0, 1 - r.tiempoMs / (tiempo * 1000))
    }
    if (!aciertos) return { aciertos: 0, rapidez: 0 }
    return { aciertos: aciertos / miembros.length, rapidez: rapidez / aciertos }
  }
  function tirar(ronda: RondaJugada): number {
    const [a, b] = [medir(izquierda, ronda), medir(derecha, ronda)]
    const tiron = (b.aciertos - a.aciertos) * TIRON_ACIERTOS + (b.rapidez - a.rapidez) * TIRON_RAPIDEZ
    // El `+ 0` quita el cero negativo.
    return Math.round(tiron) + 0
  }

  function acabar() {
    terminada = true
    const haciaQuien = cuerda > 0 ? derecha : izquierda
    const quedan = aspirantes(contexto)
    // Si ese equipo se ha quedado sin gente, gana el otro.
    ganador = cuerda === 0 ? null : (quedan.find(id => id === haciaQuien) ?? quedan[0] ?? null)
  }

  return {
    ...modoBase('tira_afloja'),
    alRevelar(ronda) {
      if (terminada) return
      const tiron = tirar(ronda)
      tirones.set(ronda.diapositiva.id, tiron)
      cuerda = Math.max(-LIMITE_CUERDA, Math.min(LIMITE_CUERDA, cuerda + tiron))
      if (Math.abs(cuerda) === LIMITE_CUERDA) acabar()
    },
    terminado: () => terminada,
    alTerminar: acabar,
    compararPodio: (a, b) => ganadoresDelante(ganador, a, b),
    // Con la cuerda en el centro empatan, tengan los puntos que tengan. Solo deciden si la partida se corta antes.
    compararPodioEquipos: (a, b) =>
      terminada ? Number(b.equipo.id === ganador) - Number(a.equipo.id === ganador) : b.puntos - a.puntos,
    estadoPublico: () => ({
      modo: 'tira_afloja',
      equipos: [izquierda, derecha],
      cuerda,
      ultimoTiron: rondaEnPantalla(contexto, tirones) ?? 0,
      ganador,
    }),
  }
}
tiraAfloja.equiposMax = 2
