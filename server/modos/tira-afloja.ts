import { type FabricaModo, modoBase, type RondaJugada } from './modulo'
import { ganadoresDelante } from './podio'

const TIRON_ACIERTOS = 40
const TIRON_RAPIDEZ = 10
const LIMITE_CUERDA = 100

/** Dos equipos y una cuerda; positiva, va hacia el segundo. */
export const tiraAfloja: FabricaModo = contexto => {
  const [izquierda = '', derecha = ''] = contexto.equipos.map(e => e.id)
  let cuerda = 0
  let ultimoTiron = 0
  let terminada = false
  let ganador: string | null = null

  function fuerza(equipoId: string, { diapositiva: { tiempo }, resultados }: RondaJugada): number {
    const miembros = contexto.participantes().filter(p => p.equipoId === equipoId)
    const aciertos = miembros.flatMap(p => resultados.get(p.id) ?? []).filter(r => r.correcta)
    if (!aciertos.length) return 0
    const rapidez = aciertos.reduce(
      (suma, { tiempoMs }) =>
        tiempo && tiempoMs !== null ? suma + Math.max(0, 1 - tiempoMs / (tiempo * 1000)) : suma,
      0,
    )
    return (aciertos.length / miembros.length) * TIRON_ACIERTOS + (rapidez / aciertos.length) * TIRON_RAPIDEZ
  }

  function acabar() {
    terminada = true
    ganador = cuerda > 0 ? derecha : cuerda < 0 ? izquierda : null
  }

  return {
    ...modoBase('tira_afloja'),
    alRevelar(ronda) {
      if (terminada) return
      // El `+ 0` quita el cero negativo.
      ultimoTiron = Math.round(fuerza(derecha, ronda) - fuerza(izquierda, ronda)) + 0
      cuerda = Math.max(-LIMITE_CUERDA, Math.min(LIMITE_CUERDA, cuerda + ultimoTiron))
      if (Math.abs(cuerda) === LIMITE_CUERDA) acabar()
    },
    terminado: () => terminada,
    alTerminar() {
      if (!terminada) acabar()
    },
    compararPodio: (a, b) => ganadoresDelante(ganador, a, b),
    compararPodioEquipos: (a, b) =>
      ganadoresDelante(ganador, { ...a, equipoId: a.equipo.id }, { ...b, equipoId: b.equipo.id }),
    estadoPublico: () => ({
      modo: 'tira_afloja',
      equipos: [izquierda, derecha],
      cuerda,
      ultimoTiron,
      ganador,
    }),
  }
}
tiraAfloja.equiposMax = 2
