import { type FabricaModo, modoBase } from './modulo'
import { alguienPuntua } from './podio'

/** Quien falla queda fuera; si fallan todos los que quedaban, se salvan. */
export const supervivencia: FabricaModo = contexto => {
  /** En qué diapositiva cayó cada cual, por orden de caída. */
  const caidas = new Map<string, number>()
  let rescateEnIndice: number | null = null
  let ganadores: string[] | null = null
  const enPie = () =>
    contexto
      .participantes()
      .map(p => p.id)
      .filter(id => !caidas.has(id))
  const aguante = (id: string) => caidas.get(id) ?? contexto.diapositivas.length

  return {
    ...modoBase('supervivencia'),
    puedeResponder: id => !caidas.has(id),
    alRevelar({ indice, resultados }) {
      if (ganadores) return
      const quedaban = enPie()
      const caen = quedaban.filter(id => !resultados.get(id)?.correcta)
      if (!caen.length) return
      if (caen.length === quedaban.length) {
        rescateEnIndice = indice
        return
      }
      for (const id of caen) caidas.set(id, indice)
      const quedan = enPie()
      if (quedan.length <= 1) ganadores = quedan
    },
    terminado: () => ganadores !== null,
    alTerminar() {
      ganadores = alguienPuntua(contexto) ? (ganadores ?? enPie()) : []
    },
    alExpulsar(id) {
      caidas.delete(id)
      ganadores = ganadores?.filter(otro => otro !== id) ?? null
    },
    insignias: () => (ganadores ?? []).map(id => [id, 'superviviente']),
    compararPodio: (a, b) => aguante(b.participanteId) - aguante(a.participanteId) || b.puntos - a.puntos,
    estadoPublico: () => ({
      modo: 'supervivencia',
      vivos: enPie(),
      eliminados: [...caidas].map(([participanteId, indice]) => ({ participanteId, indice })),
      rescateEnIndice,
      ganadores: ganadores && [...ganadores],
    }),
  }
}
