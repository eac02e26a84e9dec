/*
 * Builds a mode in which players stake points during the preparation of a scoring question and win
 * or lose them with their answer. Opening a slide empties the stakes, the action fills them, the
 * points adjustment applies them to each result, and the reveal stores a copy per slide. The
 * public state reads only those stored rounds, so current stakes stay hidden until then.
 */
import type { EstadoDe } from '#shared/juego'
import { FACTOR_TIEMPO_EXTRA, SEGUNDOS_PREPARACION } from '#shared/puntuacion'
import { ErrorVupa } from '../errores'
import { type FabricaModo, modoBase } from './modulo'
import { rondaEnPantalla } from './ronda'

const SEGUNDOS_APUESTA = 10
const MAX_PORCENTAJE = 50
const MINIMO_APUESTA = 100

/**
 * Half the points, rounded down, but at least 100: 300 points allow 150, while 0 points still
 * allow 100.
 */
const maximoApuesta = (puntos: number): number =>
  Math.max(MINIMO_APUESTA, Math.floor((puntos * MAX_PORCENTAJE) / 100))

/** Antes de cada pregunta, cada cual apuesta parte de sus puntos a que acertará. */
export const apuesta: FabricaModo = contexto => {
  let activa = false
  const abierta = () => activa && contexto.fase() === 'preparacion'
  /** Hasta revelar, nadie sabe lo que apuestan los demás. */
  const apuestas = new Map<string, number>()
  const rondas = new Map<string, { apuestas: Record<string, number>; saldos: Record<string, number> }>()

  const estado = (): EstadoDe<'apuesta'> => {
    const ronda = rondaEnPantalla(contexto, rondas)
    return {
      modo: 'apuesta',
      abierta: abierta(),
      maxPorcentaje: MAX_PORCENTAJE,
      minimo: MINIMO_APUESTA,
      apuestas: ronda?.apuestas ?? {},
      saldoUltima: ronda?.saldos ?? {},
    }
  }

  return {
    ...modoBase('apuesta'),
    segundosPreparacion(d) {
      if (!contexto.cuenta(d)) return SEGUNDOS_PREPARACION
      // El reloj es el mismo para toda la sala.
      return SEGUNDOS_APUESTA * (contexto.participantes().some(p => p.tiempoExtra) ? FACTOR_TIEMPO_EXTRA : 1)
    },
    alAbrirDiapositiva(_, d) {
      activa = contexto.cuenta(d)
      // Stakes must last through answering and reveal, so they are dropped only when the next
      // slide opens.
      apuestas.clear()
    },
    acciones: {
      apostar(id, { cantidad }) {
        if (!abierta()) throw new ErrorVupa('no_disponible', 'Ahora no se puede apostar.')
        const maximo = maximoApuesta(contexto.persona(id)?.puntos ?? 0)
        if (typeof cantidad !== 'number' || !Number.isInteger(cantidad) || cantidad < 0 || cantidad > maximo)
          throw new ErrorVupa('respuesta_invalida', `Puedes apostar de 0 a ${maximo} puntos.`)
        // A later stake replaces the earlier one while betting is open.
        apuestas.set(id, cantidad)
        return { cantidad, maximo }
      },
    },
    ajustarPuntos(id, res) {
      const cantidad = activa ? apuestas.get(id) : 0
      // No stake, a stake of 0 and a slide that doesn't count all leave the result untouched.
      if (!cantidad) return res
      if (res.correcta) return { ...res, puntosGanados: res.puntosGanados + cantidad }
      // Can be negative when the result already carries a penalty; the subtraction below then
      // gives points back. With 60 points, a result of -200 and a stake of 100, it is -140, and
      // the final loss is 60.
      const quedaria = (contexto.persona(id)?.puntos ?? 0) + res.puntosGanados
      return { ...res, puntosGanados: res.puntosGanados - Math.min(cantidad, quedaria) }
    },
    alRevelar({ diapositiva, resultados }) {
      if (!activa) return
      const saldos: Record<string, number> = {}
      for (const [id, cantidad] of apuestas) {
        const r = resultados.get(id)
        // A win shows just the stake, without the question's points; a miss shows the whole loss,
        // already limited to what the player had.
        if (cantidad && r) saldos[id] = r.correcta ? cantidad : r.puntosGanados
      }
      rondas.set(diapositiva.id, { apuestas: Object.fromEntries(apuestas), saldos })
    },
    estadoPublico: estado,
    estadoPara(id) {
      const cantidad = abierta() ? apuestas.get(id) : undefined
      // A stake of 0 is also shown to its owner; undefined means there is nothing private to add.
      return cantidad === undefined ? undefined : { ...estado(), apuestas: { [id]: cantidad } }
    },
  }
}
