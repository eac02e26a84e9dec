/*
 * Replaces the usual points of slider questions with points for how close each answer came to the
 * target. The first player scored on a slide triggers the ranking of all its answers, which is
 * stored by slide id. The remaining players, and the public state, read that stored result.
 */
import type { Diapositiva, DiapositivaDe } from '#shared/diapositivas'
import type { FilaCercano } from '#shared/juego'
import { puestos } from '#shared/puestos'
import { type FabricaModo, modoBase } from './modulo'
import { rondaEnPantalla } from './ronda'

const PUNTOS_PUESTO = [1000, 700, 500, 300, 100]

type ConNumero = DiapositivaDe<'deslizador'> & { correcto: number }
const conNumero = (d: Diapositiva): d is ConNumero => d.tipo === 'deslizador' && d.correcto !== null

/** En los deslizadores puntúa el puesto por cercanía, no la rapidez. */
export const masCercano: FabricaModo = contexto => {
  /** Cada deslizador ya puntuado, con su clasificación. */
  const rondas = new Map<string, { correcto: number; filas: Map<string, FilaCercano> }>()

  function clasificacion(d: ConNumero): Map<string, FilaCercano> {
    const hecha = rondas.get(d.id)
    // The ranking is fixed the first time it is asked for, so all answers must be in before anyone
    // is scored; a later one would not enter.
    if (hecha) return hecha.filas
    const cercanias = [...contexto.respuestas(d.id)].flatMap(([participanteId, { respuesta: r }]) => {
      if (r.tipo !== 'deslizador') return []
      // Sin redondear, 0,2 y 0,4 no distarían lo mismo de 0,3.
      const distancia = Math.round(Math.abs(r.valor - d.correcto) * 1e9) / 1e9
      return { participanteId, valor: r.valor, distancia }
    })
    const filas = new Map<string, FilaCercano>()
    for (const [c, puesto] of puestos(cercanias, c => c.distancia)) {
      // The table is for a 1000-point question and scales with the slide: second place on a
      // 2000-point one gets 1400. From sixth place on it is 0.
      const puntos = Math.round(((PUNTOS_PUESTO[puesto - 1] ?? 0) * d.puntos) / 1000)
      filas.set(c.participanteId, { ...c, puntos })
    }
    rondas.set(d.id, { correcto: d.correcto, filas })
    return filas
  }

  return {
    ...modoBase('mas_cercano'),
    ajustarPuntos: (id, res, d) =>
      conNumero(d)
        ? { ...res, puntosGanados: (clasificacion(d).get(id)?.puntos ?? 0) + res.bonusRacha }
        : res,
    estadoPublico() {
      const { correcto = null, filas } = rondaEnPantalla(contexto, rondas) ?? {}
      return { modo: 'mas_cercano', ultimaRonda: [...(filas?.values() ?? [])], correcto }
    },
  }
}
