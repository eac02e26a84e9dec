import { tienePuntos } from '#shared/diapositivas'
import { haAcabadoCarrera } from '#shared/juego'
import { puestos } from '#shared/puestos'
import { type FabricaModo, modoBase } from './modulo'

const FRACCION_META = 0.4

/** Los puntos son metros: gana quien antes llega a la meta. */
export const carrera: FabricaModo = contexto => {
  const enJuego = contexto.diapositivas.filter(tienePuntos).reduce((suma, d) => suma + d.puntos, 0)
  const meta = Math.max(1, Math.round(enJuego * FRACCION_META))
  /** Quién ha llegado y en qué lugar: quienes llegan a la vez y con los mismos puntos lo comparten. */
  const llegadas = new Map<string, number>()
  const lugar = (id: string) => llegadas.get(id) ?? llegadas.size
  /** Quien se ha ido deja su lugar a los demás. */
  const enMeta = () =>
    puestos(
      [...llegadas.keys()].filter(id => contexto.persona(id)),
      lugar,
    )

  return {
    ...modoBase('carrera'),
    iniciar: () => llegadas.clear(),
    alRevelar() {
      const nuevos = contexto.participantes().filter(p => p.puntos >= meta && !llegadas.has(p.id))
      const antes = llegadas.size
      for (const [{ id }, puesto] of puestos(nuevos, p => -p.puntos)) llegadas.set(id, antes + puesto - 1)
    },
    terminado: () => haAcabadoCarrera(enMeta().length, contexto.participantes().length),
    insignias: () => enMeta().flatMap(([id, puesto]) => (puesto === 1 ? [[id, 'primero_meta']] : [])),
    compararPodio: (a, b) => lugar(a.participanteId) - lugar(b.participanteId) || b.puntos - a.puntos,
    estadoPublico() {
      const llegados = enMeta()
      const lugares = llegados.map(([, puesto]) => puesto)
      return {
        modo: 'carrera',
        meta,
        avance: Object.fromEntries(contexto.participantes().map(p => [p.id, Math.min(1, p.puntos / meta)])),
        llegados: llegados.map(([id]) => id),
        ...(new Set(lugares).size < lugares.length && { lugares }),
      }
    },
  }
}
