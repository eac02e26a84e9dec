import { type FabricaModo, modoBase, type ResultadoRonda } from './modulo'

/** Un acierto, un bloque; en el primer tercio del tiempo, dos. */
function bloquesGanados(r: ResultadoRonda | undefined, tiempo: number | null): number {
  if (!r?.correcta) return 0
  return tiempo !== null && r.tiempoMs !== null && r.tiempoMs <= (tiempo * 1000) / 3 ? 2 : 1
}

/** Cada cual levanta su torre, y un fallo la tumba entera. */
export const torre: FabricaModo = contexto => {
  const alturas = new Map<string, number>()
  const records = new Map<string, number>()
  let derrumbes: string[] = []
  const altura = (id: string) => alturas.get(id) ?? 0
  const record = (id: string) => records.get(id) ?? 0
  const deTodos = (medida: (id: string) => number) =>
    Object.fromEntries(contexto.participantes().map(p => [p.id, medida(p.id)]))

  /** Lo que se cayó es de su pregunta: en otra diapositiva no vuelve a caerse. */
  const olvidar = () => {
    derrumbes = []
  }

  return {
    ...modoBase('torre'),
    alAbrirDiapositiva: olvidar,
    alVolverDiapositiva: olvidar,
    alRevelar({ diapositiva, resultados }) {
      derrumbes = []
      for (const { id } of contexto.participantes()) {
        const bloques = bloquesGanados(resultados.get(id), diapositiva.tiempo)
        if (!bloques && altura(id)) derrumbes.push(id)
        alturas.set(id, bloques ? altura(id) + bloques : 0)
        records.set(id, Math.max(record(id), altura(id)))
      }
    },
    compararPodio: ({ participanteId: a, puntos: deA }, { participanteId: b, puntos: deB }) =>
      record(b) - record(a) || altura(b) - altura(a) || deB - deA,
    estadoPublico: () => ({
      modo: 'torre',
      alturas: deTodos(altura),
      record: deTodos(record),
      derrumbes: [...derrumbes],
    }),
  }
}
